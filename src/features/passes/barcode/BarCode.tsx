import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { copyAndShow } from '@/core/alerts/copyAndShow';
import { getTimeZoneFormattedDate } from '@/core/language/dateTexts';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { startOfDay } from '@/core/time/dates';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { ImgNetwork } from '@/ui/network/ImgNetwork';
import { TextView } from '@/ui/text/TextView';
import { boxShadow } from '@/ui/theme/boxShadow';
import { colors } from '@/ui/theme/colors';
import { Georgia } from '@/ui/theme/fonts';

type BarCodeProps = {
  /** The card or ticket number in the barcode. */
  visualId: string;
  /** The barcode picture from the server. */
  imageUrl?: string;
  /** The day of the ticket, in epoch milliseconds. */
  validFor?: number;
  /** The view is being captured as a picture to share, so it has no shadow. */
  sharing?: boolean;
  ticketUsed?: boolean;
  /** Epoch milliseconds. */
  ticketInitialUseDate?: number;
};

/** Barcode for the gate: black on white with a margin, and the number below. */
export const BarCode = memo(function BarCode({
  visualId,
  imageUrl,
  validFor = 0,
  sharing,
  ticketUsed,
  ticketInitialUseDate,
}: BarCodeProps) {
  const copy = () => {
    if (!persistentStorage.toggleClipboard.get()) return;
    void copyAndShow(visualId, 'Visual ID copied to clipboard');
  };
  return (
    <View style={[styles.box, !sharing && styles.raised]}>
      {ticketUsed && ticketInitialUseDate ? (
        <FirstUse time={ticketInitialUseDate} />
      ) : !imageUrl ? (
        <View>
          <TextView center noPadding textId="BarcodeNotReady" colorId="black" font={plain} />
          {validFor > 0 && (
            <TextView
              center
              noPadding
              textId={
                startOfDay(validFor) > new Date() ? 'BarcodeComesLater' : 'BarcodeNeedsConnection'
              }
              colorId="black"
              font={plain}
            />
          )}
        </View>
      ) : (
        // A scanner cannot read white on black.
        <View accessibilityIgnoresInvertColors style={styles.white}>
          <ImgNetwork
            accessible
            url={imageUrl}
            accessibilityLabel={visualId}
            contentFit="contain"
            style={styles.code}
          />
        </View>
      )}
      <Pressable accessible={false} tabIndex={-1} onLongPress={copy} style={styles.number}>
        <TextView noPadding text={visualId.slice(0, -4)} colorId="black" font={plain} />
        <TextView noPadding text={visualId.slice(-4)} colorId="black" font={bold} />
      </Pressable>
    </View>
  );
});

/** Replaces the barcode of a used ticket by the time of its first use. */
const FirstUse = ({ time }: { time: number }) => (
  <View style={styles.used}>
    <Img
      imageConfig={images.diamond2}
      tintColor={colors.identity.ivoryDark}
      width={80}
      style={styles.diamond}
    />
    <TextView
      center
      text={getTimeZoneFormattedDate(time, 'Europe/Copenhagen', 'HH:mm')}
      font={{ ...Georgia.bold, fontSize: 30, lineHeight: 36 }}
    />
  </View>
);

/** Digits of equal height are easier to read aloud. */
const digits = { fontSize: 17, lineHeight: 21, fontVariant: ['lining-nums' as const] };
const plain = { ...Georgia.normal, ...digits };
const bold = { ...Georgia.bold, ...digits };

const WIDTH = 290;

const styles = StyleSheet.create({
  box: {
    width: WIDTH,
    height: 160,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    borderRadius: 10,
  },
  raised: { ...boxShadow, elevation: 6, backgroundColor: colors.identity.white },
  white: { backgroundColor: colors.identity.white },
  /** Full width, because scanners cannot read a code whose margin is cut off. */
  code: { width: WIDTH, height: 110 },
  number: { flexDirection: 'row' },
  used: { height: 110, alignItems: 'center', justifyContent: 'center' },
  diamond: { position: 'absolute' },
});
