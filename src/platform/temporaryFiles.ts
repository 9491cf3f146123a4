/** Files that the app makes for its own use, by the address under which `readLocalFile` finds them. */
export interface TemporaryFiles {
  write(content: Blob): Promise<string>;
  /** Never touches what the app did not make itself, such as a picture in the gallery. */
  delete(address: string): Promise<void>;
}

export const browserTemporaryFiles: TemporaryFiles = {
  write: async (content) => URL.createObjectURL(content),
  delete: async (address) => URL.revokeObjectURL(address),
};
