import { getAppVersion, isIos, serverAddresses } from '@/core/config/buildConfig';
import { getCurrentLanguage } from '@/core/language/languageService';
import { persistentStorage } from '@/core/storage/persistentStorage';
import { httpMetrics } from '@/platform/httpMetrics';

import { limitEveryRequest, TIMEOUT, withDeadline } from './deadline';
import { getDeviceInfo } from './deviceInfo';

limitEveryRequest();

export type Parameters = Record<string, unknown>;

type CallOptions = {
  query?: Parameters | null;
  /** Sent only with "post". */
  body?: unknown;
  headers?: Record<string, string> | null;
  /** Timeout in milliseconds; 30 seconds by default. */
  deadline?: number | null;
};

export const NO_CONNECTION = 'Network request failed';
const DEFAULT_TIMEOUT_MS = 30_000;
/** Used when there is no HTTP status. */
const NO_STATUS = 500;

/** The error of every failed call. */
export class ServerCallError extends Error {
  constructor(
    message: string,
    /** The HTTP status. */
    readonly code = NO_STATUS,
    /** The body of the error response: parsed if it is JSON, otherwise as text. */
    readonly data: unknown = null,
    readonly dataIsJson = false,
  ) {
    super(message);
  }
}

const addressOf = (entry: typeof persistentStorage.serverUrl) =>
  serverAddresses[persistentStorage.environment.get() ?? ''] ?? entry.get() ?? '';

/** The address of the park's server, without a slash at the end. */
export const getServerUrl = () => addressOf(persistentStorage.serverUrl);
/** The server that manages the season cards and draws their barcodes. */
export const getCardServerUrl = () => addressOf(persistentStorage.cardServerUrl);

/** Identifies the server and the language that an answer belongs to. */
export const dataSource = () => `${getServerUrl()} ${getCurrentLanguage()}`;

/** Parameters about the phone that are sent with every request. */
export const withDeviceParameters = (parameters: Parameters | null = {}): Parameters => ({
  ...parameters,
  devicetype: isIos() ? 'ios' : 'android',
  appversion: getAppVersion(),
  deviceinfo: getDeviceInfo(),
  deviceid: persistentStorage.deviceId.get(),
  language: getCurrentLanguage(),
});

const toQuery = (query: Parameters) =>
  Object.entries(query)
    .filter(([, value]) => value != null)
    .map((pair) => pair.map((part) => encodeURIComponent(String(part))).join('='))
    .join('&');

function parse(text: string): { value: unknown } | null {
  try {
    return { value: JSON.parse(text) as unknown };
  } catch {
    return null;
  }
}

function explainStatus({ status, statusText }: Response, text: string): ServerCallError {
  const json = parse(text);
  if (!json) return new ServerCallError(text, status, text);
  const reason = (json.value as { errorMessage?: string } | null)?.errorMessage;
  return new ServerCallError(reason || statusText, status, json.value, true);
}

/** Reads the JSON of a successful answer. */
function parseAnswer<Reply>(text: string): Reply {
  try {
    return JSON.parse(text) as Reply;
  } catch (error) {
    // Android delivers an answer that has broken off as if it were complete.
    throw /^\s*[[{]/.test(text) ? new ServerCallError(NO_CONNECTION) : error;
  }
}

async function exchange(address: string, init: RequestInit) {
  try {
    const response = await fetch(address, init);
    // Phones leave a byte-order mark in the text, with which it is no JSON.
    return { response, text: (await response.text()).replace(/^\uFEFF/, '') };
  } catch (error) {
    // Platforms name a lost connection differently, so use one message for all of them.
    const late = error instanceof Error && error.message === TIMEOUT;
    throw new ServerCallError(late ? TIMEOUT : NO_CONNECTION);
  }
}

/**
 * Sends one request and returns the JSON of the reply. All errors are of type `ServerCallError`.
 */
export async function callServer<Reply>(
  path: string,
  method: 'get' | 'post' | 'delete',
  { query, body, headers, deadline }: CallOptions = {},
): Promise<Reply> {
  const address = path.startsWith('http') ? path : getServerUrl() + path;
  const queryText = toQuery(query ?? {});
  const httpMethod = method.toUpperCase() as 'GET' | 'POST' | 'DELETE';
  const timeout = deadline || DEFAULT_TIMEOUT_MS;
  const init = {
    method: httpMethod,
    headers: { ...headers, Accept: 'application/json', 'Content-Type': 'application/json' },
    body: method === 'post' ? JSON.stringify(body) : undefined,
    deadline: timeout,
  };

  // Leave out the query: it contains tokens and the phone's name.
  const endMetric = httpMetrics.start(address.split('?')[0] ?? address, httpMethod);
  let status = NO_STATUS;
  try {
    const { response, text } = await withDeadline(
      (signal) => exchange(queryText ? `${address}?${queryText}` : address, { ...init, signal }),
      timeout,
    );
    status = response.status;
    if (!response.ok) throw explainStatus(response, text);
    return parseAnswer<Reply>(text);
  } catch (error) {
    if (error instanceof ServerCallError) throw error;
    throw new ServerCallError(error instanceof Error ? error.message : String(error));
  } finally {
    endMetric(status);
  }
}
