import { memo } from 'react';
import { StyleSheet } from 'react-native';

import { useLanguage } from '@/core/language/languageService';
import type { TextId } from '@/core/language/textIds';
import { useGetText } from '@/core/language/useGetText';
import { useAppDispatch, useAppSelector, useEqualSelector } from '@/core/store/hooks';
import { trackingServices } from '@/engagement/tracking/trackingServices';
import { logOutRequest } from '@/features/account/login/loginActions';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import type { Contact } from '@/features/member/profile/assembleProfile';
import { appLinkRequest } from '@/navigation/links/linkActions';
import { mitVeloraScenes } from '@/navigation/scenes/mitVeloraScenes';
import type { SceneConfig } from '@/navigation/scenes/sceneConfig';
import { inputSelector } from '@/server/forms/inputSlice';
import { Button } from '@/ui/buttons/Button';
import { Frame } from '@/ui/layout/Frame';
import { Group } from '@/ui/layout/Group';
import { ListRowClear } from '@/ui/lists/ListRowClear';
import { ListRowInfoField } from '@/ui/lists/ListRowInfoField';
import { ListSectionHeader } from '@/ui/lists/ListSectionHeader';

import { getAddressLines, getBirthdayText } from './contactTexts';

const HIDDEN_PASSWORD = '••••••••';

type Detail = {
  labelId: TextId;
  value: string | readonly string[];
  getScene: () => SceneConfig;
  /** Whether the account is incomplete without it. */
  isRequired?: boolean;
};

/** The member's details, each with the screen to edit it. */
function useDetails(): Detail[] {
  const contact: Partial<Contact> = useEqualSelector(mitVeloraSelector.primaryContact) ?? {};
  const hasPassword = useAppSelector(mitVeloraSelector.hasPassword);
  const countries = useAppSelector(inputSelector.inputModel)['Country']?.Options;
  const language = useLanguage();
  const getText = useGetText();
  const { firstName = '', lastName = '', email = '', phone = '', birthday } = contact;
  return [
    {
      labelId: 'MitVeloraSettingsLabelName',
      value: `${firstName} ${lastName}`,
      getScene: mitVeloraScenes.getEditProfileNameScene,
      isRequired: true,
    },
    {
      labelId: 'MitVeloraSettingsLabelEmail',
      value: email,
      getScene: mitVeloraScenes.getEditProfileEmailScene,
      isRequired: true,
    },
    {
      labelId: 'MitVeloraSettingsLabelPhone',
      value: phone,
      getScene: mitVeloraScenes.getEditProfilePhoneScene,
    },
    {
      labelId: 'MitVeloraSettingsLabelBirthday',
      value: getBirthdayText(birthday, language),
      getScene: mitVeloraScenes.getEditProfileBirthdayScene,
      isRequired: true,
    },
    {
      labelId: 'MitVeloraSettingsLabelAddress',
      value: getAddressLines(contact, countries),
      getScene: mitVeloraScenes.getEditProfileAddressScene,
    },
    {
      labelId: 'MitVeloraSettingsLabelPassword',
      value: hasPassword ? HIDDEN_PASSWORD : getText('PasswordMissing'),
      getScene: mitVeloraScenes.getEditProfilePasswordScene,
    },
  ];
}

/** The account details of a logged-in member. */
export const EditProfileComponent = memo(function EditProfileComponent() {
  const dispatch = useAppDispatch();
  const getText = useGetText();
  const details = useDetails();
  const hasRequiredData = useAppSelector(mitVeloraSelector.hasRequiredData);
  const open = (scene: SceneConfig) => void dispatch(appLinkRequest(scene));
  const openDeletion = () => {
    trackingServices.trackClick({
      label: getText('DeleteProfileButton'),
      type: 'button',
      timestamp: new Date().toString(),
    });
    open(mitVeloraScenes.getDeleteProfileScene());
  };
  return (
    <>
      <Frame narrow>
        {details.map(({ labelId, value, getScene, isRequired }) => (
          <ListRowInfoField
            key={labelId}
            label={getText(labelId) + (isRequired && !hasRequiredData ? '*' : '')}
            value={value}
            onPress={() => open(getScene())}
          />
        ))}
        <ListRowClear titleId="MitVeloraSettingsLabelDeleteProfile" onPress={openDeletion} />
      </Frame>
      <ListSectionHeader titleId="MitVeloraSettingsSectionNotification" />
      <Frame narrow>
        <Group>
          <ListRowClear
            titleId="MitVeloraPermissionNavTitle"
            onPress={() => open(mitVeloraScenes.getPermissionScene())}
          />
        </Group>
      </Frame>
      <ListSectionHeader titleId="MitVeloraSettingsSectionPurchases" />
      <Frame narrow>
        <Group>
          <ListRowClear
            titleId="AppSavedCreditCardsHeadline"
            onPress={() => open(mitVeloraScenes.getSavedCreditCardsScene())}
          />
          <ListRowClear
            titleId="AppMySubscriptionsMenuHeadline"
            onPress={() => open(mitVeloraScenes.getMySubscriptionsScene())}
          />
        </Group>
      </Frame>
      <Frame narrow style={styles.logOut}>
        <Button
          theme="dark"
          titleId="MitVeloraProfileLoggedInButtonLogOut"
          style={styles.button}
          onPress={() => dispatch(logOutRequest())}
        />
      </Frame>
    </>
  );
});

const styles = StyleSheet.create({
  logOut: { marginTop: 40, marginBottom: 100 },
  button: { marginHorizontal: 30 },
});
