import { setTimeout } from 'node:timers/promises';

/**
 * A page in which nobody watches the network, unlike in those of Playwright: for whoever does, the browser keeps all
 * that comes, which is 40 MB once the readers are there. `ready` is a name that the page gives when it has loaded.
 */
export async function openUnwatched(browser, url, ready) {
  const devTools = await browser.newBrowserCDPSession();
  const { browserContextId } = await devTools.send('Target.createBrowserContext');
  const { targetId } = await devTools.send('Target.createTarget', { url, browserContextId });
  const { sessionId } = await devTools.send('Target.attachToTarget', { targetId, flatten: false });

  const waiting = [];
  devTools.on('Target.receivedMessageFromTarget', ({ message }) => {
    const { id, result, error } = JSON.parse(message);
    // What the page says unasked has no number.
    if (error) waiting[id]?.reject(new Error(error.message));
    else waiting[id]?.resolve(result);
  });
  const send = (method, params) =>
    new Promise((resolve, reject) => {
      const message = JSON.stringify({ id: waiting.length, method, params });
      waiting.push({ resolve, reject });
      devTools.send('Target.sendMessageToTarget', { sessionId, message }).catch(reject);
    });

  /** What the expression comes to. */
  const evaluate = async (expression, returnByValue = true) => {
    const params = { expression, awaitPromise: true, returnByValue };
    const { result, exceptionDetails } = await send('Runtime.evaluate', params);
    if (exceptionDetails) throw new Error(result.description);
    return result;
  };
  // Until the page is there, it refuses to answer.
  const isReady = () =>
    evaluate(`'${ready}' in window`).then(
      ({ value }) => value,
      () => false,
    );
  while (!(await isReady())) await setTimeout(100);

  return {
    evaluate: async (expression) => (await evaluate(expression)).value,
    /** Gives the page these files by a name. */
    async hand(name, files) {
      const code = `window.${name} = Object.assign(document.createElement('input'), { type: 'file', multiple: true })`;
      const { objectId } = await evaluate(code, false);
      await send('DOM.setFileInputFiles', { objectId, files });
    },
  };
}
