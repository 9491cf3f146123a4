/** Whether somebody moves through the app by ear, by switch or by keyboard, and so in their own time. */
export interface AccessibleNavigation {
  readonly isOn: () => boolean;
  /** Calls back on each change; the returned function ends that. */
  readonly onChanged: (listener: () => void) => () => void;
}

let isOn = false;
const listeners = new Set<() => void>();

/** A browser keeps to itself what reads it aloud. What it tells is that somebody moves by keys, as switches do too. */
globalThis.document?.addEventListener('keydown', ({ key }) => {
  if (isOn || key !== 'Tab') return;
  isOn = true;
  for (const listener of [...listeners]) listener();
});

export const browserAccessibleNavigation: AccessibleNavigation = {
  isOn: () => isOn,
  onChanged(listener) {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
};
