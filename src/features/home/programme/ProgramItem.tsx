import { memo, type ReactNode } from 'react';
import { StyleSheet, View, type TextStyle } from 'react-native';

import { getDeviceWidth } from '@/core/config/buildConfig';
import { getTimeZoneFormattedDate } from '@/core/language/dateTexts';
import { useAppDispatch } from '@/core/store/hooks';
import { PARK_ZONE } from '@/core/time/parkTime';
import { firebaseLogEvent } from '@/engagement/tracking/firebaseAnalytics';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import type { EventListEvent } from '@/features/park/programme/groupEvents';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { scenes } from '@/navigation/scenes/scenes';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { Picture } from '@/ui/content/Picture';
import { TextView } from '@/ui/text/TextView';
import { boxShadowSmall } from '@/ui/theme/boxShadow';
import { colors } from '@/ui/theme/colors';
import { Georgia, HeroicCondensed } from '@/ui/theme/fonts';

export const PROGRAM_GAP = 14;
const PADDING = 8;
/** Average width of a capital letter, relative to the font size. */
const LETTER_WIDTH = 0.48;
const CARD_WIDTH = Math.round(getDeviceWidth() * 0.4);

export const PROGRAM_ITEM_WIDTH = CARD_WIDTH + PROGRAM_GAP;
export const PROGRAM_ITEM_HEIGHT = 196;

/** A white card with a gap before it. */
export const ProgramCard = ({ children }: { children: ReactNode }) => (
  <View style={styles.card}>{children}</View>
);

const inPark = (time: number, pattern: string) =>
  getTimeZoneFormattedDate(time, PARK_ZONE, pattern);

/** "13/6/2026 - 19:30" */
const toProgramDate = (time: string) => {
  const now = Date.now();
  return inPark(now, `D/[${Number(inPark(now, 'MM'))}]/YYYY - [${time}]`);
};

/** An event with the time of its next show today. */
export const ProgramItem = memo(function ProgramItem({ event }: { event: EventListEvent }) {
  const dispatch = useAppDispatch();
  const { id, title, introductionImage, showTimes } = event;
  const start = showTimes[0]?.startTime;
  const time = start ? inPark(start, 'HH:mm') : '';
  const open = () => {
    const click = `program_[${title}]_click`;
    dispatch(appLinkRequest(scenes.getEventScene(id)));
    trackingServices.trackProgramme('program event click', {
      eventName: title,
      programDate: toProgramDate(time),
    });
    firebaseLogEvent('click', { Home: click, button: click });
  };
  return (
    <ProgramCard>
      <ButtonWrapper onPress={open} style={styles.fill}>
        <Picture url={introductionImage} style={styles.picture} />
        <View style={styles.texts}>
          <TextView
            caps
            noPadding
            numberOfLines={2}
            text={title}
            colorId="shopGrey"
            font={titleFont(title)}
          />
          <TextView noPadding text={time} colorId="gold" font={timeFont} />
        </View>
      </ButtonWrapper>
    </ProgramCard>
  );
});

/**
 * Uses a smaller font if the longest word is wider than the card, because the word would be broken.
 */
function titleFont(title = '') {
  const longest = Math.max(...title.split(/\s/).map(({ length }) => length));
  const fontSize = Math.min(20, (CARD_WIDTH - 2 * PADDING) / (longest * LETTER_WIDTH));
  return { fontFamily: HeroicCondensed.Bold, fontSize, lineHeight: 20 };
}

const timeFont: TextStyle = {
  ...Georgia.normal,
  fontSize: 14,
  lineHeight: 17,
  fontVariant: ['lining-nums'],
};

const styles = StyleSheet.create({
  card: {
    ...boxShadowSmall,
    width: CARD_WIDTH,
    height: PROGRAM_ITEM_HEIGHT,
    marginLeft: PROGRAM_GAP,
    borderRadius: 8,
    backgroundColor: colors.identity.white,
  },
  fill: { flex: 1 },
  picture: { height: 120, borderTopLeftRadius: 8, borderTopRightRadius: 8 },
  texts: { flex: 1, justifyContent: 'space-between', padding: PADDING },
});
