import { type Ref, StateController } from '~/core/container';
import { bumpDataVersionRef, dataVersionProvider } from '~/core/data/dataVersion';
import { DioClient } from '~/data/api/DioClient';
import { legalRepositoryProvider } from '~/data/providers/legalRepositoryProvider';
import type { PendingLegalDocument } from '~/domain/entities/PendingLegalDocument';
import { AuthState } from '~/features/auth/AuthState';
import { authControllerProvider } from '~/features/auth/authControllerProvider';
import { LegalGateState } from './LegalGateState';

/** Knows whether the signed-in member has legal texts to accept, and asks again whenever that may have changed. */
export class LegalGateController extends StateController<LegalGateState> {
  readonly #ref: Ref;
  /** Counts what was begun: only the latest may still set the state when its answer comes. */
  #generation = 0;
  /** Asked while the server still looks up who comes in, so that both answers come together. */
  #early: Promise<readonly PendingLegalDocument[]> | undefined;

  constructor(ref: Ref) {
    super(LegalGateState.idle);
    this.#ref = ref;
    ref.listen(authControllerProvider, () => this.#begin(), { select: AuthState.memberOf, immediately: true });
    ref.listen(dataVersionProvider, () => this.refresh());
    DioClient.instance.onLegalRequired = () => this.required();
    DioClient.instance.onEntering = async () => {
      // Who is in already is only read anew.
      if (this.#member !== undefined) return;
      this.#early = this.#repository.fetchPending();
      await this.#early.catch(() => {});
    };
  }

  get #member(): string | undefined {
    return this.mounted ? AuthState.memberOf(this.#ref.read(authControllerProvider)) : undefined;
  }

  #begin(): void {
    this.#generation++;
    this.state = LegalGateState.idle;
    void this.check();
  }

  async check(): Promise<void> {
    if (this.#member === undefined) return;
    this.state = LegalGateState.checking;
    await this.#fetch(LegalGateState.error);
  }

  /** After a write. While the gate is clear it asks unseen, so that nobody is interrupted for nothing. */
  async refresh(): Promise<void> {
    if (this.#member === undefined) return;
    if (this.state.status === 'clear') await this.#fetch(LegalGateState.clear);
    else await this.check();
  }

  /** The server refused a request until texts are accepted. */
  required(): void {
    const { state } = this;
    // Several requests are refused at once: who has begun to read and tick is left to it.
    if (state.status === 'pending') void this.#fetch(state);
    else if (state.status !== 'checking') this.check();
  }

  /** Takes over what still waits afterwards. A failure is the caller's to show. */
  async accept(keys: readonly string[]): Promise<void> {
    const member = this.#member;
    const pending = await this.#repository.accept(keys);
    if (member === undefined || member !== this.#member) return;
    this.#generation++;
    this.state = LegalGateState.from(pending);
    // What the server refused until now loads anew.
    if (pending.length === 0) bumpDataVersionRef(this.#ref);
  }

  async #fetch(onFailure: LegalGateState): Promise<void> {
    const generation = ++this.#generation;
    const answer = this.#early ?? this.#repository.fetchPending();
    this.#early = undefined;
    const next = await answer.then(LegalGateState.from, () => onFailure);
    if (generation === this.#generation) this.state = next;
  }

  get #repository() {
    return this.#ref.read(legalRepositoryProvider);
  }
}
