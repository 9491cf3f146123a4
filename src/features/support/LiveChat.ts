import { StateController } from '~/core/container';
import type { CreateOnce } from '~/core/data/CreateOnce';
import type { AppContext } from '~/core/router';
import { AppClock } from '~/core/utils/AppClock';
import { errorText } from '~/core/utils/errorText';
import { liveChatRepositoryProvider } from '~/data/providers/liveChatRepositoryProvider';
import type { LiveChatMessage } from '~/domain/entities/LiveChatMessage';
import { LiveChatNotFound } from '~/domain/entities/LiveChatNotFound';
import type { LiveChatSnapshot } from '~/domain/entities/LiveChatSnapshot';
import { LiveChatState } from '~/domain/entities/LiveChatState';
import type { LiveChatRepository, NewLiveChat, StartedLiveChat } from '~/domain/repositories/LiveChatRepository';
import { currentUserProvider } from '~/features/auth/authControllerProvider';
import { platform } from '~/platform';
import { emptyLater } from '~/ui/form/emptyLater';
import { TextController } from '~/ui/form/TextController';
import { Saver } from '~/ui/saving/Saver';
import { liveChatTokenProvider } from './liveChatTokenProvider';
import { mergeMessages } from './mergeMessages';
import { newLiveChat } from './newLiveChat';

const POLL_MS = 4_000;
const GONE = 'Önceki sohbet bulunamadı. Yeni bir sohbet başlatabilirsiniz.';

export interface LiveChatView {
  /** "problem", "question" or "idea". */
  readonly topic?: string;
  /** Whether somebody of the support team is there; none until that is known. */
  readonly online?: boolean;
  /** None before the first answer about the chat that goes on. */
  readonly chat?: LiveChatState;
  readonly messages: readonly LiveChatMessage[];
  /** Why the form to begin with is there again. */
  readonly notice?: string;
  readonly formError?: string;
  readonly chatError?: string;
  /** A new chat or a message is on its way. */
  readonly busy: boolean;
}

export const LiveChatView = {
  isClosed: ({ chat }: LiveChatView): boolean => chat !== undefined && !LiveChatState.isOpen(chat),
};

/**
 * The page on which a member talks with the support team. The chat itself lives as long as its token: it goes on when
 * the page is opened again.
 */
export class LiveChat extends StateController<LiveChatView> {
  readonly name: TextController;
  readonly message = new TextController();
  readonly email = new TextController();
  readonly draft = new TextController();

  readonly #context: AppContext;
  readonly #save: Saver['save'];
  readonly #chats: LiveChatRepository;
  readonly #beginning: CreateOnce<NewLiveChat, StartedLiveChat>;
  readonly #openedAt = AppClock.now();
  readonly #stops: readonly (() => void)[];
  #foreground = true;
  #timer: ReturnType<typeof setTimeout> | undefined;
  /** Counts them: only the latest one tells how the chat stands. */
  #polls = 0;
  /** The last message up to which none is missing here. One of the member's own may have overtaken others. */
  #toldUpTo = 0;
  /** The member's message on its way. It may arrive although the reply is lost. */
  #unheard: { readonly body: string; readonly emptyDraft: () => void } | undefined;

  constructor(context: AppContext) {
    super({ messages: [], busy: false });
    const { container } = context;
    this.#context = context;
    this.#save = new Saver(context).save;
    this.#chats = container.read(liveChatRepositoryProvider);
    this.#beginning = newLiveChat(this.#chats);
    this.name = new TextController(container.read(currentUserProvider)?.fullName);
    this.#stops = [
      platform.lifecycle.onHidden(() => this.#rest()),
      platform.lifecycle.onResumed(() => this.#resume()),
      container.listen(liveChatTokenProvider, (token) => token === undefined && this.#forget()),
    ];
  }

  choose(topic: string | undefined): void {
    this.#show({ topic });
  }

  /** Begins a chat with what stands in the form, which has been checked. */
  async start(): Promise<void> {
    const { topic, busy } = this.state;
    if (busy || !topic) return;
    // The member's: with the next one, there is another.
    const held = this.#context.container.read(liveChatTokenProvider.controller);
    const emptyMessage = emptyLater(this.message);
    const form = {
      name: this.name.text.trim(),
      topic,
      message: this.message.text.trim(),
      email: this.email.text,
      formMs: AppClock.now().epochMilliseconds - this.#openedAt.epochMilliseconds,
    };
    await this.#write('formError', async () => {
      const { token, snapshot } = await this.#beginning.save(form);
      // Also when the page has closed meanwhile: the support team answers.
      held.state = token;
      // Nor is it sent again by who had to sign in anew meanwhile.
      emptyMessage();
      if (!this.#holds(token)) return;
      this.#show({ notice: undefined });
      this.#take(snapshot);
    });
  }

  async send(): Promise<void> {
    const token = this.#token;
    const text = this.draft.text.trim();
    if (token === undefined || !text || this.state.busy) return;
    const emptyDraft = emptyLater(this.draft);
    await this.#write('chatError', async () => {
      try {
        if (await this.#hasArrived(token, text)) return;
        this.#unheard = { body: text, emptyDraft };
        const sent = await this.#chats.send(token, text);
        this.#unheard = undefined;
        emptyDraft();
        if (this.#holds(token)) this.#show({ messages: mergeMessages(this.state.messages, [sent]) });
      } catch (error) {
        if (!(error instanceof LiveChatNotFound)) throw error;
        if (this.#holds(token)) this.reset(GONE);
      }
    });
  }

  /** Ends the chat for good; its messages can still be read. */
  async end(): Promise<void> {
    const token = this.#token;
    if (token === undefined) return;
    try {
      await this.#chats.close(token);
      await this.poll();
    } catch (error) {
      if (!this.#holds(token)) return;
      if (error instanceof LiveChatNotFound) this.reset();
      else this.#show({ chatError: errorText(error) });
    }
  }

  /** Leads back to the form, with whatever else stood in it. What was typed for the chat begins the next one. */
  reset(notice?: string): void {
    const typed = this.draft.text.trim();
    if (typed) this.message.enter(`${this.message.text.trim()}\n${typed}`.trim());
    this.draft.text = '';
    this.#context.container.read(liveChatTokenProvider.controller).state = undefined;
    this.#show({ notice });
  }

  override dispose(): void {
    super.dispose();
    clearTimeout(this.#timer);
    for (const stop of this.#stops) stop();
  }

  get #token(): string | undefined {
    return this.#context.container.read(liveChatTokenProvider);
  }

  /** Whether the page still shows the chat that something was asked about. */
  #holds(token: string): boolean {
    return this.mounted && this.#token === token;
  }

  #show(changes: Partial<LiveChatView>): void {
    this.state = { ...this.state, ...changes };
  }

  /** Whoever has left the page before it fails is told, and finds it again with what was written. */
  async #write(place: 'formError' | 'chatError', write: () => Promise<void>): Promise<void> {
    this.#show({ busy: true, formError: undefined, chatError: undefined });
    const onFailed = (words: string) => this.#show({ [place]: words });
    await this.#save(write, { changesData: false, failed: errorText, onFailed });
    this.#show({ busy: false });
  }

  async #askWhetherOnline(): Promise<void> {
    try {
      const online = await this.#chats.online();
      if (!this.state.chat) this.#show({ online });
    } catch {
      if (this.mounted) this.#schedule();
    }
  }

  /** Asks for news, and goes on asking for as long as the page is open; before a chat, until somebody has answered. */
  async poll(): Promise<void> {
    const token = this.#token;
    if (!this.#context.mounted) return;
    if (token === undefined) return this.#askWhetherOnline();
    const poll = ++this.#polls;
    const counts = () => poll === this.#polls && this.#holds(token);
    try {
      const snapshot = await this.#chats.poll(token, this.#toldUpTo);
      if (counts()) this.#take(snapshot);
    } catch (error) {
      if (!counts()) return;
      if (error instanceof LiveChatNotFound) this.reset(GONE);
      else this.#schedule();
    }
  }

  /** Whether an earlier attempt to send it has brought it into the chat, although nobody has heard of it. */
  async #hasArrived(token: string, text: string): Promise<boolean> {
    const unheard = this.#unheard;
    if (!unheard) return false;
    this.#polls++;
    const snapshot = await this.#chats.poll(token, this.#toldUpTo);
    if (this.#holds(token)) this.#take(snapshot);
    return this.#unheard !== unheard && unheard.body === text;
  }

  #take({ chat, online, messages }: LiveChatSnapshot): void {
    this.#hear(messages);
    this.#toldUpTo = Math.max(this.#toldUpTo, ...messages.map(({ id }) => id));
    this.#show({ chat, online, messages: mergeMessages(this.state.messages, messages) });
    this.#schedule();
  }

  /** Who sees a message in the chat must not find it in the draft as well, to be sent once more. */
  #hear(messages: readonly LiveChatMessage[]): void {
    const unheard = this.#unheard;
    const held = new Set(this.state.messages.map(({ id }) => id));
    const hasArrived = messages.some(
      ({ id, sender, body }) => sender === 'visitor' && body === unheard?.body && !held.has(id),
    );
    if (!hasArrived) return;
    this.#unheard = undefined;
    unheard?.emptyDraft();
    this.#show({ chatError: undefined });
  }

  #schedule(): void {
    clearTimeout(this.#timer);
    if (!this.#foreground || LiveChatView.isClosed(this.state)) return;
    this.#timer = setTimeout(() => void this.poll(), POLL_MS);
  }

  #rest(): void {
    this.#foreground = false;
    clearTimeout(this.#timer);
  }

  #resume(): void {
    this.#foreground = true;
    void this.poll();
  }

  /** The chat is over, or its member has left. */
  #forget(): void {
    clearTimeout(this.#timer);
    this.#polls++;
    this.#toldUpTo = 0;
    this.#unheard = undefined;
    this.#show({ chat: undefined, messages: [], chatError: undefined });
  }
}
