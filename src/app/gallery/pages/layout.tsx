import { useState } from 'react';
import { View, type ViewStyle } from 'react-native';

import type { GalleryPage } from '@/app/gallery/galleryPage';
import { OverflowScrollView } from '@/ui/layout/OverflowScrollView';
import { SceneBackground } from '@/ui/layout/SceneBackground';
import { ListRowClear } from '@/ui/lists/ListRowClear';
import { ImgNetwork } from '@/ui/network/ImgNetwork';
import { RefreshControl } from '@/ui/spinner/RefreshControl';
import { Spinner } from '@/ui/spinner/Spinner';

const frame: ViewStyle = { height: 260, overflow: 'hidden' };

/** Refreshes for two seconds. */
function Refreshing() {
  const [refreshing, setRefreshing] = useState(false);
  const refresh = () => {
    setRefreshing(true);
    setTimeout(() => setRefreshing(false), 2000);
  };
  return (
    <OverflowScrollView
      style={frame}
      refreshControl={<RefreshControl refreshing={refreshing} onRefresh={refresh} />}
    >
      <ListRowClear title="Karrusellen" onPress={refresh} />
      <ListRowClear title="Rutsjebanen" onPress={refresh} />
    </OverflowScrollView>
  );
}

export const layout: GalleryPage = {
  SceneBackground: [
    [
      'light',
      <View style={frame}>
        <SceneBackground />
      </View>,
    ],
    [
      'shop',
      <View style={frame}>
        <SceneBackground shop />
      </View>,
    ],
    [
      'dark',
      <View style={frame}>
        <SceneBackground theme="dark" />
      </View>,
    ],
  ],
  RefreshControl: [['pull the list down', <Refreshing />]],
  Spinner: [
    ['', <Spinner />],
    ['small', <Spinner size={30} tintColor="white" />, 'dark'],
  ],
  ImgNetwork: [
    ['', <ImgNetwork url="/media/carousel.jpg" style={{ height: 180 }} />],
    [
      'does not load',
      <ImgNetwork
        url="/media/nothing.jpg"
        fallbackSource="/media/carousel.jpg"
        style={{ height: 120 }}
      />,
    ],
  ],
};
