import { leadTo } from '../reveal';

/** What a form knows of each control in it. */
interface FormField {
  /** The control, or a box around it. */
  readonly element: () => HTMLElement | null;
  /** Shows the error, if there is one, and returns whether all is well. */
  readonly validate: () => boolean;
  readonly reset: () => void;
}

export class FormController {
  /** Whether nobody minds typing it again, as when signing in. */
  isPassing = false;
  readonly #fields = new Set<FormField>();
  #form: HTMLFormElement | null = null;

  /** @internal */
  readonly attach = (form: HTMLFormElement | null): void => {
    this.#form = form;
  };

  /** @internal */
  add(field: FormField): () => void {
    this.#fields.add(field);
    return () => {
      this.#fields.delete(field);
    };
  }

  /**
   * Runs every field's validator from top to bottom, shows the errors and leads to the first of them. False also when
   * there is no form on the screen.
   */
  validate(): boolean {
    if (!this.#form) return false;
    const invalid = [...this.#fields].sort(byPosition).filter((field) => !field.validate());
    if (invalid[0]) leadTo(invalid[0].element());
    return invalid.length === 0;
  }

  reset(): void {
    for (const field of this.#fields) field.reset();
  }
}

function byPosition(a: FormField, b: FormField): number {
  const [first, second] = [a.element(), b.element()];
  if (!first || !second) return 0;
  return first.compareDocumentPosition(second) & Node.DOCUMENT_POSITION_FOLLOWING ? -1 : 1;
}
