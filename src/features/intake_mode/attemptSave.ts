import { MessageError } from '~/core/utils/errors';
import type { GuidedIntake } from './GuidedIntake';
import type { IntakeModeSaver } from './IntakeModeSaver';

/** Some photos are still on the phone only. The user may do without them. */
export class PhotosLeftError extends MessageError {
  override name = 'PhotosLeftError';

  constructor(count: number) {
    super(
      `${count} fotoğraf yüklenemedi. Bağlantıyı kontrol edip tekrar deneyin ya da bu fotoğraflar olmadan devam edin.`,
    );
  }
}

/** Sends the photos, then the checklist that names them. Whatever has arrived is not sent again by the next attempt. */
export async function attemptSave(
  saver: IntakeModeSaver,
  intake: GuidedIntake,
  note: (intake: GuidedIntake) => Promise<void>,
): Promise<void> {
  const { uuid, session, attempt = { calledOff: new AbortController() } } = intake;
  const { signal } = attempt.calledOff;
  const order = intake.order!;
  if (!attempt.withoutPhotos) {
    const left = await saver.uploadPhotos(session, { uuid, order, signal, onProgress: () => note(intake) });
    signal.throwIfAborted();
    if (left > 0) throw new PhotosLeftError(left);
  }
  session.markFiled();
  await note({ ...intake, attempt: { ...attempt, isSubmitting: true } });
  await saver.submitChecklist(session, order.id);
}
