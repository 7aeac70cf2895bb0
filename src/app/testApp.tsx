import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { Action } from '@reduxjs/toolkit';
import { act, cleanup, render } from '@testing-library/react';
import type { ReactElement } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import type { Task } from 'redux-saga';
import { take } from 'typed-redux-saga';

import { acceptedLanguages, type Language } from '@/core/config/languages';
import { setAppLanguage } from '@/core/config/settingsSlice';
import { assembleTexts } from '@/core/language/assembleTexts';
import { setAllTexts, textSelector } from '@/core/language/textSlice';
import { hideErrorModal, hideLoading, mainSelector, showErrorModal } from '@/core/start/mainSlice';
import { clone } from '@/core/storage/clone';
import { persistentStorage } from '@/core/storage/persistentStorage';
import type { StorageEntry } from '@/core/storage/storageCache';
import { logIn } from '@/features/account/login/logIn';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { navigationRef } from '@/navigation/navigationService';
import { recordedCalls } from '@/platform/recordedCalls';
import { dataSaga } from '@/server/cache/dataSaga';

import { createPark, type ParkOptions, type RunningPark } from '../../park-server/createPark';

import { createAppStore } from './store';
import { advanceClock } from './testClock';

export type TestAppOptions = {
  language?: Language;
  /** Texts that normally come from the server. */
  labels?: Record<string, string>;
  /** How the test's park server behaves, or the park of an earlier app. */
  park?: ParkOptions | RunningPark;
};

const entries: StorageEntry<unknown>[] = Object.values(persistentStorage);

const phone = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 47, left: 0, right: 0, bottom: 34 },
};

const Stack = createNativeStackNavigator();

/** The sagas of the app that was created last. */
let tasks: Task[] = [];

/** Closes the app of an earlier test, which would otherwise go on in the next one. */
function closeApp() {
  cleanup();
  for (const task of tasks) task.cancel();
  tasks = [];
}

const reset = (entry: StorageEntry<unknown>) => entry.set(clone(entry.defaultValue), true);

/** Resets the stored values. Those of the other language that were never read stay unread. */
function emptyStorage(language: Language) {
  for (const other of acceptedLanguages) {
    persistentStorage.language.set(other, true);
    entries.filter((entry) => entry.perLanguage && entry.get() !== null).forEach(reset);
  }
  persistentStorage.language.set(language, true);
  entries.filter((entry) => entry !== persistentStorage.language).forEach(reset);
}

/**
 * Creates the app for one test: the real store with all sagas, the real texts, a new park server and
 * a phone without stored data. Closes the app from before, if there is one.
 *
 *   const app = createTestApp({ park: { moods: [{ path: 'AddPass', refuse: 'Optaget' }] } });
 *   const screen = app.render(<EventScene route={{ key: '1', name: 'EVENT_SCENE_NEW', params: { id } }} />);
 *   await app.run(addPass, addPassRequest('123'));
 *   expect(app.opened).toEqual([{ name: 'PASS_SCENE', params: undefined }]);
 */
export function createTestApp({ language = 'da', labels = {}, park }: TestAppOptions = {}) {
  closeApp();
  emptyStorage(language);
  recordedCalls.length = 0;

  const server = park && 'fetch' in park ? park : createPark(park);
  globalThis.fetch = server.fetch as unknown as typeof fetch;

  const store = createAppStore();
  tasks.push(store.rootTask);
  store.dispatch(setAppLanguage(language));
  store.dispatch(setAllTexts(assembleTexts([{ id: 'test', labels }])));

  /** All actions so far, the newest last. */
  const actions: Action[] = [];
  store.runSaga(function* () {
    while (true) actions.push(yield* take<Action>('*'));
  });

  /**
   * The screens that were requested, the newest last. Only the tested screen is really rendered.
   */
  const opened: { name: string; params?: object }[] = [];
  const onUnhandledAction = ({ payload }: { payload?: object }) => {
    if (payload && 'name' in payload) opened.push(payload as { name: string });
  };

  const modal = () => mainSelector.showErrorModal(store.getState());

  /** Runs a saga to its end and returns its result or throws its error. */
  const run = <Args extends unknown[], Result>(
    saga: (...args: Args) => Generator<unknown, Result>,
    ...args: Args
  ): Promise<Result> => {
    const task = store.runSaga(saga, ...args);
    tasks.push(task);
    return task.toPromise();
  };

  return {
    store,
    park: server,
    /** Loads the park's lists. Needs `holdClock()`. */
    loadData: async () => {
      const loading = run(dataSaga);
      await advanceClock(1000);
      await loading;
    },
    /** Logs in a member of the park, such as 'signe', without the login screens. */
    logIn: async (name: string) => {
      const member = server.accounts.find(`${name}@velora.test`);
      if (!member) throw new Error(`The park has no member ${name}`);
      await act(() => run(logIn, server.accounts.logIn(member)));
    },
    /** The e-mail address of the logged-in member. */
    member: () => mitVeloraSelector.primaryEmail(store.getState()),
    /** The text of the visible alert. */
    alert: () => (modal().show ? modal().text : undefined),
    /** The texts of all alerts so far, the newest last. */
    alerts: () => actions.filter(showErrorModal.match).map(({ payload }) => payload.text),
    /** Presses a button of the visible alert; without a name, the first one. */
    press: async (name?: string) => {
      const buttons = modal().buttons ?? [];
      const button = name ? buttons.find(({ text }) => text === name) : buttons[0];
      if (!modal().show || !button) throw new Error(`No alert with a button ${name ?? ''}`);
      await act(async () => {
        store.dispatch(hideErrorModal());
        button.onPress?.();
      });
    },
    /** The number of requests to addresses that end with `page`. */
    requests: (page: string) => server.log.filter(({ path }) => path.endsWith(page)).length,
    /** Moves the test clock forward and updates the screens. Needs `holdClock()`. */
    advance: advanceClock,
    actions,
    opened,
    getText: textSelector.getText(store.getState()),
    run,
    /**
     * Renders a screen or component; the result has the queries of testing-library. Without a
     * screen there is only the navigator, which `opened` needs.
     */
    render: (screen: ReactElement = <></>) => {
      store.dispatch(hideLoading());
      return render(
        <SafeAreaProvider initialMetrics={phone}>
          <Provider store={store}>
            <NavigationContainer ref={navigationRef} onUnhandledAction={onUnhandledAction}>
              <Stack.Navigator screenOptions={{ headerShown: false }}>
                <Stack.Screen name="SCREEN_UNDER_TEST">{() => screen}</Stack.Screen>
              </Stack.Navigator>
            </NavigationContainer>
          </Provider>
        </SafeAreaProvider>,
      );
    },
  };
}
