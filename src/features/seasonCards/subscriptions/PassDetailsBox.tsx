import { StyleSheet, View } from 'react-native';

import { useGetText } from '@/core/language/useGetText';
import { useAppDispatch } from '@/core/store/hooks';
import type { CardCarouselItem } from '@/features/passes/records/cardItem';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { mitVeloraScenes } from '@/navigation/scenes/mitVeloraScenes';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { ImgNetwork } from '@/ui/network/ImgNetwork';
import { PageTitle } from '@/ui/text/PageTitle';
import { TextView } from '@/ui/text/TextView';
import { boxShadow } from '@/ui/theme/boxShadow';
import { colors } from '@/ui/theme/colors';
import { condensed } from '@/ui/theme/fonts';

import { Fact } from './Fact';
import { RoundArrow } from './RoundArrow';

type Props = { veloraCard: CardCarouselItem; cardImageUrl?: string; validityText: string };

/** A subscription, with a button that opens its page. */
export function PassDetailsBox({ veloraCard, cardImageUrl, validityText }: Props) {
  const dispatch = useAppDispatch();
  const getText = useGetText();
  const { pass, name, visualId } = veloraCard;
  const open = () =>
    dispatch(appLinkRequest(mitVeloraScenes.getVeloraPassAdministrationScene(visualId)));
  return (
    <View style={styles.box}>
      <View style={styles.picture}>
        <ImgNetwork url={cardImageUrl} />
      </View>
      <PageTitle title={pass.passType} />
      <View style={styles.row}>
        <Fact inRow labelId="AppMySubscriptionsHolderLabel" value={name} />
      </View>
      <View style={styles.row}>
        <Fact
          inRow
          labelId="AppMySubscriptionsActiveSinceLabel"
          value={pass.details?.activeFromDate}
        />
        <Fact inRow labelId="AppMySubscriptionsValidityLabel" value={validityText} />
      </View>
      <ButtonWrapper
        aria-label={`${getText('AppMySubscriptionsButton')}: ${pass.passType}, ${name}`}
        style={[styles.row, styles.button]}
        onPress={open}
      >
        <TextView
          caps
          noPadding
          textId="AppMySubscriptionsButton"
          colorId="shopGrey"
          font={buttonFont}
        />
        <RoundArrow />
      </ButtonWrapper>
    </View>
  );
}

const buttonFont = condensed(19, 23);
const PICTURE_SIZE = 84;
/** The part of the picture above the edge of the box. */
const OVERLAP = 44;

const styles = StyleSheet.create({
  box: {
    ...boxShadow,
    marginTop: OVERLAP + 26,
    paddingTop: PICTURE_SIZE - OVERLAP + 14,
    borderRadius: 14,
    backgroundColor: colors.identity.white,
  },
  picture: {
    position: 'absolute',
    top: -OVERLAP,
    alignSelf: 'center',
    width: PICTURE_SIZE * 1.55,
    height: PICTURE_SIZE,
    overflow: 'hidden',
    borderRadius: 8,
    backgroundColor: colors.identity.sandyBrown,
  },
  row: {
    flexDirection: 'row',
    gap: 12,
    paddingVertical: 14,
    paddingHorizontal: 20,
    borderTopWidth: 1,
    borderColor: colors.context.brdLight,
  },
  button: { alignItems: 'center', justifyContent: 'space-between' },
});
