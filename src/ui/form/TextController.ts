import { StateController } from '~/core/container/StateController';
import { touch } from '~/core/router/Entries';

/** The text of a field, for the screen that reads or changes it. */
export class TextController extends StateController<string> {
  readonly initial: string;
  /** What nobody has typed: the text at first, or what the app has put there since, such as a usual price. */
  given: string;
  /** As `Memory` has them. */
  before?: string;
  since?: string;
  handed?: string;
  /** @internal */
  field: HTMLElement | null = null;

  constructor(initial = '') {
    super(initial);
    this.initial = initial;
    this.given = initial;
  }

  get text(): string {
    return this.state;
  }

  set text(text: string) {
    this.given = text;
    this.state = text;
  }

  /** For what somebody has put there, by typing or by a tap: it counts as not saved yet. */
  enter(text: string): void {
    touch({ memory: this, read: () => this.text });
    this.state = text;
  }

  /** Lets somebody type on, at the end of what the text has been changed to. */
  focus(): void {
    this.field?.focus();
  }
}
