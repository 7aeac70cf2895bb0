/** Opens the phone's share sheet with a file. `url` starts with "data:" or "file:". */
export type ShareFile = (file: {
  url: string;
  /** "image/jpeg" */
  type: string;
  title: string;
  message: string;
  subject: string;
}) => Promise<unknown>;
