import type { StyleProp, ViewStyle } from 'react-native';

import { useAppDispatch } from '@/core/store/hooks';
import { rawLinkRequest } from '@/navigation/links/linkActions';
import { getServerUrl } from '@/server/requests/serverApi';

import { BookingButton } from './BookingButton';

type Props = { url: string; style?: StyleProp<ViewStyle> };

/** Opens the booking page of a restaurant with its own booking system. */
export function OtherBookingButton({ url, style }: Props) {
  const dispatch = useAppDispatch();
  // Editors use "about://" for pages on the park's own server.
  const address = url.replace('about://', () => getServerUrl());
  return (
    <BookingButton
      textId="TableBookingOtherBookingSystemButton"
      style={style}
      onPress={() => dispatch(rawLinkRequest(address))}
    />
  );
}
