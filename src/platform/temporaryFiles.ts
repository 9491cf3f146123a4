/** Files that the app makes for its own use, by the address under which `readLocalFile` finds them. */
export interface TemporaryFiles {
  write(content: Blob): Promise<string>;
  /**
   * The content itself, for whoever needs it at once: `readLocalFile` takes its time for a copy. None once it's
   * deleted.
   */
  read(address: string): Blob | undefined;
  /** Never touches what the app did not make itself, such as a picture in the gallery. */
  delete(address: string): Promise<void>;
}

const written = new Map<string, Blob>();

export const browserTemporaryFiles: TemporaryFiles = {
  async write(content) {
    const address = URL.createObjectURL(content);
    written.set(address, content);
    return address;
  },
  read: (address) => written.get(address),
  async delete(address) {
    written.delete(address);
    URL.revokeObjectURL(address);
  },
};
