import { memo, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';

import { buildValues } from '@/core/config/buildConfig';
import { getCurrentLanguage } from '@/core/language/languageService';
import type { TextId } from '@/core/language/textIds';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { getUniqueInterestPoints } from '@/features/park/places/sortPlaces';
import { eventSelector } from '@/features/park/programme/eventSlice';
import { getTodaysProgramme } from '@/features/park/programme/getTodaysProgramme';
import { rawLinkRequest } from '@/navigation/links/linkActions';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { Carousel } from '@/ui/carousel/Carousel';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { Separator } from '@/ui/lists/Separator';
import { TextView } from '@/ui/text/TextView';
import { condensed } from '@/ui/theme/fonts';

import {
  PROGRAM_GAP,
  PROGRAM_ITEM_HEIGHT,
  PROGRAM_ITEM_WIDTH,
  ProgramCard,
  ProgramItem,
} from './ProgramItem';
import { useProgrammeTime } from './useProgrammeTime';

/** Today's remaining events and a link to the whole programme. */
export const ProgramCarousel = memo(function ProgramCarousel() {
  const programme = useAppSelector(eventSelector.eventsCollapsed);
  const now = useProgrammeTime();
  const today = useMemo(
    () => getUniqueInterestPoints(getTodaysProgramme(programme, now)),
    [programme, now],
  );
  return (
    <>
      <Separator noMargin textId="AppProgramSeparatorText" style={styles.separator} />
      {today.length > 0 ? (
        <Carousel
          items={today}
          itemWidth={PROGRAM_ITEM_WIDTH}
          height={PROGRAM_ITEM_HEIGHT}
          keyOf={({ id }) => id}
          renderItem={(event) => <ProgramItem event={event} />}
          end={
            <View style={styles.end}>
              <ProgramCard>
                <ToProgramme textId="AppProgramSeeAllEvents" />
              </ProgramCard>
            </View>
          }
        />
      ) : (
        <ToProgramme textId="AppProgramSeeUpcoming" />
      )}
    </>
  );
});

/** Opens the programme on the park's website. */
function ToProgramme({ textId }: { textId: TextId }) {
  const dispatch = useAppDispatch();
  const open = () => {
    const { PROGRAMME_PAGE, PROGRAMME_PAGE_ENGLISH } = buildValues;
    const page = getCurrentLanguage() === 'da' ? PROGRAMME_PAGE : PROGRAMME_PAGE_ENGLISH;
    if (page) dispatch(rawLinkRequest(page));
  };
  return (
    <ButtonWrapper role="link" onPress={open} style={styles.toProgramme}>
      <Img imageConfig={images.rollerCoaster} />
      <TextView caps center noPadding textId={textId} colorId="gold" font={font} />
    </ButtonWrapper>
  );
}

const font = condensed(20, 22);

const styles = StyleSheet.create({
  separator: { marginBottom: 10 },
  end: { paddingRight: PROGRAM_GAP },
  toProgramme: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 14,
    paddingHorizontal: 14,
  },
});
