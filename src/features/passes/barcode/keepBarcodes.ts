import { call } from 'typed-redux-saga';

import type { setProfile } from '@/features/account/mitVeloraSlice';
import { getServerUrl } from '@/server/requests/serverApi';

const toAddress = (url: string) => (url.startsWith('/') ? `${getServerUrl()}${url}` : url);

/** Fetches every code of the member before it is asked for: at the gate there may be no connection. */
export function* keepBarcodes({ payload }: ReturnType<typeof setProfile>) {
  const codes = [...(payload?.passes ?? []), ...(payload?.tickets ?? [])].flatMap(
    ({ imageUrl }) => imageUrl || [],
  );
  if (!codes.length) return;
  const { Image } = yield* call(() => import('expo-image'));
  void Image.prefetch(codes.map(toAddress)).catch(() => {});
}
