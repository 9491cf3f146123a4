interface Answer<Output> {
  readonly output?: Output;
  readonly error?: unknown;
}

/** Hands one task to a worker made for it, which ends with the answer. */
export function inBackground<Input, Output>(worker: Worker, input: Input): Promise<Output> {
  return new Promise<Output>((resolve, reject) => {
    worker.onerror = ({ message }) => reject(new Error(`The background task failed: ${message}`));
    worker.onmessage = ({ data }: MessageEvent<Answer<Output>>) => {
      if ('error' in data) reject(data.error);
      else resolve(data.output as Output);
    };
    worker.postMessage(input);
  }).finally(() => worker.terminate());
}

/** The worker's side: how it carries out its task. */
export function answerWith<Input, Output>(carryOut: (input: Input) => Promise<Output>): void {
  self.onmessage = async ({ data }: MessageEvent<Input>) => {
    const answer: Answer<Output> = await carryOut(data).then(
      (output) => ({ output }),
      (error: unknown) => ({ error }),
    );
    self.postMessage(answer);
  };
}
