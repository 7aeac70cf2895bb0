import { View, type FlexStyle, type ViewProps } from 'react-native';

type FlexSettings = Pick<
  FlexStyle,
  | 'flex'
  | 'alignItems'
  | 'justifyContent'
  | 'alignContent'
  | 'flexDirection'
  | 'flexBasis'
  | 'flexGrow'
  | 'flexShrink'
  | 'flexWrap'
>;

/** A view whose flex settings are props. */
export function Flex({
  flex,
  alignItems,
  justifyContent,
  alignContent,
  flexDirection,
  flexBasis,
  flexGrow,
  flexShrink,
  flexWrap,
  style,
  ...others
}: FlexSettings & ViewProps) {
  const settings = {
    flex,
    alignItems,
    justifyContent,
    alignContent,
    flexDirection,
    flexBasis,
    flexGrow,
    flexShrink,
    flexWrap,
  };
  return <View {...others} style={[{ pointerEvents: 'box-none' }, settings, style]} />;
}
