import type { StyleProp, ViewStyle } from 'react-native';

import { useAppDispatch } from '@/core/store/hooks';
import { rawLinkRequest } from '@/navigation/links/linkActions';
import { getServerUrl } from '@/server/requests/serverApi';

import { BookingButton } from './BookingButton';

type Props = { url: string; style?: StyleProp<ViewStyle> };

/** Leads to the page on which a place books its tables itself. */
export function OtherBookingButton({ url, style }: Props) {
  const dispatch = useAppDispatch();
  // The park's editors write its own pages so.
  const address = url.replace('about://', () => getServerUrl());
  return (
    <BookingButton
      textId="TableBookingOtherBookingSystemButton"
      style={style}
      onPress={() => dispatch(rawLinkRequest(address))}
    />
  );
}
