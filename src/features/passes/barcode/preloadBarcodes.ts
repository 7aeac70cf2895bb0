import { all, call, take } from 'typed-redux-saga';

import { LOAD_FINISHED } from '@/core/start/loadingActions';
import { mainSelector } from '@/core/start/mainSlice';
import { appSelect } from '@/core/store/select';
import type { setProfile } from '@/features/member/mitVeloraSlice';
import { storePicture } from '@/platform/storePicture';
import { getServerUrl } from '@/server/requests/serverApi';

const toAddress = (url: string) => (url.startsWith('/') ? `${getServerUrl()}${url}` : url);

/**
 * Downloads all barcodes of the member once the app is open, for use without a connection at the gate.
 */
export function* preloadBarcodes({ payload }: ReturnType<typeof setProfile>) {
  const codes = [...(payload?.passes ?? []), ...(payload?.tickets ?? [])].flatMap(
    ({ imageUrl }) => imageUrl || [],
  );
  // On a slow network, many codes would delay what the start needs.
  if (!(yield* appSelect(mainSelector.loadedFinished))) yield* take(LOAD_FINISHED);
  yield* all(codes.map((code) => call(storePicture, toAddress(code))));
}
