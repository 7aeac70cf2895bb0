/** Files in the app's folder and the phone's photo library. Paths have no "file://". */
export type Files = {
  /** Deletes a folder in the app's folder, if there is one. Its name begins with "/". */
  deleteFolder: (name: string) => Promise<void>;
  /** The phone has hardly any space left for new files. */
  isPhoneFull: () => boolean;
  fileExists: (path: string) => Promise<boolean>;
  /** The folder's path followed by the name, which begins with "/". */
  getLocalDocumentPath: (name: string) => string;
  /** "data:image/jpeg;base64,…" */
  readFileToBase64: (uri: string, mime: string) => Promise<string>;
  /** Returns the URL of the saved picture or video. */
  saveFileToCameraRoll: (uri: string, type?: 'photo' | 'video') => Promise<string>;
  /**
   * Downloads to a path in the app's folder, or to an absolute path. Returns the file's path. If the
   * server has no such file, the error's message contains "response has status".
   */
  saveFileToPath: (url: string, path: string, absolute?: boolean) => Promise<string>;
};
