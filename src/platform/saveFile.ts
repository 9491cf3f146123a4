/** Puts a file where the phone keeps its downloads. */
export type SaveFile = (file: File) => Promise<void>;

const READ_WITHIN_MS = 60_000;

export const browserSaveFile: SaveFile = async (file) => {
  const address = URL.createObjectURL(file);
  const link = document.createElement('a');
  link.href = address;
  link.download = file.name;
  link.click();
  setTimeout(() => URL.revokeObjectURL(address), READ_WITHIN_MS);
};
