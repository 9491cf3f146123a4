import { vi } from 'vitest';

/** The user chooses these files wherever the page asks for some, or goes back. */
export function userChooses(...files: File[]): void {
  vi.spyOn(HTMLInputElement.prototype, 'showPicker').mockImplementation(function (this: HTMLInputElement) {
    const chosen = new DataTransfer();
    for (const file of files) chosen.items.add(file);
    this.files = chosen.files;
    this.dispatchEvent(new Event(files.length > 0 ? 'change' : 'cancel'));
  });
}
