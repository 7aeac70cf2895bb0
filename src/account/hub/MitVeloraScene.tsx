import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useAppDispatch, useAppSelector } from '../../core/app/hooks';
import { smallDevice } from '../../core/config/buildConfig';
import { firebaseLogEvent } from '../../engagement/tracking/firebaseAnalytics';
import { appLinkRequest } from '../../navigation/links/linkActions';
import { TAB_NAVIGATION_HEIGHT } from '../../navigation/navigators/tabMetrics';
import { mitVeloraScenes } from '../../navigation/scenes/mitVeloraScenes';
import { Button } from '../../ui/buttons/Button';
import { Layout } from '../../ui/layout/Layout';
import { SceneBackground } from '../../ui/layout/SceneBackground';
import { ListRowClear } from '../../ui/lists/ListRowClear';
import { HeadingDecor } from '../../ui/text/HeadingDecor';
import { boxShadow } from '../../ui/theme/boxShadow';
import { colors } from '../../ui/theme/colors';
import { MitVeloraFlowContexts } from '../flow/flowContexts';
import { logOutRequest } from '../login/loginActions';
import { LogInComponent } from '../login/LogInComponent';
import { mitVeloraSelector } from '../mitVeloraSlice';
import { FinalizeProfileGate } from '../profile/FinalizeProfileGate';

function Member() {
  const dispatch = useAppDispatch();
  const contact = useAppSelector(mitVeloraSelector.primaryContact);
  const openProfile = () => {
    dispatch(appLinkRequest(mitVeloraScenes.getEditProfileScene()));
    firebaseLogEvent('click', { MitVelora: 'min_profil', button: 'min_profil' });
  };
  return (
    <>
      <HeadingDecor
        defaultMargin
        title={`${contact?.firstName ?? ''} ${contact?.lastName ?? ''}`}
        color={colors.identity.shopGrey}
        description={contact?.email}
      />
      <View style={styles.card}>
        <ListRowClear
          icon="user"
          bottomBorder={false}
          titleId="AppEditProfileSceneTitle"
          onPress={openProfile}
        />
      </View>
      <Button
        caps
        theme="dark"
        size="button"
        titleId="MitVeloraProfileLoggedInButtonLogOut"
        style={styles.button}
        onPress={() => dispatch(logOutRequest())}
      />
    </>
  );
}

/** The first screen of the account tab. */
export function MitVeloraScene() {
  const isLoggedIn = useAppSelector(mitVeloraSelector.isLoggedIn);
  const hasRequiredData = useAppSelector(mitVeloraSelector.hasRequiredData);
  const { top } = useSafeAreaInsets();
  if (isLoggedIn && !hasRequiredData) return <FinalizeProfileGate />;
  return (
    <Layout>
      <SceneBackground />
      <ScrollView
        contentContainerStyle={[styles.content, { paddingTop: top + (smallDevice ? 0 : 30) }]}
      >
        {isLoggedIn ? (
          <Member />
        ) : (
          <LogInComponent
            titleId="MitVeloraLoginMethodTitle"
            bodyId="MitVeloraLoginMethodText"
            context={MitVeloraFlowContexts.NORMAL}
          />
        )}
      </ScrollView>
    </Layout>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 30, paddingBottom: TAB_NAVIGATION_HEIGHT },
  card: {
    ...boxShadow,
    marginBottom: 30,
    paddingRight: 20,
    borderRadius: 20,
    backgroundColor: colors.identity.white,
  },
  button: { borderRadius: 30 },
});
