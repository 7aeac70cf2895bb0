import { useState, type ReactNode } from 'react';
import {
  ScrollView,
  StyleSheet,
  View,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native';

import { useGetText } from '@/core/language/useGetText';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { colors } from '@/ui/theme/colors';
import { LARGE_FOOTER_HEIGHT } from '@/ui/theme/metrics';

type Props = {
  children: ReactNode;
  /** The filter chips, repeated in the header. */
  filterDrawer: ReactNode;
  filtersHeight: number;
};

const HEADER_HEIGHT = 20;
const { gold, ivory, white } = colors.identity;

/** After the chips are scrolled out of view, shows a header button that opens them again. */
export function ZulBenefitFilterScrollView({ children, filterDrawer, filtersHeight }: Props) {
  const getText = useGetText();
  const [showHeader, setShowHeader] = useState(false);
  const [isOpen, setIsOpen] = useState(false);
  const height = HEADER_HEIGHT + (isOpen ? filtersHeight : 0);

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    setIsOpen(false);
    setShowHeader(filtersHeight > 0 && nativeEvent.contentOffset.y > filtersHeight / 2);
  };
  return (
    <View style={styles.fill}>
      <ScrollView
        scrollEventThrottle={16}
        onScroll={onScroll}
        onScrollEndDrag={onScroll}
        style={{ marginTop: height }}
        contentContainerStyle={styles.content}
      >
        {children}
      </ScrollView>
      {showHeader && (
        <View style={[styles.header, { height }]}>
          {isOpen ? (
            filterDrawer
          ) : (
            <View style={styles.row}>
              <Img aria-hidden imageConfig={images.zulOrnament} />
              <ButtonWrapper
                aria-label={getText('FilterBottomsheetTitle')}
                onPress={() => setIsOpen(true)}
                style={styles.button}
              >
                <Img imageConfig={images.zulFilter} tintColor={ivory} width={20} />
              </ButtonWrapper>
              <Img aria-hidden imageConfig={images.zulOrnament} style={styles.turned} />
            </View>
          )}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { paddingBottom: LARGE_FOOTER_HEIGHT },
  header: {
    position: 'absolute',
    top: 0,
    width: '100%',
    borderBottomWidth: 4,
    borderColor: gold,
    backgroundColor: white,
  },
  row: {
    position: 'absolute',
    top: 18,
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
  },
  button: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: gold,
  },
  turned: { transform: [{ rotate: '180deg' }] },
});
