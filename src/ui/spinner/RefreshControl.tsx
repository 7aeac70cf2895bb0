import { RefreshControl as PhoneControl } from 'react-native';

import { colors } from '@/ui/theme/colors';

import type { RefreshControlType } from './RefreshControl.types';

const { gold } = colors.identity;

export const RefreshControl: RefreshControlType = (props) => (
  <PhoneControl tintColor={gold} colors={[gold]} {...props} />
);
