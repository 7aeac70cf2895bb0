import { StackActions } from '@react-navigation/native';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { useRef, useState, type ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';

import { lazyScreen } from '@/app/navigators/lazyScreen';
import {
  bottomSheet,
  closeButtonModal,
  headerHidden,
  slider,
} from '@/app/navigators/presentations';
import { navigationRef } from '@/navigation/navigationService';
import { Button } from '@/ui/buttons/Button';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { AppScrollView, type AppScrollViewHandle } from '@/ui/layout/AppScrollView';
import { Frame } from '@/ui/layout/Frame';
import { ListRowClear } from '@/ui/lists/ListRowClear';
import { ImgNetwork } from '@/ui/network/ImgNetwork';
import { MitVeloraModal } from '@/ui/sheets/MitVeloraModal';
import { UISelectSlider } from '@/ui/sheets/UISelectSlider';
import { RefreshControl } from '@/ui/spinner/RefreshControl';
import { Heading } from '@/ui/text/Heading';
import { TextPlain } from '@/ui/text/TextPlain';

const SheetContent = ({ title }: { title: string }) => (
  <View style={styles.sheet}>
    <Heading center size="large" caps={false} title={title} />
    <TextPlain center text="Arkene ligger oven på hinanden som kort i en bunke." />
    <Button title="Et højt ark ovenpå" onPress={openScreen('FULL_SHEET')} />
    <Button title="Et lavt ark ovenpå" onPress={openScreen('LOW_SHEET')} />
    <Button theme="dark" title="En skuffe ovenpå" onPress={openScreen('SLIDER')} />
  </View>
);

const FullSheet = () => (
  <MitVeloraModal fullScreen>
    <SheetContent title="Dit sæsonkort" />
  </MitVeloraModal>
);

function LowSheet() {
  const [height, setHeight] = useState(500);
  return (
    <MitVeloraModal height={height}>
      <SheetContent title="Hvem er kortet til?" />
      <View style={styles.sheet}>
        <Button
          theme="shopSelect"
          title={height === 500 ? 'Gør det lavere' : 'Gør det højere'}
          onPress={() => setHeight(height === 500 ? 400 : 500)}
        />
      </View>
    </MitVeloraModal>
  );
}

const Slider = () => (
  <UISelectSlider>
    <Heading center size="medium" caps={false} title="Vælg betaling" />
    <Frame>
      <ListRowClear title="Betalingskort" onPress={() => {}} />
      <ListRowClear title="MobilePay" onPress={() => {}} />
    </Frame>
  </UISelectSlider>
);

const rows = Array.from({ length: 14 }, (_, index) => `Forlystelse ${index + 1}`);

const Page = () => (
  <AppScrollView
    shop
    backContentHeight={300}
    topContentHeight={200}
    backContent={<ImgNetwork url="/media/carousel.jpg" style={{ height: 300 }} />}
  >
    <Frame style={styles.page}>
      <Heading size="large" caps={false} title="Karrusellen" />
      {rows.map((row) => (
        <ListRowClear key={row} title={row} onPress={() => {}} />
      ))}
    </Frame>
  </AppScrollView>
);

function HubPage() {
  const page = useRef<AppScrollViewHandle>(null);
  const [refreshing, setRefreshing] = useState(false);
  const refresh = () => {
    setRefreshing(true);
    setTimeout(() => setRefreshing(false), 1500);
  };
  return (
    <AppScrollView
      ref={page}
      darkStatusBar
      showIndicator
      childrenBackgroundColor="white"
      backContentHeight={400}
      topContentHeight={260}
      topContent={
        <View style={styles.top}>
          <Img imageConfig={images.mitVeloraVeloraCard} />
          <Heading size="large" caps={false} title="Hej Anna" />
        </View>
      }
      refreshControl={<RefreshControl refreshing={refreshing} onRefresh={refresh} />}
    >
      <Frame style={styles.page}>
        {rows.map((row) => (
          <ListRowClear key={row} title={row} onPress={() => page.current?.resetHeight()} />
        ))}
      </Frame>
    </AppScrollView>
  );
}

type GalleryScreen = { screen: ComponentType<object>; options: NativeStackNavigationOptions };

/** Full-screen components of the ui kit, which the examples open. */
export const screens = {
  FULL_SHEET: { screen: FullSheet, options: bottomSheet },
  LOW_SHEET: { screen: LowSheet, options: bottomSheet },
  SLIDER: { screen: Slider, options: slider },
  PAGE: { screen: Page, options: headerHidden },
  HUB_PAGE: { screen: HubPage, options: headerHidden },
  QR_SCANNER: { screen: lazyScreen(() => import('./QrScannerExample')), options: closeButtonModal },
  BARCODE_SCANNER: {
    screen: lazyScreen(() => import('./BarcodeScannerExample')),
    options: bottomSheet,
  },
} satisfies Record<string, GalleryScreen>;

export const openScreen = (name: keyof typeof screens) => () =>
  navigationRef.dispatch(StackActions.push(name));

const styles = StyleSheet.create({
  sheet: { padding: 20, gap: 10 },
  page: { paddingTop: 30 },
  top: { paddingTop: 60, alignItems: 'center', gap: 10 },
});
