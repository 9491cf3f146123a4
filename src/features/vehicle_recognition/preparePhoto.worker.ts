import { answerWith } from '~/platform/background';
import { PhotoMaskRefused } from './PhotoMaskRefused';
import { type Preparation, type PreparationTask, VehiclePhotoPreparer } from './VehiclePhotoPreparer';

answerWith(async ({ photo, findings }: PreparationTask): Promise<Preparation> => {
  try {
    return { prepared: await VehiclePhotoPreparer.prepare(photo, findings) };
  } catch (error) {
    // Sent as it is, it would arrive as a plain error.
    if (error instanceof PhotoMaskRefused) return { refusal: error.reason };
    throw error;
  }
});
