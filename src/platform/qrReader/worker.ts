import { readCodes, warmUp } from '~/core/reading/readCodes';
import { answerEach } from '../KeptWorker';
import type { CodeTask } from './sharedQrReader';

answerEach(async (task: CodeTask | undefined): Promise<string[]> => {
  if (!task) return warmUp().then(() => []);
  return readCodes(task.frame, task.kind).finally(() => task.frame.close());
});
