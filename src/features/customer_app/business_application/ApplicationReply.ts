import { type Container, StateController } from '~/core/container';
import { customerErrorText } from '~/core/network/CustomerApiException';
import { MessageError } from '~/core/utils/errors';
import type { JsonObject } from '~/core/utils/json';
import { BusinessApplicationState } from '~/domain/entities/BusinessApplicationState';
import { addressOf, fileAt, readForm, writtenForm } from '~/features/kept/writtenForm';
import { TextController } from '~/ui/form/TextController';
import { asApplicant } from './asApplicant';
import { businessApplicationProvider } from './businessApplicationProvider';
import { isThere, tellFirstCounts } from './tellFirstCounts';

interface ApplicationReplyState {
  readonly busy: boolean;
  /** Goes along with the text. */
  readonly file?: string;
  readonly error?: string;
}

/** The applicant's answer to one question of the review team. It lives above the page's views, as the draft does. */
export class ApplicationReply extends StateController<ApplicationReplyState> {
  readonly text = new TextController();
  readonly #container: Container;
  readonly #question: string | undefined;
  /** Sent, and perhaps read by the review team. */
  #unanswered: string | undefined;

  constructor(container: Container, question?: string) {
    super({ busy: false });
    this.#container = container;
    this.#question = question;
    this.text.listen(() => this.#change({ error: undefined }));
  }

  attach(file: string | undefined): void {
    this.#change({ file, error: undefined });
  }

  async write(): Promise<JsonObject> {
    return { ...writtenForm({}, {}, { text: this.text }), file: await fileAt(this.state.file) };
  }

  async restore(written: JsonObject): Promise<void> {
    readForm(written, {}, { text: this.text });
    this.attach(await addressOf(written.file));
  }

  /** Once the server has it, the page asks how the application stands. */
  async send(): Promise<void> {
    const { busy, file } = this.state;
    const message = this.text.text.trim();
    if (busy) return;
    if (!message && !file) {
      this.#change({ error: 'Bir açıklama yaz ya da dosya ekle.' });
      return;
    }
    this.#change({ busy: true, error: undefined });
    try {
      await this.#deliver(message, file);
      this.#container.invalidate(businessApplicationProvider);
    } catch (error) {
      this.#change({ error: error instanceof MessageError ? error.message : customerErrorText(error) });
      if (isThere(error)) this.#container.invalidate(businessApplicationProvider);
    } finally {
      this.#change({ busy: false });
    }
  }

  /** An earlier answer may have been read: the review team would take another one for that to its next question. */
  async #deliver(message: string, filePath: string | undefined): Promise<void> {
    const answer = `${message}|${filePath}`;
    const isOther = this.#unanswered !== undefined && this.#unanswered !== answer;
    if (isOther && !(await this.#isAsked())) {
      tellFirstCounts(this.#container, 'Cevabın');
      return;
    }
    this.#unanswered = answer;
    const question = this.#question;
    const answered = await asApplicant(this.#container, (server, token) =>
      server.reply(token, { question, message, filePath }),
    );
    this.#container.answer(businessApplicationProvider, answered);
  }

  async #isAsked(): Promise<boolean> {
    const application = await asApplicant(this.#container, (server, token) => server.status(token));
    return application !== undefined && BusinessApplicationState.asks(application, this.#question);
  }

  #change(changes: Partial<ApplicationReplyState>): void {
    this.state = { ...this.state, ...changes };
  }
}
