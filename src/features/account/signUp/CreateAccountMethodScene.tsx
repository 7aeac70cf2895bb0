import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { useAppleSignIn } from '@/features/account/login/useAppleSignIn';
import { MitVeloraFlowContexts } from '@/features/member/flowContexts';
import { FLOW_METHOD, type FlowMethod } from '@/features/member/flowMethods';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { isPurchaseSentByMail } from '@/features/shop/purchase/purchaseBasket';
import { AppleButtonFace } from '@/platform/AppleButtonFace';
import { hasVendor } from '@/platform/hasVendor';
import { Button, type ButtonProps } from '@/ui/buttons/Button';
import { TermsBox } from '@/ui/controls/TermsBox';
import { useSubmit } from '@/ui/forms/useSubmit';
import { getLocalizedImage } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { Page } from '@/ui/layout/Page';
import { PageTitle } from '@/ui/text/PageTitle';
import { TextPlain } from '@/ui/text/TextPlain';

import { createGetTermsAndConditions, startCreateAccountWithMethodRequest } from './signUpActions';

type MethodButtonProps = Pick<
  ButtonProps,
  'theme' | 'titleId' | 'caps' | 'disabled' | 'children'
> & {
  method: FlowMethod;
};

function MethodButton({ method, ...look }: MethodButtonProps) {
  const dispatch = useAppDispatch();
  const press = useSubmit(() => dispatch(startCreateAccountWithMethodRequest(method)));
  return <Button {...look} type={method} onPress={press} />;
}

/** Lets the visitor choose how to sign up, after accepting the terms. */
export function CreateAccountMethodScene() {
  const dispatch = useAppDispatch();
  const context = useAppSelector(mitVeloraSelector.flowContext);
  const isByMail = useAppSelector(isPurchaseSentByMail);
  const comesIntoAccount = context === MitVeloraFlowContexts.PURCHASE && !isByMail;
  const hasApple = useAppleSignIn() === 'here';
  const hasFacebook = hasVendor('FACEBOOK_APP_ID');
  const [termsTicked, setTermsTicked] = useState(false);
  useEffect(() => void dispatch(createGetTermsAndConditions()), [dispatch]);

  return (
    <Page header="floating" style={styles.content}>
      <PageTitle titleId="MitVeloraCreateAccountMethodTitle" style={styles.title} />
      <TermsBox ticked={termsTicked} onChange={setTermsTicked} />
      <View style={styles.body}>
        {comesIntoAccount && (
          <TextPlain center gold textId="PurchaseCreateAccountBody" style={styles.reason} />
        )}
        <MethodButton
          method={FLOW_METHOD.EMAIL}
          titleId="MitVeloraCreateAccountMethodButtonRegularEmail"
          disabled={!termsTicked}
        />
        {(hasApple || hasFacebook) && (
          <Img imageConfig={getLocalizedImage('iconOr')} style={styles.or} />
        )}
        <View style={styles.services}>
          {hasApple && (
            <MethodButton
              caps={false}
              theme="black"
              method={FLOW_METHOD.APPLE}
              titleId="MitVeloraCreateAccountMethodButtonRegularApple"
              disabled={!termsTicked}
            >
              <AppleButtonFace words="SIGN_UP" />
            </MethodButton>
          )}
          {hasFacebook && (
            <MethodButton
              caps={false}
              theme="facebook"
              method={FLOW_METHOD.FACEBOOK}
              titleId="MitVeloraCreateAccountMethodButtonRegularFacebook"
              disabled={!termsTicked}
            />
          )}
        </View>
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 0 },
  title: { marginTop: 20, marginHorizontal: 20 },
  body: { marginHorizontal: 28 },
  reason: { marginBottom: 15 },
  or: { alignSelf: 'center', marginVertical: 15 },
  services: { gap: 10, marginBottom: 10 },
});
