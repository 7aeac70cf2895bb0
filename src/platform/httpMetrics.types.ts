export type HttpMetrics = {
  /** Times one request; what it gives is called with the HTTP status when the request has ended. */
  start: (address: string, method: 'GET' | 'POST' | 'DELETE') => (status: number) => void;
  /** Nothing is measured until the visitor allows it. */
  allow: (isAllowed: boolean) => void;
};
