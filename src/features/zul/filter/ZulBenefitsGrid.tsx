import { StyleSheet, View } from 'react-native';

import { smallDevice } from '@/core/config/buildConfig';
import type { ZulBenefit } from '@/features/zul/benefits/assembleBenefits';
import { benefitSorter } from '@/features/zul/benefits/benefitRules';
import { useOpenBenefit } from '@/features/zul/benefits/useOpenBenefit';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { DISPLAY_WIDTH } from '@/ui/theme/metrics';

import { ZulBenefitsGridItem } from './ZulBenefitsGridItem';

/** The smallest phones need every point. */
const CARD_WIDTH = DISPLAY_WIDTH - (smallDevice ? 40 : 66);
/** For a benefit without an end. */
const FAR_AWAY = 100;

const dayNumber = (time: number) => {
  const date = new Date(time);
  return Date.UTC(date.getFullYear(), date.getMonth(), date.getDate()) / 86_400_000;
};

/** Calendar days from today, by the phone's own clock. */
const daysUntil = (time: number | undefined) =>
  time ? dayNumber(time) - dayNumber(Date.now()) : FAR_AWAY;

type Props = { benefits?: ZulBenefit[]; theme?: string };

/** Benefits as cards, in the park's order. A press opens one. */
export function ZulBenefitsGrid({ benefits = [], theme }: Props) {
  const open = useOpenBenefit();
  return (
    <View style={styles.row}>
      {[...benefits].sort(benefitSorter).map((benefit) => (
        <ButtonWrapper key={benefit.id} onPress={() => open(benefit)}>
          <ZulBenefitsGridItem
            benefit={benefit}
            daysBanner={daysUntil(benefit.dateTo)}
            theme={benefit.theme === 'gold' ? 'gold' : theme}
            width={CARD_WIDTH}
          />
        </ButtonWrapper>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 20 },
});
