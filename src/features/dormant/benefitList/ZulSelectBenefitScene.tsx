/*
 * Reads the personal benefits from the store and hands them to the filter component, which gets
 * the whole list below a centred heading. The scene keeps no state of its own and dispatches
 * nothing.
 */
import { useEqualSelector } from '@/core/store/hooks';
import { zulSelector } from '@/features/zul/benefits/zulSlice';
import { ZulBenefitsFilter } from '@/features/zul/filter/ZulBenefitsFilter';
import { Layout } from '@/ui/layout/Layout';
import { SceneBackground } from '@/ui/layout/SceneBackground';
import { Heading } from '@/ui/text/Heading';

/** Full-screen list of the member's personal benefits. */
export function ZulSelectBenefitScene() {
  const benefits = useEqualSelector(zulSelector.personalBenefits);
  return (
    <Layout navHeader>
      <SceneBackground />
      <Heading center caps={false} size="large" titleId="ZulChooseBenefitTitle" />
      <ZulBenefitsFilter scrollviewWrap benefits={benefits} />
    </Layout>
  );
}
