import type { PickedVideo } from '~/platform/videoPicker';

/** What the server takes of a voice or video note. */
export const MOST_NOTE_BYTES = 11 * 1_024 * 1_024;
export const LONGEST_NOTE_MS = 30_000;

/** A recording of thirty seconds often ends some frames later. */
const TOLERANCE_MS = 999;

export const isVideoNoteTooLong = ({ file, seconds = 0 }: PickedVideo): boolean =>
  file.size > MOST_NOTE_BYTES || seconds * 1_000 > LONGEST_NOTE_MS + TOLERANCE_MS;

/** The server tells the kinds apart by their endings. */
export const videoNoteName = ({ file }: PickedVideo): string =>
  /\.mov$/i.test(file.name) ? 'teklif-notu.mov' : 'teklif-notu.mp4';
