import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { smallDevice } from '@/core/config/buildConfig';
import { useAppDispatch } from '@/core/store/hooks';
import { firebaseLogEvent } from '@/engagement/tracking/firebaseAnalytics';
import { Button } from '@/ui/buttons/Button';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { Group } from '@/ui/layout/Group';
import { OverflowScrollView } from '@/ui/layout/OverflowScrollView';
import { MitVeloraModal } from '@/ui/sheets/MitVeloraModal';
import { PageTitle } from '@/ui/text/PageTitle';
import { TextPlain } from '@/ui/text/TextPlain';
import { colors } from '@/ui/theme/colors';

import { startAddPassRequest } from './addPassActions';

const methods = [
  {
    titleId: 'MitVeloraAlertAddPassButtonTypeNumber',
    theme: 'light',
    doScan: false,
    click: 'mit_velora_indtast_kortnummer',
    trackValues: { CTAname: 'My Velora insert card number' },
  },
  {
    titleId: 'MitVeloraAlertAddPassButtonScan',
    theme: 'dark',
    doScan: true,
    click: 'mit_velora_scan_revurozava',
    trackValues: { CTAname: 'My Velora scan Veloracard' },
  },
] as const;

const facts = [
  { picture: images.twoPhones, textId: 'MitVeloraAlertAddPassInfoLine1' },
  { picture: images.phoneTwoCards, textId: 'MitVeloraAlertAddPassInfoLine2' },
] as const;

/** Lets the user choose between typing and scanning the card number. */
export function AddPassScene() {
  const dispatch = useAppDispatch();
  const { bottom } = useSafeAreaInsets();
  const color = colors.identity.shopGrey;
  return (
    <MitVeloraModal fullScreen>
      <OverflowScrollView contentContainerStyle={[styles.content, { paddingBottom: bottom + 20 }]}>
        <View>
          <PageTitle size="xl" titleId="MitVeloraAlertAddPassTitle" />
          <TextPlain
            center
            size="medium"
            textId="MitVeloraAlertAddPassDescription"
            color={color}
            style={styles.description}
          />
        </View>
        <View>
          {facts.map(({ picture, textId }, index) => (
            <View key={textId} style={[styles.fact, index > 0 && styles.apart]}>
              <Img gold aria-hidden imageConfig={picture} width={smallDevice ? 32 : 44} />
              <TextPlain center textId={textId} color={color} />
            </View>
          ))}
        </View>
        <Group>
          {methods.map(({ doScan, click, ...button }) => (
            <Button
              key={click}
              {...button}
              onPress={() => {
                dispatch(startAddPassRequest(doScan));
                firebaseLogEvent('click', { MitVelora: click, button: click });
              }}
            />
          ))}
        </Group>
      </OverflowScrollView>
    </MitVeloraModal>
  );
}

const styles = StyleSheet.create({
  content: {
    justifyContent: 'space-between',
    gap: smallDevice ? 4 : 20,
    paddingTop: smallDevice ? 16 : 40,
    paddingHorizontal: 30,
  },
  description: { marginTop: 6 },
  fact: {
    alignItems: 'center',
    gap: smallDevice ? 4 : 10,
    paddingVertical: smallDevice ? 10 : 20,
    paddingHorizontal: 10,
  },
  apart: { borderTopWidth: 1, borderColor: colors.context.brdMedium },
});
