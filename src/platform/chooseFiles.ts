import { StateController } from '~/core/container/StateController';

/**
 * How many cameras and galleries are open. They lie in front of the app, and a phone with little room ends it
 * meanwhile.
 */
export const openChoosers = new StateController(0);

/** `choose` opens one at once: browsers forget the tap. */
export async function whileChoosing<T>(choose: () => Promise<T>): Promise<T> {
  const chosen = choose();
  openChoosers.state++;
  try {
    return await chosen;
  } finally {
    openChoosers.state--;
  }
}

interface FileChoice {
  /** Such as "image/*". */
  readonly type: string;
  /** Opens the camera in place of the gallery. */
  readonly camera?: boolean;
  readonly multiple?: boolean;
}

/** Chosen files may take this long to reach the page. */
const ARRIVAL_MS = 2_000;

/** Lets the user choose files of one type; none when they go back. */
export function chooseFiles({ type, camera = false, multiple = false }: FileChoice): Promise<File[]> {
  const input = document.createElement('input');
  input.type = 'file';
  input.accept = type;
  input.multiple = multiple;
  if (camera) input.capture = 'environment';
  // Left out of the page, it may be swept away before the user has chosen.
  input.hidden = true;
  document.body.append(input);
  const choose = () =>
    new Promise<File[]>((resolve) => {
      input.onchange = () => resolve([...(input.files ?? [])]);
      input.oncancel = () => resolve([]);
      // Not every phone tells that somebody went back. Who touches the page again has left the picker, but only once
      // that had come to the front: until then it's the second half of a double tap, or impatience.
      const onTouch = () => void setTimeout(resolve, ARRIVAL_MS, []);
      const onCovered = () => document.addEventListener('pointerdown', onTouch, { capture: true, once: true });
      window.addEventListener('blur', onCovered, { once: true });
      // Unlike `click`, it works for 5 s after the tap on every phone, and fails later in place of doing nothing.
      input.showPicker();
    });
  return whileChoosing(choose).finally(() => input.remove());
}
