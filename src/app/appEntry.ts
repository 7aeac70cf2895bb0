import { registerRootComponent } from 'expo';
import { AppRegistry, LogBox } from 'react-native';

import { handleBackgroundMessage } from '@/engagement/push/handleBackgroundMessage';
import { pushMessages } from '@/platform/pushMessages';

import { Root } from './Root';

pushMessages.setBackgroundHandler(handleBackgroundMessage);

LogBox.ignoreLogs([/[cC]omponent/, 'FIREBASE TOKEN', 'authorizationStatusDidChange']);

// Expo's app looks for "main", other apps for "Velora".
AppRegistry.registerComponent('Velora', () => Root);
registerRootComponent(Root);
