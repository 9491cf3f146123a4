export interface Clipboard {
  write(text: string): Promise<void>;
}

export const browserClipboard: Clipboard = {
  write: (text) => navigator.clipboard.writeText(text),
};
