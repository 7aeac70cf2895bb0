import type { StyleProp, ViewStyle } from 'react-native';

import { Button } from './Button';

type Props = { onPress: () => void; outerStyle?: StyleProp<ViewStyle> };

/** Stands below a text that says what could not be loaded. */
export const RetryButton = (props: Props) => <Button titleId="FAILED_TO_LOAD_BUTTON" {...props} />;
