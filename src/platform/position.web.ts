import type { PhonePosition } from './position.types';

const toPosition = ({ coords: { latitude, longitude } }: GeolocationPosition) => ({
  latitude,
  longitude,
});

/** The browser asks for permission when the position is first read. */
export const position: PhonePosition = {
  read: () =>
    new Promise((resolve, reject) => {
      navigator.geolocation.getCurrentPosition(
        (reading) => resolve(toPosition(reading)),
        (error) => (error.code === error.PERMISSION_DENIED ? resolve(null) : reject(error)),
        { enableHighAccuracy: true, timeout: 15_000, maximumAge: 0 },
      );
    }),
  watch: (onMove) => {
    const id = navigator.geolocation.watchPosition(
      (reading) => onMove(toPosition(reading)),
      () => undefined,
      { enableHighAccuracy: true },
    );
    return () => navigator.geolocation.clearWatch(id);
  },
};
