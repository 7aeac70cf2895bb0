import { DeviceEventEmitter, Platform, StyleSheet } from 'react-native';
import { act } from 'react-test-renderer';

import { getStoreState } from '@/core/store/storeAccess';
import { tableBookingSelector } from '@/features/food/booking/tableBookingSlice';
import { mitVeloraSelector } from '@/features/member/mitVeloraSlice';
import { navigationService } from '@/navigation/navigationService';

import { logIn, openPhone } from './openPhone';

let app: Awaited<ReturnType<typeof openPhone>>;

// The tests are one visit.
beforeAll(async () => {
  app = await openPhone();
  await logIn(app);
});

const open = async (...[scene, params]: Parameters<typeof navigationService.navigate>) => {
  await act(async () => navigationService.navigate(scene, params));
  await app.wait(1000);
};

/** Android leaves out events that come less than `scrollEventThrottle` ms after the last one. */
const scrollToEnd = async () => {
  const { props } = await app.seeView('RCTScrollView');
  const end = 5000;
  const events = props.scrollEventThrottle > 16 ? [end / 2] : [end / 2, end];
  await act(async () => {
    props.onContentSizeChange(390, end + 844);
    for (const y of events) props.onScroll({ nativeEvent: { contentOffset: { y } } });
  });
};

/** Turns the date wheel and presses a button before it has stopped. iPhones report the date at once. */
const turnAndPress = async (date: string, button: string) => {
  const { id, onChange } = (await app.seeView('RNDatePicker')).props;
  const say = (event: string, data: object) =>
    act(async () => void DeviceEventEmitter.emit(event, { id, ...data }));
  if (Platform.OS === 'ios') {
    await act(async () => onChange({ nativeEvent: { timestamp: Date.parse(date) } }));
    return app.press(button);
  }
  await say('spinnerStateChange', { spinnerState: 'spinning' });
  await app.press(button);
  await say('dateChange', { date, dateString: '' });
  await say('spinnerStateChange', { spinnerState: 'idle' });
  await app.wait(1000);
};

test.each<[string, () => Promise<unknown>, unknown]>([
  [
    'new terms can be accepted after a scroll to their end',
    async () => {
      await open('TERMS_SCENE', { isLogin: true });
      await scrollToEnd();
      return app.buttons()[0];
    },
    'ACCEPT TERMS',
  ],
  [
    'the keyboard opens for the buyer’s name, and does not correct it',
    async () => {
      await open('PURCHASE_FIRST_NAME_SCENE');
      const { autoFocus, autoCorrect } = (await app.seeView('TextInput')).props;
      return { autoFocus, autoCorrect };
    },
    { autoFocus: true, autoCorrect: false },
  ],
  [
    'a table is booked for the time that the wheel shows when it stops',
    async () => {
      await open('EDIT_PROFILE_BIRTHDAY_SCENE', { isEditContact: false, contactId: '' });
      await open('FOOD_SELECT_TABLE_BOOKING_TIME_SCENE', {});
      await turnAndPress('2027-06-20T18:15:00.000Z', 'Find a table');
      return new Date(tableBookingSelector.from(getStoreState())).toISOString();
    },
    '2027-06-20T18:15:00.000Z',
  ],
  [
    'the birthday is saved that the wheel shows when it stops, also after another wheel has closed',
    async () => {
      await turnAndPress('1990-05-17T09:00:00.000Z', 'Save');
      return mitVeloraSelector.primaryContact(getStoreState())?.birthday;
    },
    { year: 1990, month: 5, date: 17 },
  ],
  [
    'buttons at the top of a page react where they are after a tap on the clock',
    async () => {
      await open('MIT_VELORA_SCENE', {});
      const list = await app.seeView('RCTScrollView');
      // Native code moves the buttons. It reports the distance for each animated value.
      for (let tag = 0; tag < 3000; tag += 1) {
        DeviceEventEmitter.emit('onAnimatedValueUpdate', { tag, value: 120 });
      }
      await act(async () => list.props.onScrollToTop());
      const [moved] = list
        .findAll(({ type }) => typeof type === 'string')
        .flatMap(({ props }) => StyleSheet.flatten(props.style)?.transform ?? []);
      return moved;
    },
    { translateY: 120 },
  ],
])('%s', async (_, visit, expected) => expect(await visit()).toEqual(expected));
