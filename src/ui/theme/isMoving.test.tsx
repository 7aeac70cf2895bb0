import { act } from '@testing-library/react';
import { Animated } from 'react-native';

import { createTestApp } from '@/app/testApp';
import { images } from '@/ui/images/images';
import { Img } from '@/ui/images/Img';
import { TextView } from '@/ui/text/TextView';

test('pictures and texts follow the animated values of their style', () => {
  const value = new Animated.Value(1);
  const style = [{ top: 1 }, { transform: [{ translateX: value }] }];
  const { container, getByText } = createTestApp().render(
    <>
      <Img imageConfig={images.user} style={style} />
      <TextView text="Velora" style={style} />
    </>,
  );
  act(() => value.setValue(20));
  const drawn = [container.querySelector('img')?.parentElement, getByText('Velora')];
  expect(drawn.map((view) => view?.style.transform)).toEqual(Array(2).fill('translateX(20px)'));
});
