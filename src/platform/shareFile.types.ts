/** Opens the phone's share sheet with a file, by its "data:" or "file:" address. */
export type ShareFile = (file: {
  url: string;
  /** "image/jpeg" */
  type: string;
  title: string;
  message: string;
  subject: string;
}) => Promise<unknown>;
