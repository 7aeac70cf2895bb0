import { act, fireEvent } from '@testing-library/react';
import { StatusBar } from 'react-native';

import { createTestApp } from '@/app/testApp';
import { holdClock } from '@/app/testClock';
import { TextPlain } from '@/ui/text/TextPlain';

import { AppScrollView } from './AppScrollView';

holdClock();

// The sheet starts 300 points from the top. The status bar changes shortly before the sheet reaches
// it.
test.each([
  [{}, [275, 276, 500, 275], ['light', 'dark', 'light']],
  [{ shop: true }, [300, 301, 300], ['light', 'dark', 'light']],
  [{ darkStatusBar: true }, [400, 0], ['dark']],
])('the status bar of a page with %j follows its sheet', (props, way, expected) => {
  const setStyle = jest.spyOn(StatusBar, 'setBarStyle').mockReset();
  const screen = createTestApp().render(
    <AppScrollView topContentHeight={300} {...props}>
      <TextPlain text="Karrusellen" />
    </AppScrollView>,
  );
  act(() => jest.advanceTimersByTime(500));
  for (const scrollTop of way) {
    // Any of the elements around the text may be the one that scrolls.
    let around = screen.getByText('Karrusellen').parentElement;
    for (; around; around = around.parentElement) {
      fireEvent.scroll(around, { target: { scrollTop } });
    }
    act(() => jest.advanceTimersByTime(100));
  }
  expect(setStyle.mock.calls.map(([style]) => style)).toEqual(
    expected.map((signs) => `${signs}-content`),
  );
});
