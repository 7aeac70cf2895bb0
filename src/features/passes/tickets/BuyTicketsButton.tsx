import { StyleSheet } from 'react-native';

import { useAppDispatch } from '@/core/store/hooks';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { scenes } from '@/navigation/scenes/scenes';
import { Button } from '@/ui/buttons/Button';

export function BuyTicketsButton() {
  const dispatch = useAppDispatch();
  return (
    <Button
      titleId="TicketsAndTourpassAppShop"
      style={styles.button}
      onPress={() => dispatch(appLinkRequest(scenes.getShopProductsScene()))}
    />
  );
}

const styles = StyleSheet.create({ button: { minWidth: 220 } });
