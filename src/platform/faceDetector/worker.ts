import { findFaces, warmUp } from '~/core/faces/findFaces';
import type { Rect } from '~/core/utils/Rect';
import { answerEach } from '../KeptWorker';
import type { FindingTask } from './sharedFinder';

answerEach(async (task: FindingTask | undefined): Promise<Rect[]> => {
  if (!task) return warmUp().then(() => []);
  const { image, isUpright } = task;
  return findFaces(image, isUpright).finally(() => image.close());
});
