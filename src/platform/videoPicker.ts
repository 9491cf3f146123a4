import { chooseFiles } from './chooseFiles';
import { withoutNotes } from './withoutNotes';

export interface PickedVideo {
  /** Without a word of where it was taken. */
  readonly file: File;
  /** None when the phone can't tell. */
  readonly seconds?: number;
}

/** Lets the user choose a video from the gallery. */
export interface VideoPicker {
  /** None when the user goes back. Fails when it is not known to say nothing of where it was taken. */
  pick(): Promise<PickedVideo | undefined>;
}

export const browserVideoPicker: VideoPicker = {
  async pick() {
    const [chosen] = await chooseFiles({ type: 'video/*' });
    if (!chosen) return undefined;
    const file = await withoutNotes(chosen);
    return { file, seconds: await lengthOf(file) };
  },
};

/** Some phones never say that they can't open a video. */
const PATIENCE_MS = 5_000;

async function lengthOf(file: File): Promise<number | undefined> {
  const video = document.createElement('video');
  video.preload = 'metadata';
  video.src = URL.createObjectURL(file);
  try {
    await new Promise((resolve, reject) => {
      video.onloadedmetadata = resolve;
      video.onerror = reject;
      setTimeout(reject, PATIENCE_MS);
    });
    return Number.isFinite(video.duration) ? video.duration : undefined;
  } catch {
    return undefined;
  } finally {
    URL.revokeObjectURL(video.src);
  }
}
