import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { persistentStorage } from '@/core/storage/persistentStorage';
import { useStored } from '@/core/storage/useStored';
import { useAppDispatch } from '@/core/store/hooks';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { navigationService } from '@/navigation/navigationService';
import type { SceneKey } from '@/navigation/scenes/sceneParams';
import { scenes } from '@/navigation/scenes/scenes';
import { adobe } from '@/platform/adobe';
import { Button } from '@/ui/buttons/Button';
import { UIInput } from '@/ui/forms/UIInput';
import { TextPlain } from '@/ui/text/TextPlain';

/** Tools for developers. Their texts are not translated. */
export function DeveloperTools() {
  const dispatch = useAppDispatch();
  const [sceneKey, setSceneKey] = useState('');
  const [cloudId, setCloudId] = useState<string>();
  const pushToken = useStored(persistentStorage.pushTokenForRide);

  useEffect(() => {
    adobe.getCloudId().then(setCloudId, () => {});
  }, []);

  return (
    <View style={styles.column}>
      <TextPlain text="Write a scene key here to navigate to it" />
      <View style={styles.row}>
        <View style={styles.field}>
          <UIInput type="email" placeHolder="scene key" value={sceneKey} onChange={setSceneKey} />
        </View>
        <Button
          round={false}
          caps={false}
          title="Navigate to scene key"
          size="tiny"
          buttonHeightOverride={56}
          outerStyle={styles.beside}
          style={styles.tall}
          onPress={() => navigationService.navigate(sceneKey as SceneKey, {} as never)}
        />
      </View>
      <Button
        round={false}
        caps={false}
        size="intermediate"
        title="Lottie Test Scene"
        onPress={() => dispatch(appLinkRequest(scenes.getLottieTestScene()))}
      />
      <Button
        round={false}
        caps={false}
        size="intermediate"
        title="Lottie Test Error Modals Scene"
        onPress={() => dispatch(appLinkRequest(scenes.getLottieErrorModalTestScene()))}
      />
      {cloudId && (
        <View>
          <TextPlain selectable text={`CloudId: ${cloudId}`} />
          <TextPlain selectable text={`Push: ${pushToken ?? ''}`} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: 12 },
  row: { alignItems: 'flex-end', flexDirection: 'row', gap: 12 },
  field: { flex: 4 },
  beside: { flex: 3 },
  tall: { height: 56 },
});
