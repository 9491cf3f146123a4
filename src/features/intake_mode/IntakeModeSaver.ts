/*
 * Sends the photos of an intake to its service order, then files the checklist with its answers
 * and damage marks. Three workers share one list of photos without a server id; each photo is
 * looked up afresh in the session, saved under its own key, and its server id written back there.
 * The marks take their photo ids from the session, so submitChecklist has to follow uploadPhotos.
 * Progress lives in the session and not here, which lets another attempt send just what is still
 * missing. A photo that fails is counted and doesn't stop the others.
 */
import { CreateOnce } from '~/core/data/CreateOnce';
import { CrashReporter } from '~/core/monitoring/CrashReporter';
import { AppClock } from '~/core/utils/AppClock';
import { errorType } from '~/core/utils/errors';
import type { DamageMark } from '~/domain/entities/DamageMark';
import type { IntakeAnswer } from '~/domain/entities/IntakeAnswer';
import type { IntakeChecklist } from '~/domain/entities/IntakeChecklist';
import type { VehiclePhoto } from '~/domain/entities/VehiclePhoto';
import type { IntakeChecklistRepository } from '~/domain/repositories/IntakeChecklistRepository';
import type { IntelligenceRepository } from '~/domain/repositories/IntelligenceRepository';
import type { PhotoRepository } from '~/domain/repositories/PhotoRepository';
import type { IntakeOrder } from './GuidedIntake';
import { intakeZoneByKey } from './IntakeDamageZone';
import type { IntakeSessionController } from './IntakeSessionController';
import { IntakeShot, type SentPhoto } from './IntakeShot';
import { IntakeSideGroup, intakePhotoCategory } from './IntakeSideGroup';
import { intakeWarningLightsText } from './intakeWarningLights';

/** How many photos are sent at once. */
const CONCURRENCY = 3;

interface UploadOptions {
  /** Of the intake: the server knows a repeated photo by it. */
  readonly uuid: string;
  readonly order: IntakeOrder;
  /** Ends it between two photos. */
  readonly signal?: AbortSignal;
  /** Hears before each request what is about to leave the phone. */
  readonly onProgress: () => Promise<void>;
}

/** Writes what a guided intake has gathered to its order. */
export class IntakeModeSaver {
  readonly #photos: PhotoRepository;
  readonly #checklists: IntakeChecklistRepository;
  readonly #intelligence: IntelligenceRepository;

  constructor(photos: PhotoRepository, checklists: IntakeChecklistRepository, intelligence: IntelligenceRepository) {
    this.#photos = photos;
    this.#checklists = checklists;
    this.#intelligence = intelligence;
  }

  /** Sends the photos that the order does not have yet. Gives the number of those that could not be sent. */
  async uploadPhotos(session: IntakeSessionController, options: UploadOptions): Promise<number> {
    // Taken once at the start: a photo added during the run waits for the next call. If 2 of 6
    // photos failed before, only those 2 are listed now.
    const waiting = session.shots.filter(({ uploadedPhotoId }) => !uploadedPhotoId);
    let failed = 0;
    const worker = async () => {
      // The signal is looked at before each photo, so one that is being sent is finished first.
      // Photos left over after an abort don't count as failed: a result of 0 doesn't prove that
      // the order has them all.
      while (waiting.length > 0 && !options.signal?.aborted) {
        // Nothing is awaited between the length check and shift(), so two workers can't take the
        // same photo. Without the catch in here, one rejection would end this worker and reject
        // the whole upload while the others were still sending.
        await this.#upload(session, waiting.shift()!.id, options).catch((error) => {
          failed++;
          const data = { error: errorType(error) };
          CrashReporter.addBreadcrumb({
            message: 'intake_mode.upload_failed',
            category: 'intake_mode',
            level: 'warning',
            data,
          });
        });
      }
    };
    await Promise.all(Array.from({ length: CONCURRENCY }, worker));
    return failed;
  }

  /** Comes after the photos, so that the marks can name theirs. */
  async submitChecklist(session: IntakeSessionController, orderId: string): Promise<IntakeChecklist> {
    const { km, warningLights, customerSigned } = session.state;
    const answers = IntakeModeSaver.answersOf(session);
    // A mark whose photo could not be sent still goes along, with photoId undefined.
    const filled = { answers, damageMarks: IntakeModeSaver.marksOf(session), customerSigned };
    const checklist = await session.filing.file(this.#checklists, orderId, filled);
    const data = {
      photos: String(session.shots.length),
      damages: String(session.confirmedDamages.length),
      km: String(km !== undefined),
      lights: String(warningLights.length),
    };
    // Reached only once filing has succeeded; a rejection goes to the caller instead.
    CrashReporter.addBreadcrumb({ message: 'intake_mode.saved', category: 'intake_mode', data });
    return checklist;
  }

  async #upload(session: IntakeSessionController, id: string, { uuid, order, onProgress }: UploadOptions) {
    // Its label may have come while others were sent.
    const shot = session.shotById(id);
    // Deleted or retaken since the list was made: nothing to send, and no failure either.
    if (!shot) return;
    const create = (sent: SentPhoto, idempotencyKey: string) =>
      this.#photos.addPhoto(IntakeModeSaver.photoOf(shot, order, sent), { idempotencyKey });
    const update = async (photo: VehiclePhoto, { category }: SentPhoto) => {
      // Not everybody may do so, and the photo is there in any case.
      await this.#intelligence.applyCategory(photo.id, category).catch(() => {});
      return photo;
    };
    // The session has to hold the note before onProgress runs, so that whoever listens finds it
    // there.
    const keep = (sent: SentPhoto | undefined) => {
      session.markSent(id, sent);
      return onProgress();
    };
    const creation = { create, update, changeable: ({ category }: SentPhoto) => category };
    // The key stays the same for each attempt at this photo. A retake gets a new shot id, so it
    // can't pass for the photo it replaced.
    const upload = new CreateOnce(creation, { key: `kabul-${uuid}-${id}`, sent: shot.sent, keep });
    const photo = await upload.save({
      category: shot.view ? intakePhotoCategory(shot.view) : 'other',
      caption: shot.view ? IntakeShot.label(shot) : 'Araç kabul',
      takenAt: AppClock.now(),
    });
    // This also clears the note of what was sent. From here on uploadPhotos passes the photo over,
    // and marksOf can name it.
    session.markUploaded(id, photo.id);
  }

  /**
   * The fields after the spread win over any of the same name in sent. The id is the shot's own,
   * such as k3; the server's comes with the saved photo.
   */
  static photoOf({ id, path }: IntakeShot, order: IntakeOrder, sent: SentPhoto): VehiclePhoto {
    return {
      ...sent,
      id,
      vehicleId: order.vehicleId,
      serviceOrderId: order.id,
      localPath: path,
      uploadedBy: '',
      syncStatus: 'localOnly',
      isShareable: false,
    };
  }

  static answersOf(session: IntakeSessionController): IntakeAnswer[] {
    const { km, warningLights } = session.state;
    const damages = session.confirmedDamages.map(({ zoneKey }) => intakeZoneByKey(zoneKey)?.label);
    const answers = [
      { label: 'Kilometre', value: km?.toString() },
      { label: 'Yanan lambalar', value: intakeWarningLightsText(warningLights) },
      { label: 'Hasar', value: damages.join(', ') },
      { label: 'Kabul fotoğrafları', value: IntakeModeSaver.photoSummary(session) },
    ];
    // Leaves out what is undefined or an empty text, such as the damage line when none is
    // confirmed. A reading of 0 km stays, because it is the text "0" by now.
    return answers.filter(({ value }) => value);
  }

  /** Each on its part of the sketch. */
  static marksOf(session: IntakeSessionController): DamageMark[] {
    return session.confirmedDamages.map(({ zoneKey, uploadedPhotoId }) => {
      // confirmedDamages lets through only shots whose zoneKey this same lookup resolves, so there
      // is a zone here.
      const { x, y, label } = intakeZoneByKey(zoneKey)!;
      return { x, y, type: 'damage', note: label, photoId: uploadedPhotoId };
    });
  }

  /** "6 fotoğraf (Ön 2, Arka 1, Hasar 2, Etiketsiz 1)" */
  static photoSummary({ shots, grouped, unlabeledCount }: IntakeSessionController): string {
    // Shots without a view are in no group and are counted apart. Two of the front and one without
    // a view give "3 fotoğraf (Ön 2, Etiketsiz 1)"; an empty session gives "0 fotoğraf".
    const parts = [...grouped].map(([group, shown]) => `${IntakeSideGroup[group].label} ${shown.length}`);
    if (unlabeledCount > 0) parts.push(`Etiketsiz ${unlabeledCount}`);
    return `${shots.length} fotoğraf${parts.length > 0 ? ` (${parts.join(', ')})` : ''}`;
  }
}
