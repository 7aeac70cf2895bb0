import { registerRootComponent } from 'expo';
import { AppRegistry, LogBox } from 'react-native';

import { handleBackgroundMessage } from '@/engagement/push/handleBackgroundMessage';
import { crashReporting } from '@/platform/crashReporting';
import { pushMessages } from '@/platform/pushMessages';

import { Root } from './Root';

crashReporting.start();
pushMessages.setBackgroundHandler(handleBackgroundMessage);

LogBox.ignoreLogs([/[cC]omponent/, 'FIREBASE TOKEN', 'authorizationStatusDidChange']);

// Expo's app looks for "main", other apps for "Velora".
AppRegistry.registerComponent('Velora', () => Root);
registerRootComponent(Root);
