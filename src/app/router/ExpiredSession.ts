import type { Container } from '~/core/container';
import type { Interruption } from '~/core/router/AppRouter';
import { AuthState } from '~/features/auth/AuthState';
import { currentBusinessProvider, currentUserProvider } from '~/features/auth/authControllerProvider';

/**
 * What a member was doing when the session ran out: the open pages stay under the sign-in page, with all that was typed
 * and loaded, and the same member goes on there after signing in again.
 */
export class ExpiredSession {
  readonly #container: Container;
  #kept: { member: string; release: (options: { forget: boolean }) => void } | undefined;

  constructor(container: Container) {
    this.#container = container;
  }

  /** Must hear of a change before anything that depends on the session does. */
  changed(next: AuthState, previous: AuthState | undefined): void {
    const { expired: member } = next;
    if (!member || member === previous?.expired) return;
    this.#kept = { member, release: this.#container.freeze([currentUserProvider, currentBusinessProvider]) };
  }

  /** Lays the sign-in page over the open ones, if they are worth keeping. */
  interrupt(session: () => AuthState): Interruption | undefined {
    if (!this.#kept) return undefined;
    const { member } = this.#kept;
    return {
      resumes: () => AuthState.memberOf(session()) === member,
      onResume: () => this.#release({ forget: false }),
      onEnd: () => this.#release({ forget: true }),
    };
  }

  /** Lets go when no open page waits for the member. */
  settle(isAwaited: () => boolean): void {
    if (this.#kept && !isAwaited()) this.#release({ forget: false });
  }

  #release({ forget }: { forget: boolean }): void {
    this.#kept?.release({ forget });
    this.#kept = undefined;
  }
}
