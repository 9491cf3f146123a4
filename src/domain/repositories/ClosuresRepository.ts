import type { ClosureItem } from '~/domain/entities/ClosureItem';
import type { DashboardDigest } from '~/domain/entities/DashboardDigest';
import type { ClosureReason } from '~/domain/enums/ClosureReason';
import type { CreateOptions } from './CreateOptions';

export interface NewClosure {
  readonly startsOn: Temporal.PlainDate;
  readonly endsOn: Temporal.PlainDate;
  readonly publicReason: ClosureReason;
  /** For the workshop's own eyes. */
  readonly reason?: string;
}

/** The days on which the whole workshop is closed. */
export interface ClosuresRepository {
  list(): Promise<ClosureItem[]>;
  /** None when the server says nothing of the closure that it has made. */
  add(closure: NewClosure, options?: CreateOptions): Promise<ClosureItem | undefined>;
  /** Gives the server's words about it. One that is gone already is as good as removed. */
  remove(id: number): Promise<string>;
  /** What today asks for, and whether it is closed: for the dashboard. */
  digest(): Promise<DashboardDigest>;
}
