import { Children, cloneElement, isValidElement } from 'react';
import { View, type ViewProps } from 'react-native';

/** Where a child stands among the shown children of its `Group`. */
export type Grouped = {
  first: boolean;
  last: boolean;
  /** Not the first. */
  tail: boolean;
  /** Not the last. */
  init: boolean;
  index: number;
};

/** Tells each child its place, so that buttons and rows space and border themselves. */
export function Group({ children, ...others }: ViewProps) {
  const shown = Children.toArray(children).filter(Boolean);
  return (
    <View {...others}>
      {shown.map((child, index) => {
        const [first, last] = [index === 0, index === shown.length - 1];
        const grouped: Grouped = { first, last, tail: !first, init: !last, index };
        return isValidElement<{ grouped: Grouped }>(child)
          ? cloneElement(child, { grouped })
          : child;
      })}
    </View>
  );
}
