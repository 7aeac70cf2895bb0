import { showAlert } from '@/core/alerts/alerts';
import type { ErrorModalKind } from '@/core/alerts/errorModals';
import type { TextId } from '@/core/language/textIds';

import { TIMEOUT } from './deadline';
import { NO_CONNECTION } from './serverApi';

/** Alerts for failed connections. All other errors get the generic text. */
const transportAlerts = new Map<string, [TextId, ErrorModalKind]>([
  [NO_CONNECTION, ['GeneralNoInternetDescription', 'GENERIC']],
  [TIMEOUT, ['GeneralTimeoutDescription', 'TIME_OUT']],
]);

/**
 * Shows that a request failed. The server's text is not shown, because it is not meant for
 * visitors.
 */
export function alertServerError(message: string) {
  const [textId, kind] = transportAlerts.get(message) ?? ['ErrorTextGeneric', 'GENERIC'];
  void showAlert({ text: textId, animation: kind });
}
