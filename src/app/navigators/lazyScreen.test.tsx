import { NavigationContainer, type InitialState } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';

import { createTestApp } from '@/app/testApp';
import { advanceClock, hideLogs, holdClock } from '@/app/testClock';

import { route, SceneStack } from './sceneStack';

const HomeScene = () => 'Home';
const RideScene = () => 'A ride';
const arrives = async () => ({ RideScene });
const fails = () => Promise.reject(new Error('Loading failed'));

async function open(load: () => Promise<{ RideScene: () => string }>, state?: InitialState) {
  const { store } = createTestApp();
  const routes = { HOME_SCENE: route(async () => ({ HomeScene })), MAP_SCENE: route(load) };
  await act(async () => {
    render(
      <Provider store={store}>
        <NavigationContainer initialState={state}>
          <SceneStack routes={state ? routes : { HOME_SCENE: route(load) }} />
        </NavigationContainer>
      </Provider>,
    );
  });
}

holdClock();
hideLogs('error');

test('screen code that fails to load is loaded again automatically', async () => {
  await open(jest.fn(arrives).mockImplementationOnce(fails));
  await advanceClock(1000);
  screen.getByText('A ride');
});

test('if the code of a screen cannot be loaded, only that screen fails, and the user can try again', async () => {
  await open(jest.fn(arrives).mockImplementationOnce(fails).mockImplementationOnce(fails));
  await advanceClock(1000);
  await act(async () => void fireEvent.click(screen.getByRole('button', { name: 'Prøv igen' })));
  screen.getByText('A ride');
});

test('a screen that throws an error shows a message and a back button', async () => {
  const broken = () => {
    throw new Error('No title');
  };
  const state = { index: 1, routes: [{ name: 'HOME_SCENE' }, { name: 'MAP_SCENE' }] };
  await open(async () => ({ RideScene: broken }), state);
  screen.getByText('Der gik noget galt hos os. Prøv igen om lidt.');
  await act(async () => void fireEvent.click(screen.getByRole('button', { name: 'Tilbage' })));
  await advanceClock(1000);
  screen.getByText('Home');
  expect(screen.queryByRole('button')).toBeNull();
});
