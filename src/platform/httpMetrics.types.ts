export type HttpMetrics = {
  /** Measures a request. Call the returned function with the HTTP status when the request ends. */
  start: (address: string, method: 'GET' | 'POST' | 'DELETE') => (status: number) => void;
  /** Until the visitor allows it, nothing is measured. */
  allow: (isAllowed: boolean) => void;
};
