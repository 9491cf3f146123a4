/** Waits until nothing more comes: the app goes on fetching its code after its first start. */
export async function quiet(page) {
  let latest = Date.now();
  const note = () => {
    latest = Date.now();
  };
  page.on('response', note);
  while (Date.now() - latest < 2_000) await page.waitForTimeout(200);
  page.off('response', note);
}
