import { useState, type ReactNode } from 'react';
import { Animated, PanResponder, type StyleProp, type ViewStyle } from 'react-native';

type Props = { children: ReactNode; style?: StyleProp<ViewStyle> };

/** A view that can be dragged and stays where it is dropped. */
export function DraggableView({ children, style }: Props) {
  const [{ offset, panHandlers }] = useState(() => {
    const offset = new Animated.ValueXY();
    const responder = PanResponder.create({
      onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.abs(dx) + Math.abs(dy) > 4,
      onPanResponderGrant: () => offset.extractOffset(),
      onPanResponderMove: (_, { dx, dy }) => offset.setValue({ x: dx, y: dy }),
    });
    return { offset, panHandlers: responder.panHandlers };
  });
  return (
    <Animated.View {...panHandlers} style={[style, { transform: offset.getTranslateTransform() }]}>
      {children}
    </Animated.View>
  );
}
