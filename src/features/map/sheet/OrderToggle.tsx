import { StyleSheet, View } from 'react-native';

import type { TextId } from '@/core/language/textIds';
import { useGetText } from '@/core/language/useGetText';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import type { ListOrder } from '@/features/park/places/categories';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { TextView } from '@/ui/text/TextView';
import { colors } from '@/ui/theme/colors';
import { condensed } from '@/ui/theme/fonts';
import { DISPLAY_WIDTH } from '@/ui/theme/metrics';

import {
  bottomSheetHandleFilterSelector,
  setBottomSheetHandleFilter,
} from './bottomSheetHandleFilterSlice';
import { Folding } from './Folding';

const orders: Record<ListOrder, TextId> = {
  FILTER_BY_ALPHABETICAL_ORDER: 'BottomSheetFilterByAlphabet',
  FILTER_BY_DISTANCE: 'BottomSheetFilterByDistance',
};

/** Two overlapping pills; the selected one is in front. */
export function OrderToggle() {
  const dispatch = useAppDispatch();
  const getText = useGetText();
  const chosen = useAppSelector(bottomSheetHandleFilterSelector.selectedFilter);
  return (
    <Folding height={50} from={1.3} to={1.68}>
      <View role="radiogroup" style={styles.row}>
        {(Object.keys(orders) as ListOrder[]).map((order, index) => {
          const isChosen = order === chosen;
          const label = getText(orders[order]);
          const choose = () => {
            dispatch(setBottomSheetHandleFilter(order));
            trackingServices.trackToggle('MAP_TAB_SCENE', label);
          };
          return (
            <ButtonWrapper
              key={order}
              role="radio"
              aria-checked={isChosen}
              onPress={choose}
              style={[index === 0 ? styles.first : styles.second, isChosen && styles.front]}
            >
              <View
                style={[
                  styles.pill,
                  isChosen ? styles.chosen : index === 0 ? styles.underRight : styles.underLeft,
                ]}
              >
                <TextView
                  caps
                  noPadding
                  text={label}
                  colorId={isChosen ? 'white' : 'black'}
                  font={font}
                />
              </View>
            </ButtonWrapper>
          );
        })}
      </View>
    </Folding>
  );
}

const font = condensed(19, 22);
const WIDTH = DISPLAY_WIDTH / 2.1;
/** Width of the part where the right pill overlaps the left one, in points. */
const OVERLAP = 40;

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  first: { width: WIDTH - OVERLAP },
  second: { width: WIDTH },
  front: { zIndex: 1 },
  pill: {
    width: WIDTH,
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 25,
    borderColor: colors.identity.gold,
    backgroundColor: colors.identity.ivory,
    pointerEvents: 'none',
  },
  chosen: { backgroundColor: colors.identity.gold },
  // Centres the word in the visible part of the pill.
  underRight: { paddingRight: OVERLAP },
  underLeft: { paddingLeft: OVERLAP },
});
