/** Lets others have their turn: those who wait already, or in the background all who have something to do. */
export const breathe = (priority: 'user-visible' | 'background'): Promise<unknown> =>
  globalThis.scheduler?.postTask(() => {}, { priority }) ?? new Promise((resolve) => setTimeout(resolve));
