import { useRef } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { useGetText } from '@/core/language/useGetText';
import { useAppDispatch } from '@/core/store/hooks';
import { rideTicketMarkUsageRequest } from '@/features/passes/rideTickets/rideTicketActions';
import { Button } from '@/ui/buttons/Button';
import { SwipeButton, type SwipeButtonHandle } from '@/ui/controls/SwipeButton';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { UISelectSlider } from '@/ui/sheets/UISelectSlider';
import { TextPlain } from '@/ui/text/TextPlain';
import { TextView } from '@/ui/text/TextView';
import { colors } from '@/ui/theme/colors';
import { FontPresets } from '@/ui/theme/fonts';

const THUMB = 50;
const START = 5;
const textColor = colors.identity.shopButtonGrey;

/** Explains the swipe. Swiping marks the ticket as used. */
export function SwipeSheet({ visualId, onClose }: { visualId: string; onClose: () => void }) {
  const dispatch = useAppDispatch();
  const getText = useGetText();
  const thumb = useRef<SwipeButtonHandle>(null);
  const end = useWindowDimensions().width - THUMB - 70;
  const activate = () =>
    void dispatch(rideTicketMarkUsageRequest(onClose, () => thumb.current?.reset(), visualId));
  return (
    <UISelectSlider showBackButton={false} contentContainerStyle={styles.panel}>
      <Img aria-hidden imageConfig={images.swipeInfo} />
      <TextPlain
        bold
        center
        size="large"
        textId="SwipeRideTicketDescriptionTop"
        color={textColor}
      />
      <TextPlain center textId="SwipeRideTicketDescriptionBottom" color={textColor} />
      <View style={styles.track}>
        <TextView
          aria-hidden
          caps
          center
          noPadding
          textId="SwipeRideTicketActivateButtonTitle"
          colorId="white"
          font={FontPresets.button2428}
        />
        <SwipeButton
          key={end}
          ref={thumb}
          startPosition={START}
          endPosition={end}
          aria-label={getText('SwipeRideTicketActivateButtonTitle')}
          style={styles.thumb}
          onSuccess={activate}
        />
      </View>
      <Button
        theme="transparent"
        titleId="SwipeRideTicketCancelButtonTitle"
        outerStyle={styles.cancel}
        onPress={onClose}
      />
    </UISelectSlider>
  );
}

const styles = StyleSheet.create({
  panel: {
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 30,
    paddingTop: 30,
    paddingBottom: 10,
  },
  track: {
    alignSelf: 'stretch',
    height: THUMB + 2 * START,
    marginTop: 8,
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: THUMB,
    backgroundColor: colors.identity.gold,
  },
  thumb: { width: THUMB, height: THUMB, borderRadius: THUMB },
  cancel: { alignSelf: 'stretch' },
});
