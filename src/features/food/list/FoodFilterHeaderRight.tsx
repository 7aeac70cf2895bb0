import { memo } from 'react';
import { StyleSheet } from 'react-native';

import { useGetText } from '@/core/language/useGetText';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { filterSelector } from '@/features/park/filters/filterSlice';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { scenes } from '@/navigation/scenes/scenes';
import { headerInset } from '@/platform/headerInset';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { boxShadow } from '@/ui/theme/boxShadow';
import { colors } from '@/ui/theme/colors';

/** Opens the filter of the list. Golden while a filter is applied. */
export const FoodFilterHeaderRight = memo(function FoodFilterHeaderRight() {
  const dispatch = useAppDispatch();
  const getText = useGetText();
  const isOn = useAppSelector(filterSelector.getFoodRestaurantFilters).length > 0;
  return (
    <ButtonWrapper
      aria-label={getText('FilterBottomsheetTitle')}
      aria-pressed={isOn}
      hitSlop={8}
      onPress={() => dispatch(appLinkRequest(scenes.getFoodFilterScene()))}
      style={[styles.round, isOn && styles.on]}
    >
      <Img
        imageConfig={images.mapFilterIcon}
        tintColor={isOn ? colors.identity.white : colors.identity.gold}
      />
    </ButtonWrapper>
  );
});

const styles = StyleSheet.create({
  round: {
    ...boxShadow,
    alignItems: 'center',
    justifyContent: 'center',
    width: 42,
    height: 42,
    marginHorizontal: headerInset,
    borderRadius: 21,
    backgroundColor: colors.identity.white,
    elevation: 4,
  },
  on: { backgroundColor: colors.identity.gold },
});
