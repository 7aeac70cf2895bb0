import { all, call } from 'typed-redux-saga';

import type { setProfile } from '@/features/account/mitVeloraSlice';
import { storePicture } from '@/platform/storePicture';
import { getServerUrl } from '@/server/requests/serverApi';

const toAddress = (url: string) => (url.startsWith('/') ? `${getServerUrl()}${url}` : url);

/** Downloads all barcodes of the member in advance, for use without a connection at the gate. */
export function* preloadBarcodes({ payload }: ReturnType<typeof setProfile>) {
  const codes = [...(payload?.passes ?? []), ...(payload?.tickets ?? [])].flatMap(
    ({ imageUrl }) => imageUrl || [],
  );
  yield* all(codes.map((code) => call(storePicture, toAddress(code))));
}
