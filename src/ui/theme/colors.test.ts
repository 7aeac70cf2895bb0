import { colors } from './colors';

test.each([
  ['#AD9260', 0.2, 'rgba(173, 146, 96, 0.2)'],
  ['#FA0', 0.8, 'rgba(255, 170, 0, 0.8)'],
])('%s with an opacity of %d is %s', (color, opacity, expected) => {
  expect(colors.toRgba(color, opacity)).toBe(expected);
});
