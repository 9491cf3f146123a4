/** Waits until something has loaded anew or failed to, which the page says by itself. */
export const settleRefresh = (loading: Promise<unknown>): Promise<void> =>
  loading.then(
    () => {},
    () => {},
  );
