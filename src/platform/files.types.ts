/** Files of the app's own folder and the phone's photo library; paths are plain, without a scheme. */
export type Files = {
  fileExists: (path: string) => Promise<boolean>;
  /** The folder's path followed by the name, which begins with "/". */
  getLocalDocumentPath: (name: string) => string;
  /** "data:image/jpeg;base64,…" */
  readFileToBase64: (uri: string, mime: string) => Promise<string>;
  /** Gives the address of the saved picture or film. */
  saveFileToCameraRoll: (uri: string, type?: 'photo' | 'video') => Promise<string>;
  /** Downloads into the app's folder, or to the path as it stands, and gives the file's path. */
  saveFileToPath: (url: string, path: string, absolute?: boolean) => Promise<string>;
};
