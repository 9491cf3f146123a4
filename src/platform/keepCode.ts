/**
 * Has the service worker fetch the app's code and hand it out from then on. Whether it does: it needs a safe connection
 * and some room. A newer version that it finds waits for the next start: see `takeNewVersion`.
 */
export async function keepCode(): Promise<boolean> {
  if (!import.meta.env.PROD) return false;
  try {
    const { active, installing } = await navigator.serviceWorker.register('/sw.js');
    return active !== null || (installing !== null && (await activated(installing)));
  } catch {
    return false;
  }
}

function activated(worker: ServiceWorker): Promise<boolean> {
  return new Promise((resolve) => {
    worker.addEventListener('statechange', () => {
      if (worker.state === 'activated' || worker.state === 'redundant') resolve(worker.state === 'activated');
    });
  });
}
