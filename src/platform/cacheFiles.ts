/** The app's own folder on the phone for files that may go at any time. Paths are the phone's. */
export interface CacheFiles {
  /** None where it can't be found. */
  folder(): Promise<string | undefined>;
  /** Of what lies there itself, not of what a link leads to; none when nothing does. */
  typeOf(path: string): Promise<'file' | 'folder' | 'link' | undefined>;
  /** Where that is, without any links on the way. */
  resolve(path: string): Promise<string>;
  namesIn(folder: string): Promise<readonly string[]>;
  makeFolder(path: string): Promise<void>;
  move(from: string, to: string): Promise<void>;
  /** A file, or a folder that is empty. */
  delete(path: string): Promise<void>;
}
