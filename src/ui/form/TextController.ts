import { StateController } from '~/core/container/StateController';

/** The text of a field, for the screen that reads or changes it. */
export class TextController extends StateController<string> {
  readonly initial: string;
  /** @internal */
  field: HTMLElement | null = null;

  constructor(initial = '') {
    super(initial);
    this.initial = initial;
  }

  get text(): string {
    return this.state;
  }

  set text(text: string) {
    this.state = text;
  }

  /** Lets somebody type on, at the end of what the text has been changed to. */
  focus(): void {
    this.field?.focus();
  }
}
