import { StyleSheet, View } from 'react-native';

import { useGetText } from '@/core/language/useGetText';
import { useAppDispatch } from '@/core/store/hooks';
import { trackLogShopEvent } from '@/engagement/tracking/shopEvents';
import type { RelatedCategoryForDate } from '@/features/shop/calendar/relatedCategory';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { scenes } from '@/navigation/scenes/scenes';
import { Button } from '@/ui/buttons/Button';
import { TextPlain } from '@/ui/text/TextPlain';
import { Georgia } from '@/ui/theme/fonts';

type Props = { relatedCategoryForDate: RelatedCategoryForDate };

/** Opens the related category for the chosen day. The day stays selected. */
export function CategoryRedirectButton({ relatedCategoryForDate }: Props) {
  const dispatch = useAppDispatch();
  const getText = useGetText();
  const { categoryId, categoryTitle = '', linkTitle } = relatedCategoryForDate;
  const open = () => {
    if (!categoryId) return;
    trackLogShopEvent('go_to_aftenrytme');
    dispatch(appLinkRequest(scenes.getShopCategoryProductScene(categoryId, true)));
  };
  return (
    <View style={styles.box}>
      <TextPlain
        gold
        center
        size="medium"
        text={getText('AppTicketGoToRelatedCategory').replace('{category}', () => categoryTitle)}
        textStyle={Georgia.italic}
      />
      <Button theme="transparent" type="cta-right" title={linkTitle} onPress={open} />
    </View>
  );
}

const styles = StyleSheet.create({ box: { alignItems: 'center', marginTop: 4 } });
