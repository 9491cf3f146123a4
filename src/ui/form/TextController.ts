import { StateController } from '~/core/container/StateController';

/** The text of a field, for the screen that reads or changes it. */
export class TextController extends StateController<string> {
  readonly initial: string;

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
}
