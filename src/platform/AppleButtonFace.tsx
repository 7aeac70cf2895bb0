import {
  AppleAuthenticationButton,
  AppleAuthenticationButtonStyle,
  AppleAuthenticationButtonType,
} from 'expo-apple-authentication';
import { StyleSheet } from 'react-native';

import type { AppleButtonFaceType } from './AppleButtonFace.types';

const ignore = () => {};

export const AppleButtonFace: AppleButtonFaceType = ({ words }) => (
  <AppleAuthenticationButton
    // Touches and screen readers find our button below.
    accessibilityElementsHidden
    pointerEvents="none"
    buttonStyle={AppleAuthenticationButtonStyle.BLACK}
    buttonType={AppleAuthenticationButtonType[words]}
    cornerRadius={24}
    onPress={ignore}
    style={StyleSheet.absoluteFill}
  />
);
