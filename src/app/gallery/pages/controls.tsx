import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSharedValue, withTiming } from 'react-native-reanimated';

import type { GalleryPage } from '@/app/gallery/galleryPage';
import { Button } from '@/ui/buttons/Button';
import { ExpandingPaginationDots } from '@/ui/carousel/ExpandingPaginationDots';
import { PassCarouselPagination } from '@/ui/carousel/PassCarouselPagination';
import { SwipeButton, type SwipeButtonHandle } from '@/ui/controls/SwipeButton';
import { SwitchSelector } from '@/ui/controls/SwitchSelector';
import { UISwitch } from '@/ui/controls/UISwitch';
import { AlertBoxPurchase } from '@/ui/layout/AlertBoxPurchase';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';
import { HeroicCondensed } from '@/ui/theme/fonts';
import { DISPLAY_WIDTH } from '@/ui/theme/metrics';

function Switches() {
  const [isOn, setIsOn] = useState(true);
  return (
    <View style={styles.row}>
      <UISwitch aria-label="Gem kortet" value={isOn} onChange={setIsOn} />
      <UISwitch aria-label="Gem ikke kortet" value={!isOn} onChange={(value) => setIsOn(!value)} />
    </View>
  );
}

function Swipe() {
  const thumb = useRef<SwipeButtonHandle>(null);
  const [swipes, setSwipes] = useState(0);
  return (
    <>
      <View style={styles.track}>
        <TextPlain center white text="Træk for at bruge billetten" />
        <SwipeButton
          ref={thumb}
          aria-label="Brug billet"
          startPosition={5}
          endPosition={DISPLAY_WIDTH - 120}
          style={styles.thumb}
          onSuccess={() => setSwipes(swipes + 1)}
        />
      </View>
      <TextPlain text={`Brugt ${swipes} gange`} />
      {swipes > 0 && <Button title="Igen" onPress={() => thumb.current?.reset()} />}
    </>
  );
}

const PAGES = 10;

function Dots({ pages = PAGES }) {
  const [index, setIndex] = useState(0);
  const progress = useSharedValue(0);
  const go = (step: number) => () => {
    const next = Math.min(Math.max(index + step, 0), pages - 1);
    setIndex(next);
    progress.value = withTiming(next);
  };
  return (
    <View style={styles.dots}>
      <TextPlain center text={`Side ${index + 1} af ${pages}`} />
      <PassCarouselPagination index={index} total={pages} />
      <ExpandingPaginationDots progress={progress} itemsLength={pages} />
      <View style={styles.row}>
        <Button title="Forrige" onPress={go(-1)} />
        <Button title="Næste" onPress={go(1)} />
      </View>
    </View>
  );
}

const label = { fontFamily: HeroicCondensed.Bold, fontSize: 20 };

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 20 },
  track: {
    height: 60,
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: 30,
    backgroundColor: colors.identity.gold,
  },
  thumb: { width: 50, height: 50, borderRadius: 50 },
  dots: { gap: 15 },
  pill: { borderRadius: 50 },
});

export const controls: GalleryPage = {
  UISwitch: [['on and off', <Switches />]],
  SwipeButton: [['drag it to the end', <Swipe />]],
  SwitchSelector: [
    [
      'two parts',
      <SwitchSelector
        borderRadius={50}
        buttonColor={colors.identity.gold}
        textColor={colors.identity.shopGrey}
        selectedTextStyle={label}
        style={styles.pill}
        options={[
          { label: 'ALLE SPISESTEDER', value: 0 },
          { label: 'BOOK BORD', value: 1 },
        ]}
      />,
    ],
    [
      'four parts, with lines',
      <SwitchSelector
        separator
        borderRadius={50}
        initialIndex={2}
        buttonColor={colors.identity.gold}
        textColor={colors.identity.shopGrey}
        selectedTextStyle={label}
        style={styles.pill}
        options={['ENTRÉ', 'TURE', 'TURPAS', 'PAKKER'].map((text) => ({
          label: text,
          value: text,
        }))}
      />,
    ],
  ],
  'PassCarouselPagination, ExpandingPaginationDots': [
    ['ten pages', <Dots />],
    ['two pages', <Dots pages={2} />],
  ],
  AlertBoxPurchase: [
    [
      '',
      <AlertBoxPurchase
        title="Dit turpas er udløbet"
        body="Du kan stadig se dine turfotos i 30 dage. Køb et nyt turpas, når du kommer igen."
      >
        <Button title="Køb turpas" onPress={() => {}} />
      </AlertBoxPurchase>,
    ],
  ],
};
