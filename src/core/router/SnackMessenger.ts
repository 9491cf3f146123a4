import type { ReactNode } from 'react';
import { provider, StateController } from '../container';

export interface Snack {
  readonly content: ReactNode;
  /** None: it stays until somebody closes it. */
  readonly durationMs?: number;
  readonly action?: { readonly label: string; readonly onPressed: () => void };
  readonly dataKey?: string;
}

/** After so long a message has been read. */
const READ_MS = 1_000;

/** The one snack bar of the app. It belongs to no page, so it outlives the one that asked for it. */
export class SnackMessenger extends StateController<Snack | undefined> {
  #timer: ReturnType<typeof setTimeout> | undefined;
  #shownAt = 0;

  constructor() {
    super(undefined);
  }

  show(snack: Snack): void {
    clearTimeout(this.#timer);
    this.state = snack;
    this.#shownAt = Date.now();
    if (snack.durationMs !== undefined) this.#timer = setTimeout(() => this.hide(), snack.durationMs);
  }

  /** A sheet or a dialog opens: what has been read doesn't cover its buttons. What offers a step stays. */
  makeWay(): void {
    if (!this.state?.action && Date.now() - this.#shownAt >= READ_MS) this.hide();
  }

  hide(): void {
    clearTimeout(this.#timer);
    this.state = undefined;
  }

  override dispose(): void {
    clearTimeout(this.#timer);
    super.dispose();
  }
}

/** For what the app has to say when no page is left to say it. */
export const snackMessengerProvider = provider(() => new SnackMessenger(), { name: 'snackMessenger' });
