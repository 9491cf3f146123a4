import { StateController } from '~/core/container';
import { MessageError } from '~/core/utils/errors';
import { joined } from '~/core/utils/joined';
import { type JsonObject, parseInteger } from '~/core/utils/json';
import { jobPoolUrgencies } from '~/domain/entities/JobPoolLead';
import { businessCategories } from '~/domain/enums/businessCategories';
import type { JobPoolRepository } from '~/domain/repositories/JobPoolRepository';
import { TextController } from '~/ui/form/TextController';
import { budgetBands, kmBands, labelIn } from './leadOptions';

/** What is chosen of a lead that is being written. */
export interface PostingChoices {
  readonly tradeKey: string;
  readonly urgency: string;
  readonly vehicleStatus?: string;
  readonly kmBand?: string;
  readonly budgetBand?: string;
  /** Lets the partner circle see it first. */
  readonly circleFirst: boolean;
}

/** A photo that may leave the phone. */
interface DraftPhoto {
  readonly id: number;
  readonly bytes: Blob;
}

interface PostingState extends PostingChoices {
  readonly photos: readonly DraftPhoto[];
  /** Once the server has the lead as a draft, what was said of the job stands. */
  readonly draftId?: string;
}

export const PHOTO_NEEDED = 'En az 1 fotoğraf ekleyin (1. adım).';

const MOST_PHOTOS = 6;

/** A lead that is being written, until it is published. After a failure it goes on where it has stopped. */
export class LeadPosting extends StateController<PostingState> {
  readonly title = new TextController();
  readonly description = new TextController();
  readonly #vehicleId: string | undefined;
  #taken = 0;
  #uploaded = 0;

  constructor(vehicleId?: string) {
    super({ tradeKey: 'kaportaci', urgency: 'normal', circleFirst: false, photos: [] });
    this.#vehicleId = vehicleId;
  }

  /** On one line, as the others will see it. */
  get summary(): string {
    const { tradeKey, urgency, kmBand, budgetBand } = this.state;
    const trade = businessCategories.find(({ key }) => key === tradeKey)?.label ?? tradeKey;
    const parts = [
      trade,
      labelIn(jobPoolUrgencies, urgency),
      labelIn(kmBands, kmBand),
      labelIn(budgetBands, budgetBand),
    ];
    return joined(parts, ' • ');
  }

  get isFull(): boolean {
    return this.state.photos.length >= MOST_PHOTOS;
  }

  choose(choices: Partial<PostingChoices>): void {
    this.state = { ...this.state, ...choices };
  }

  addPhoto(bytes: Blob): void {
    this.state = { ...this.state, photos: [...this.state.photos, { id: this.#taken++, bytes }] };
  }

  /** False once the draft may hold it. */
  removePhoto(id: number): boolean {
    if (this.state.draftId) return false;
    this.state = { ...this.state, photos: this.state.photos.filter((photo) => photo.id !== id) };
    return true;
  }

  async publish(pool: JobPoolRepository): Promise<void> {
    const { draftId } = this.state;
    const { id, status, photoCount } = await (draftId ? pool.leadDetail(draftId) : pool.createDraft(this.#facts()));
    this.state = { ...this.state, draftId: id };
    const { photos, circleFirst } = this.state;
    // The last one may have been taken away while the draft was on its way.
    if (photos.length === 0) throw new MessageError(PHOTO_NEEDED);
    // Replies may have been lost: the server knows best how far it has come.
    this.#uploaded = Math.max(this.#uploaded, photoCount);
    if (status === 'open' && this.#uploaded >= photos.length) return;
    for (const { bytes } of photos.slice(this.#uploaded)) {
      const photo = { bytes, fileName: 'havuz-foto.jpg', cropDone: true, blurDone: true };
      await pool.uploadPhoto(id, photo, this.#uploaded);
      this.#uploaded++;
    }
    await pool.publish(id, { photosConfirmed: true, circleFirst });
  }

  #facts(): JsonObject {
    const { tradeKey, urgency, vehicleStatus, kmBand, budgetBand } = this.state;
    return {
      trade_key: tradeKey,
      title: this.title.text.trim(),
      description: this.description.text.trim() || undefined,
      urgency,
      vehicle_status: vehicleStatus,
      km_band: kmBand,
      budget_band: budgetBand,
      source_vehicle_id: this.#vehicleId === undefined ? undefined : (parseInteger(this.#vehicleId) ?? null),
    };
  }
}
