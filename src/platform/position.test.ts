import type { PhonePosition } from './position.types';

/** What the visitor does with the next questions. */
let mockAnswers: ('no' | 'back')[];
let mockQuestions = 0;
let mockPermission = { granted: false, status: 'undetermined', canAskAgain: true };
jest.mock('expo-location', () => ({
  getForegroundPermissionsAsync: async () => mockPermission,
  requestForegroundPermissionsAsync: async () => {
    mockQuestions += 1;
    const isFinal = mockQuestions > 1 || mockAnswers[0] === 'back';
    mockPermission = { granted: false, status: 'denied', canAskAgain: !isFinal };
    return mockPermission;
  },
}));

test.each<['no' | 'back', number]>([
  ['no', 2],
  ['back', 2],
])('after "%s", Android asks for the position once more, and not again', async (answer, asked) => {
  mockAnswers = [answer];
  mockQuestions = 0;
  mockPermission = { granted: false, status: 'undetermined', canAskAgain: true };
  // The phone's version. Tests would otherwise use the browser's.
  const { position } = jest.requireActual<{ position: PhonePosition }>('./position.ts');
  for (let visits = 0; visits < 4; visits += 1) expect(await position.read()).toBeNull();
  expect(mockQuestions).toBe(asked);
});
