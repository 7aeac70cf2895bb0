import { Children, cloneElement, isValidElement } from 'react';
import { View, type ViewProps } from 'react-native';

/** The position of a child among the visible children of its `Group`. */
export type Grouped = {
  first: boolean;
  last: boolean;
  /** False for the first child. */
  tail: boolean;
  /** False for the last child. */
  init: boolean;
  index: number;
};

/** Passes each child its position, so that buttons and rows can add their own gaps and borders. */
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
