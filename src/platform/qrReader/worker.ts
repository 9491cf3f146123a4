/*
 * Answers each task with what the codes in its frame hold; a call without a task only warms up the
 * reader. The frame is closed even when reading fails.
 */
import { type CodeKind, readCodes, warmUp } from '~/core/reading/readCodes';
import { answerEach } from '../KeptWorker';

export interface CodeTask {
  readonly frame: VideoFrame;
  readonly kind: CodeKind;
}

answerEach(async (task: CodeTask | undefined): Promise<string[]> => {
  if (!task) return warmUp().then(() => []);
  return readCodes(task.frame, task.kind).finally(() => task.frame.close());
});
