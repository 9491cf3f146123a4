import { provider } from '~/core/container';
import { AppClock } from '~/core/utils/AppClock';
import { attempt } from '~/core/utils/attempt';
import { inTurn } from '~/core/utils/inTurn';
import { listOf } from '~/core/utils/json';
import type { User } from '~/domain/entities/User';
import type { AuthState } from '~/features/auth/AuthState';
import { authControllerProvider } from '~/features/auth/authControllerProvider';
import { platform } from '~/platform';
import { IntakeDraft } from './IntakeDraft';

const PREFIX = 'intake_draft.';
const KEPT_HOURS = 7 * 24;

const isExpired = ({ updatedAt }: IntakeDraft) =>
  Temporal.Instant.compare(updatedAt.add({ hours: KEPT_HOURS }), AppClock.now()) < 0;

/** What is good of a member's entry: neither too old nor anybody else's. Earlier versions kept a single draft. */
function draftsIn(key: string, stored: string): IntakeDraft[] {
  const isGood = (draft: IntakeDraft) =>
    IntakeDraftStore.keyOf(draft.businessId, draft.userId) === key && !isExpired(draft);
  try {
    return listOf([JSON.parse(stored)].flat(), IntakeDraft.fromJson).filter(isGood);
  } catch {
    return [];
  }
}

/**
 * Intakes that were begun and not yet sent, with the personal data typed so far, under one key for each member of a
 * workshop.
 *
 * Screens write without waiting. So everything happens in the order in which it was asked for, and nothing is written
 * of a session that is over.
 */
export class IntakeDraftStore {
  readonly #session: () => AuthState;
  /** Who is signing out, from the moment on in which the phone forgets their work. */
  #leaving: User | undefined;
  readonly #inTurn = inTurn();

  constructor(session: () => AuthState) {
    this.#session = session;
    void this.#inTurn(() => this.#sweepExpired());
  }

  static keyOf(businessId: string, userId: string): string {
    return `${PREFIX}${businessId}.${userId}`;
  }

  /** The latest last. */
  load(businessId: string, userId: string): Promise<IntakeDraft[]> {
    return this.#inTurn(async () => {
      await this.#sweepExpired();
      const read = () => this.#read(IntakeDraftStore.keyOf(businessId, userId));
      return (await attempt(read, '[IntakeDraftStore] okunamadı: ')) ?? [];
    });
  }

  /**
   * Fails when the phone can't write, or the session is over. A draft that holds nothing worth keeping is taken off it.
   */
  save(draft: IntakeDraft): Promise<void> {
    const isWorthKeeping = IntakeDraft.hasContent(draft) || draft.customerId;
    return this.#replace(draft, isWorthKeeping ? [draft] : []);
  }

  async delete(draft: IntakeDraft): Promise<void> {
    await attempt(() => this.#replace(draft, []), '[IntakeDraftStore] silinemedi: ');
  }

  /** Removes the drafts of everybody who has used this phone; there are none until somebody signs in again. */
  clearAll(leaving: User | undefined): Promise<void> {
    this.#leaving = leaving;
    return this.#inTurn(() => this.#removeAll(() => true));
  }

  #isOpenFor({ businessId, userId }: IntakeDraft): boolean {
    const { user, business } = this.#session();
    return user !== this.#leaving && user?.id === userId && business?.id === businessId;
  }

  #replace(draft: IntakeDraft, by: readonly IntakeDraft[]): Promise<void> {
    return this.#inTurn(async () => {
      if (!this.#isOpenFor(draft)) throw new Error('The session is over.');
      const key = IntakeDraftStore.keyOf(draft.businessId, draft.userId);
      const others = (await this.#read(key)).filter(({ uuid }) => uuid !== draft.uuid);
      const drafts = [...others, ...by];
      if (drafts.length === 0) await this.#safeDelete(key);
      else await platform.secureStore.write(key, JSON.stringify(drafts.map(IntakeDraft.toJson)));
    });
  }

  async #read(key: string): Promise<IntakeDraft[]> {
    return draftsIn(key, (await platform.secureStore.read(key)) ?? '');
  }

  /** Removes what is too old or can't be read, whoever it belongs to. */
  #sweepExpired(): Promise<void> {
    return this.#removeAll((key, stored) => draftsIn(key, stored).length === 0);
  }

  async #removeAll(matching: (key: string, stored: string) => boolean): Promise<void> {
    const entries = await attempt(() => platform.secureStore.readAll(), '[IntakeDraftStore] listelenemedi: ');
    for (const [key, stored] of Object.entries(entries ?? {})) {
      if (key.startsWith(PREFIX) && matching(key, stored)) await this.#safeDelete(key);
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
    ref.onDispose(auth.onSessionEnd((leaving) => store.clearAll(leaving)));
    return store;
  },
  { name: 'intakeDraftStore' },
);
