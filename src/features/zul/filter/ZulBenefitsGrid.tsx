import { StyleSheet, View } from 'react-native';

import { smallDevice } from '@/core/config/buildConfig';
import { startOfDay } from '@/core/time/dates';
import { DAY } from '@/core/time/durations';
import { useMinute } from '@/core/time/useMinute';
import type { ZulBenefit } from '@/features/zul/benefits/assembleBenefits';
import { benefitSorter } from '@/features/zul/benefits/benefitRules';
import { BenefitStatus } from '@/features/zul/benefits/loyaltyEnums';
import { useOpenBenefit } from '@/features/zul/benefits/useOpenBenefit';
import { ButtonWrapper } from '@/ui/buttons/ButtonWrapper';
import { DISPLAY_WIDTH } from '@/ui/theme/metrics';

import { ZulBenefitsGridItem } from './ZulBenefitsGridItem';

/** In points, with smaller margins on small phones. */
const CARD_WIDTH = DISPLAY_WIDTH - (smallDevice ? 40 : 66);
/** Days left for a benefit that is used or has no end date: enough to hide the countdown. */
const NO_END_DAYS = 100;

/** Calendar days from today in the park. Some days have 23 or 25 hours. */
const daysLeft = ({ dateTo, status }: ZulBenefit, now: number) =>
  dateTo && status !== BenefitStatus.UsedFully
    ? Math.round((startOfDay(dateTo).getTime() - startOfDay(now).getTime()) / DAY)
    : NO_END_DAYS;

type Props = { benefits?: ZulBenefit[]; theme?: string };

/** Cards of benefits in the server's order. A press opens the benefit. */
export function ZulBenefitsGrid({ benefits = [], theme }: Props) {
  const open = useOpenBenefit();
  const now = useMinute();
  return (
    <View style={styles.row}>
      {[...benefits].sort(benefitSorter).map((benefit) => (
        <ButtonWrapper key={benefit.id} onPress={() => open(benefit)}>
          <ZulBenefitsGridItem
            benefit={benefit}
            daysBanner={daysLeft(benefit, now)}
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
