import { StyleSheet, View } from 'react-native';

import type { TextId } from '@/core/language/textIds';
import { useGetText } from '@/core/language/useGetText';
import { Button, type ButtonProps } from '@/ui/buttons/Button';
import { ButtonShy } from '@/ui/buttons/ButtonShy';
import { images } from '@/ui/images/images';
import { AlertBoxPurchase } from '@/ui/layout/AlertBoxPurchase';
import { Layout } from '@/ui/layout/Layout';
import { SceneBackground } from '@/ui/layout/SceneBackground';

type Choice = Pick<ButtonProps, 'titleId' | 'bold' | 'size' | 'onPress'>;

type Props = { titleId: TextId; bodyId: TextId; main: Choice; other: Choice };

/** Layout of the alerts about tour passes: a text and two buttons. */
export function TourPassAlert({ titleId, bodyId, main, other }: Props) {
  const getText = useGetText();
  return (
    <Layout style={styles.page}>
      <SceneBackground theme="dark" />
      <View style={styles.space} />
      <AlertBoxPurchase
        icon={images.alertRidePhotos}
        iconSize={images.alertRidePhotos.width}
        titleId={titleId}
        body={getText(bodyId)}
        bodySize="large"
      >
        <Button round={false} caps={false} size="intermediate" {...main} />
      </AlertBoxPurchase>
      <View style={[styles.space, styles.below]}>
        <ButtonShy theme="veryLight" {...other} />
      </View>
    </Layout>
  );
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: 20 },
  space: { flex: 1 },
  below: { alignItems: 'center', justifyContent: 'center' },
});
