import { act, fireEvent, screen } from '@testing-library/react';

import { createTestApp } from '@/app/testApp';
import type { SelectSceneParams } from '@/navigation/scenes/sceneParams';

import { UISelect } from './UISelect';
import { UISelectScene } from './UISelectScene';

const options = [
  { Title: 'Danmark', Value: 45 },
  { Title: 'Sverige', Value: 46 },
];

/** Presses the field and shows the list that it opens. */
async function openList(value: unknown, navigateOnChange: boolean) {
  const app = createTestApp();
  const onChange = jest.fn();
  const field = app.render(
    <UISelect<unknown>
      label="Land"
      headerTitle="Hvor bor du?"
      options={options}
      value={value}
      navigateOnChange={navigateOnChange}
      onChange={onChange}
    />,
  );
  const button = screen.getByRole('button');
  const name = button.getAttribute('aria-label');
  await act(async () => void fireEvent.click(button));
  field.unmount();
  const params = app.opened.at(-1)?.params as SelectSceneParams;
  await act(
    async () =>
      void app.render(<UISelectScene route={{ key: '1', name: 'UI_SELECT_SCENE', params }} />),
  );
  const pick = (title: string) =>
    act(async () => void fireEvent.click(screen.getByRole('radio', { name: title })));
  const chosen = () =>
    screen.getAllByRole('radio', { checked: true }).map((row) => row.textContent);
  return { app, onChange, name, pick, chosen };
}

test('the list shows the selected option and reports each new choice', async () => {
  const { name, pick, chosen, onChange, app } = await openList(45, false);
  expect(name).toBe('Land, Danmark');
  expect(screen.getByRole('heading').textContent).toBe('Hvor bor du?');
  expect(chosen()).toEqual(['DANMARK']);
  await pick('DANMARK');
  expect(onChange).not.toHaveBeenCalled();
  await pick('SVERIGE');
  expect(chosen()).toEqual(['SVERIGE']);
  await pick('DANMARK');
  expect(onChange.mock.calls).toEqual([[46], [45]]);
  expect(app.actions).not.toContainEqual({ type: 'LINK_POP_REQUEST' });
});

test('a number and the same number as text are different options', async () => {
  const { name } = await openList('45', false);
  expect(name).toBe('Land');
  expect(screen.queryAllByRole('radio', { checked: true })).toEqual([]);
});

test('a choice that closes the list is reported once, after the list has started to close', async () => {
  const { app, onChange, pick } = await openList(45, true);
  onChange.mockImplementation(() => app.store.dispatch({ type: 'REPORTED' }));
  await pick('SVERIGE');
  expect(onChange.mock.calls).toEqual([[46]]);
  const types = app.actions.map(({ type }) => type);
  expect(types.indexOf('LINK_POP_REQUEST')).toBeGreaterThan(-1);
  expect(types.indexOf('LINK_POP_REQUEST')).toBeLessThan(types.indexOf('REPORTED'));
});
