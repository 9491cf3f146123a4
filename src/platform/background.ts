/** What a worker says of its task: something on the way, or how it ended. */
type Message<Output, News> = { readonly news: News } | { readonly output: Output } | { readonly error: unknown };

/** Hands one task to a worker made for it, which ends with the answer. */
export function inBackground<Input, Output, News = never>(
  worker: Worker,
  input: Input,
  onNews?: (news: News) => void,
): Promise<Output> {
  return new Promise<Output>((resolve, reject) => {
    worker.onerror = ({ message }) => reject(new Error(`The background task failed: ${message}`));
    worker.onmessage = ({ data }: MessageEvent<Message<Output, News>>) => {
      if ('news' in data) onNews?.(data.news);
      else if ('error' in data) reject(data.error);
      else resolve(data.output);
    };
    worker.postMessage(input);
  }).finally(() => worker.terminate());
}

/** The worker's side: how it carries out its task. */
export function answerWith<Input, Output, News = never>(
  carryOut: (input: Input, tell: (news: News) => void) => Promise<Output>,
): void {
  const say = (message: Message<Output, News>) => self.postMessage(message);
  self.onmessage = async ({ data }: MessageEvent<Input>) => {
    await carryOut(data, (news) => say({ news })).then(
      (output) => say({ output }),
      (error: unknown) => say({ error }),
    );
  };
}
