import { MitVeloraFlowContexts } from '@/features/member/flowContexts';
import { LogInComponent } from '@/features/member/gates/LogInComponent';
import { Heading } from '@/ui/text/Heading';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

import { PictureVeil, type PictureVeilProps } from './PictureVeil';

/** Shown over the picture of a benefit if the user is not logged in. */
export const LoginOverlay = ({ setHeight }: Pick<PictureVeilProps, 'setHeight'>) => (
  <PictureVeil setHeight={setHeight}>
    <Heading center titleId="ZulBenefitLogIn" color={colors.identity.white} size="large" />
    <TextPlain center white size="medium" textId="ZulBenefitMissingLogin" />
    <LogInComponent shyButton context={MitVeloraFlowContexts.NORMAL} />
  </PictureVeil>
);
