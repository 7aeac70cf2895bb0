import { registerRootComponent } from 'expo';
import { AppRegistry, LogBox } from 'react-native';

import { persistentStorage } from '@/core/storage/persistentStorage';
import { handleBackgroundMessage } from '@/engagement/push/handleBackgroundMessage';
import { crashReporting } from '@/platform/crashReporting';
import { pushMessages } from '@/platform/pushMessages';

import { Root } from './Root';

crashReporting.start();
pushMessages.setBackgroundHandler(handleBackgroundMessage);

// Otherwise a developer who changes the park's data and reloads the app sees the old data.
if (process.env.NODE_ENV === 'development') persistentStorage.reloadOnStartup.set(true, true);

LogBox.ignoreLogs([/[cC]omponent/, 'FIREBASE TOKEN', 'authorizationStatusDidChange']);

// Expo's app looks for "main", other apps for "Velora".
AppRegistry.registerComponent('Velora', () => Root);
registerRootComponent(Root);
