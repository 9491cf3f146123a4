import { StateController } from '~/core/container';
import { JobRecord } from '~/domain/entities/JobRecord';
import type { Answers } from './visibleFields';

interface State {
  readonly values: Answers;
  /** The codes of what the customer may see. */
  readonly shared: ReadonlySet<string>;
}

/** What stands in a form that is open: at first the record's answers, or `initialValues` in a new one. */
export class JobFormAnswers extends StateController<State> {
  constructor(record: JobRecord | undefined, initialValues: Answers) {
    super(
      record
        ? { values: JobRecord.values(record), shared: JobRecord.shared(record) }
        : { values: initialValues, shared: new Set() },
    );
  }

  readonly change = (code: string, answer: unknown): void => {
    this.state = { ...this.state, values: { ...this.state.values, [code]: answer } };
  };

  readonly toggleShare = (code: string): void => {
    const shared = new Set(this.state.shared);
    if (!shared.delete(code)) shared.add(code);
    this.state = { ...this.state, shared };
  };
}
