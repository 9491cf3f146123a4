export interface Clipboard {
  write(text: string): Promise<void>;
  /** Fails when the user does not allow it. */
  read(): Promise<string>;
}

export const browserClipboard: Clipboard = {
  write: (text) => navigator.clipboard.writeText(text),
  read: () => navigator.clipboard.readText(),
};
