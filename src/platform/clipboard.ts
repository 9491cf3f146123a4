/** Both are called within the tap that asks for it, or they fail. */
export interface Clipboard {
  /** A text that has to be asked for comes as a promise. */
  write(text: string | Promise<string>): Promise<void>;
  /** Fails when the user does not allow it. */
  read(): Promise<string>;
}

const plain = async (text: string | Promise<string>) => new Blob([await text], { type: 'text/plain' });

export const browserClipboard: Clipboard = {
  async write(text) {
    // Chromium would ask the user to let the app see whatever is copied.
    if (!navigator.userActivation.isActive) throw new Error('No tap has asked for it');
    await navigator.clipboard.write([new ClipboardItem({ 'text/plain': plain(text) })]);
  },
  read: () => navigator.clipboard.readText(),
};
