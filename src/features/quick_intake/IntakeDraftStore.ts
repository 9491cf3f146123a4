import { provider } from '~/core/container';
import { AppClock } from '~/core/utils/AppClock';
import { attempt } from '~/core/utils/attempt';
import type { User } from '~/domain/entities/User';
import type { AuthState } from '~/features/auth/AuthState';
import { authControllerProvider } from '~/features/auth/authControllerProvider';
import { platform } from '~/platform';
import { IntakeDraft } from './IntakeDraft';

const PREFIX = 'intake_draft.';
const KEPT_HOURS = 7 * 24;

/** None when it can't be read or is too old. */
function usable(stored: string): IntakeDraft | undefined {
  try {
    const draft = IntakeDraft.fromJson(JSON.parse(stored));
    const expired = draft && Temporal.Instant.compare(draft.updatedAt.add({ hours: KEPT_HOURS }), AppClock.now()) < 0;
    return expired ? undefined : draft;
  } catch {
    return undefined;
  }
}

/**
 * Intakes that were begun and not yet sent, with the personal data typed so far: one for each member of a workshop.
 *
 * Screens write without waiting. So everything happens in the order in which it was asked for, and nothing is written
 * of a draft that is done with, or of a session that is over.
 */
export class IntakeDraftStore {
  readonly #session: () => AuthState;
  readonly #done = new Set<string>();
  /** Who is signing out, from the moment on in which the phone forgets their work. */
  #leaving: User | undefined;
  #last: Promise<unknown> = Promise.resolve();

  constructor(session: () => AuthState) {
    this.#session = session;
  }

  static keyOf(businessId: string, userId: string): string {
    return `${PREFIX}${businessId}.${userId}`;
  }

  load(businessId: string, userId: string): Promise<IntakeDraft | undefined> {
    return this.#inTurn(async () => {
      await this.#sweepExpired();
      const key = IntakeDraftStore.keyOf(businessId, userId);
      const stored = await this.#read(key);
      if (!stored) return undefined;
      const draft = usable(stored);
      if (draft?.businessId === businessId && draft.userId === userId) return draft;
      await this.#safeDelete(key);
      return undefined;
    });
  }

  /** Fails when the phone can't write. A draft that holds nothing worth keeping takes the stored one with it. */
  save(draft: IntakeDraft): Promise<void> {
    return this.#inTurn(async () => {
      if (this.#done.has(draft.uuid) || !this.#isOpenFor(draft)) return;
      const key = IntakeDraftStore.keyOf(draft.businessId, draft.userId);
      const isWorthKeeping = IntakeDraft.hasContent(draft) || draft.customerId;
      if (isWorthKeeping) await platform.secureStore.write(key, JSON.stringify(IntakeDraft.toJson(draft)));
      else await this.#safeDelete(key);
    });
  }

  /** Ends a draft that was sent or given up. One that has been begun since stays. */
  delete({ uuid, businessId, userId }: IntakeDraft): Promise<void> {
    this.#done.add(uuid);
    return this.#inTurn(async () => {
      const key = IntakeDraftStore.keyOf(businessId, userId);
      const stored = usable((await this.#read(key)) ?? '');
      if (!stored || stored.uuid === uuid) await this.#safeDelete(key);
    });
  }

  /** Whether it was sent or given up since the app was started. */
  isDone({ uuid }: IntakeDraft): boolean {
    return this.#done.has(uuid);
  }

  /** Removes the drafts of everybody who has used this phone; there are none until somebody signs in again. */
  clearAll(): Promise<void> {
    this.#leaving = this.#session().user;
    return this.#inTurn(() => this.#removeAll(() => true));
  }

  #isOpenFor({ businessId, userId }: IntakeDraft): boolean {
    const { user, business } = this.#session();
    return user !== this.#leaving && user?.id === userId && business?.id === businessId;
  }

  #inTurn<T>(action: () => Promise<T>): Promise<T> {
    const outcome = this.#last.then(action);
    this.#last = outcome.catch(() => {});
    return outcome;
  }

  #read(key: string): Promise<string | undefined> {
    return attempt(() => platform.secureStore.read(key), '[IntakeDraftStore] okunamadı: ');
  }

  /** Removes what is too old or can't be read, whoever it belongs to. */
  #sweepExpired(): Promise<void> {
    return this.#removeAll((stored) => !usable(stored));
  }

  async #removeAll(matching: (stored: string) => boolean): Promise<void> {
    const entries = await attempt(() => platform.secureStore.readAll(), '[IntakeDraftStore] listelenemedi: ');
    for (const [key, stored] of Object.entries(entries ?? {})) {
      if (key.startsWith(PREFIX) && matching(stored)) await this.#safeDelete(key);
    }
  }

  async #safeDelete(key: string): Promise<void> {
    await attempt(() => platform.secureStore.delete(key), '[IntakeDraftStore] silinemedi: ');
  }
}

export const intakeDraftStoreProvider = provider(
  (ref) => {
    const auth = ref.read(authControllerProvider.controller);
    const store = new IntakeDraftStore(() => auth.state);
    ref.onDispose(auth.onLeaving(() => store.clearAll()));
    return store;
  },
  { name: 'intakeDraftStore' },
);
