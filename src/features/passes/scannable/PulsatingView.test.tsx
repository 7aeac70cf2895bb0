import { render } from '@testing-library/react';
import { Text } from 'react-native';
import { ReducedMotionConfig, ReduceMotion } from 'react-native-reanimated';

import { advanceClock, holdClock } from '@/app/testClock';

import { PulsatingView } from './PulsatingView';

holdClock();

test('the time of a used ticket also pulses on a phone that shows fewer animations', async () => {
  const { container } = render(
    <>
      <ReducedMotionConfig mode={ReduceMotion.Always} />
      <PulsatingView>
        <Text>12:30</Text>
      </PulsatingView>
    </>,
  );
  const looks = new Set<string>();
  for (let time = 0; time < 3000; time += 500) {
    await advanceClock(500);
    looks.add(container.innerHTML);
  }
  expect(looks.size).toBeGreaterThan(3);
});
