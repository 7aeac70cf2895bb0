import { RefreshControl as PhoneControl } from 'react-native';

import type { RefreshControlType } from './RefreshControl.types';

import { colors } from '@/ui/theme/colors';

const { gold } = colors.identity;

export const RefreshControl: RefreshControlType = (props) => (
  <PhoneControl tintColor={gold} colors={[gold]} {...props} />
);
