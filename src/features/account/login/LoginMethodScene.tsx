import { StyleSheet, View } from 'react-native';

import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { firebaseLogEvent } from '@/engagement/tracking/firebaseAnalytics';
import { startCreateRequest } from '@/features/account/flow/flowActions';
import { MitVeloraFlowContexts } from '@/features/member/flowContexts';
import { FLOW_METHOD } from '@/features/member/flowMethods';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { isPurchaseSentByMail } from '@/features/shop/purchase/purchaseBasket';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { mitVeloraScenes } from '@/navigation/scenes/mitVeloraScenes';
import { AppleButtonFace } from '@/platform/AppleButtonFace';
import { hasVendor } from '@/platform/hasVendor';
import { Button, type ButtonProps } from '@/ui/buttons/Button';
import { ButtonShy } from '@/ui/buttons/ButtonShy';
import { useSubmit } from '@/ui/forms/useSubmit';
import { getLocalizedImage } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { Page } from '@/ui/layout/Page';
import { PageTitle } from '@/ui/text/PageTitle';
import { TextPlain } from '@/ui/text/TextPlain';
import { HeroicCondensed } from '@/ui/theme/fonts';

import { startLoginWithMethodRequest } from './loginActions';
import { useAppleSignIn } from './useAppleSignIn';

const track = (button: string) => firebaseLogEvent('click', { intro_screen: button, button });

type MethodButtonProps = Pick<
  ButtonProps,
  'theme' | 'type' | 'titleId' | 'caps' | 'trackValues' | 'children'
> & {
  onPress: () => void;
  /** The name used in usage statistics. */
  name: string;
};

function MethodButton({ onPress, name, ...look }: MethodButtonProps) {
  const press = useSubmit(() => {
    onPress();
    track(name);
  });
  return <Button {...look} onPress={press} />;
}

/** Lets the visitor choose how to log in. */
export function LoginMethodScene() {
  const dispatch = useAppDispatch();
  const context = useAppSelector(mitVeloraSelector.flowContext);
  const isByMail = useAppSelector(isPurchaseSentByMail);
  const comesIntoAccount = context === MitVeloraFlowContexts.PURCHASE && !isByMail;
  const apple = useAppleSignIn();
  const hasApple = apple === 'here';
  const hasFacebook = hasVendor('FACEBOOK_APP_ID');
  return (
    <Page
      header="floating"
      style={styles.content}
      foot={
        <ButtonShy
          caps
          theme="grey"
          size="medium"
          fontFamily={HeroicCondensed.Bold}
          titleId="MitVeloraLoginMethodButtonCreateAccount"
          trackValues={{ CTAname: 'Dont have an account', CTAdestination: 'CREATE_ACCOUNT_SCENE' }}
          onPress={() => {
            dispatch(startCreateRequest(context));
            track('jeg_har_ikke_en_konto');
          }}
        />
      }
    >
      <PageTitle titleId="MitVeloraLoginMethodTitle" style={styles.title} />
      {comesIntoAccount && (
        <TextPlain center gold textId="PurchaseLoginBody" style={styles.reason} />
      )}
      <MethodButton
        type="email"
        titleId="MitVeloraLoginMethodButtonRegularLogin"
        trackValues={{ CTAname: 'Login with email', CTAdestination: 'LOGIN_SCENE' }}
        name="vaelg_email_kodeord"
        onPress={() => dispatch(appLinkRequest(mitVeloraScenes.getLoginScene()))}
      />
      {(hasApple || hasFacebook) && (
        <Img imageConfig={getLocalizedImage('iconOr')} style={styles.or} />
      )}
      <View style={styles.services}>
        {hasApple && (
          <MethodButton
            caps={false}
            theme="black"
            type="apple"
            titleId="MitVeloraLoginMethodButtonAppleLogin"
            trackValues={{ CTAname: 'Login with apple' }}
            name="login_med_apple"
            onPress={() => dispatch(startLoginWithMethodRequest(FLOW_METHOD.APPLE))}
          >
            <AppleButtonFace words="SIGN_IN" />
          </MethodButton>
        )}
        {hasFacebook && (
          <MethodButton
            caps={false}
            theme="facebook"
            type="facebook"
            titleId="MitVeloraLoginMethodButtonFacebookLogin"
            trackValues={{ CTAname: 'Login with facebook' }}
            name="login_med_facebook"
            onPress={() => dispatch(startLoginWithMethodRequest(FLOW_METHOD.FACEBOOK))}
          />
        )}
      </View>
      {apple === 'elsewhere' && (
        <TextPlain center size="small" textId="LoginAfterApple" style={styles.apart} />
      )}
    </Page>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 28 },
  title: { marginTop: 20, marginBottom: 24 },
  reason: { marginBottom: 10 },
  or: { alignSelf: 'center', marginVertical: 15 },
  services: { gap: 10 },
  apart: { marginTop: 15 },
});
