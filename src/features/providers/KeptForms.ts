import { type Container, provider } from '~/core/container';
import type { AppContext, AppRouter, RouteState } from '~/core/router';
import type { Page } from '~/core/router/AppRouter';
import { attempt } from '~/core/utils/attempt';
import { inTurn } from '~/core/utils/inTurn';
import { type JsonObject, onlyObject, onlyText, text } from '~/core/utils/json';
import { parseMoment } from '~/core/utils/parseMoment';
import { customerIdProvider } from '~/features/customer_app/session/customerSessionProvider';
import { platform } from '~/platform';
import { openChoosers } from '~/platform/chooseFiles';
import { namesIn, removeAll } from './KeptWork';
import { pageOwner } from './pageOwner';
import { startAddressProvider } from './startAddressProvider';

export interface WritableForm {
  /** All that it holds, as JSON that may have files in it. */
  readonly write: () => JsonObject | Promise<JsonObject>;
  /** Has it hold that once more. */
  readonly restore: (written: JsonObject) => void | Promise<void>;
}

interface OpenForm extends WritableForm {
  readonly context: AppContext;
  /** Tells it from others on its page. */
  readonly name: string;
}

const FOLDER = 'open-forms/';
const RECORD = 'record';
/** Stands in the record for a file that lies beside it. */
const FILE = 'kept-file';
/** The same for a time or a day. */
const MOMENT = 'kept-moment';

/** Says which form it is, on which page, and whose. */
function labelOf(
  name: string,
  container: Container,
  { path, location }: Pick<RouteState, 'path' | 'location'>,
): string {
  return JSON.stringify([name, location, pageOwner(container, path)]);
}

const NOWHERE = { path: '', location: '' };

const labelOfForm = ({ name, context: { container, place } }: OpenForm) =>
  labelOf(name, container, place?.kind === 'page' ? place.state : NOWHERE);

/** What lies on the phone, if the app was ended on the page with this address. */
async function readForms(address: string): Promise<JsonObject> {
  const files = new Map<string, Blob>();
  for (const name of await namesIn(FOLDER)) {
    const file = await platform.keptFiles.read(name);
    if (file) files.set(name.slice(FOLDER.length), file);
  }
  const revive = (_: string, value: unknown) => {
    const moment = parseMoment(text(onlyObject(value)?.[MOMENT]));
    if (moment) return moment;
    const name = onlyText(onlyObject(value)?.[FILE]);
    if (name === undefined) return value;
    const file = files.get(name);
    return file && new File([file], text(onlyObject(value)?.name), { type: file.type });
  };
  const record = onlyObject(JSON.parse((await files.get(RECORD)?.text()) ?? '{}', revive));
  return (record?.address === address && onlyObject(record.forms)) || {};
}

/**
 * A phone with little room ends the app while something else is in front of it, and starts it anew on the page that was
 * open. So all that was entered is on the phone for that long. Only such a start finds it again.
 */
export class KeptForms {
  /** Something else is in front of the app, and the phone may end it. */
  isAway = false;
  readonly #container: Container;
  readonly #open = new Set<OpenForm>();
  readonly #inTurn = inTurn();
  /** What an earlier run has left, until the page that it belongs to is opened. */
  readonly #found: Promise<JsonObject>;
  #pages: () => readonly Page[] = () => [];

  /** The app has begun at this address. What an earlier run has left is read now or never. */
  constructor(container: Container, address: string) {
    this.#container = container;
    this.#found = this.#inTurn(async () => {
      const forms = await attempt(() => readForms(address), '[Forms] yarım kalan form okunamadı: ');
      await removeAll(FOLDER).catch(() => {});
      return forms ?? {};
    });
  }

  /** Keeps what is entered on any of its pages. Returns how to stop. */
  follow({ stack, left }: AppRouter): () => void {
    this.#pages = () => [...left.state, ...stack.state].filter((item) => item.kind === 'page');
    const putBack = async () => {
      const forms = await this.#found;
      for (const page of this.#pages()) {
        const written = take(forms, this.#labelOfPage(page));
        if (written) page.entries.restore(written);
      }
      for (const form of this.#open) void this.#restore(form);
    };
    void putBack();
    // A vehicle owner's pages open before it is known whose they are.
    const stopAwaiting = this.#container.listen(customerIdProvider, () => void putBack());
    const stopFollowing = stack.listen(() => void putBack());
    return () => {
      stopAwaiting();
      stopFollowing();
    };
  }

  /** The form is there, until the returned function is called. */
  join(form: OpenForm): () => void {
    this.#open.add(form);
    void this.#restore(form);
    return () => this.#open.delete(form);
  }

  /** Writes down what is entered while the app is away, and forgets it once that is back. */
  settle(): Promise<void> {
    return this.isAway ? this.#keep() : this.#inTurn(() => removeAll(FOLDER));
  }

  async #keep(): Promise<void> {
    const pages = this.#pages().map((page) => [this.#labelOfPage(page), page.entries.write()] as const);
    const written = [...this.#open].map(async (form) => [labelOfForm(form), await form.write()] as const);
    const entered = [...pages, ...(await Promise.all(written))].filter(([, form]) => Object.keys(form).length > 0);
    const forms = { ...(await this.#found), ...Object.fromEntries(entered) };
    if (Object.keys(forms).length === 0) return;
    const files: File[] = [];
    const address = this.#pages().at(-1)?.state.location;
    const record = JSON.stringify({ address, forms }, function (this: JsonObject, key, value) {
      // By now, it is a text.
      const given = this[key];
      if (given instanceof Temporal.PlainDate || given instanceof Temporal.Instant) return { [MOMENT]: value };
      return value instanceof File ? { [FILE]: `${files.push(value)}`, name: value.name } : value;
    });
    const contents = [[RECORD, new Blob([record])] as const, ...files.map((file, i) => [`${i + 1}`, file] as const)];
    await this.#inTurn(async () => {
      for (const [name, content] of contents) if (this.isAway) await platform.keptFiles.write(FOLDER + name, content);
    });
  }

  #labelOfPage({ name = '', state }: Page): string {
    return labelOf(name, this.#container, state);
  }

  async #restore(form: OpenForm): Promise<void> {
    const forms = await this.#found;
    if (!this.#open.has(form)) return;
    const written = take(forms, labelOfForm(form));
    if (written) await form.restore(written);
  }
}

function take(forms: JsonObject, label: string): JsonObject | undefined {
  const written = onlyObject(forms[label]);
  delete forms[label];
  return written;
}

export const keptFormsProvider = provider(
  (ref) => {
    const forms = new KeptForms(ref.container, ref.read(startAddressProvider));
    let isHidden = false;
    const follow = (isHiddenNow = isHidden) => {
      isHidden = isHiddenNow;
      forms.isAway = isHidden || openChoosers.state > 0;
      void attempt(() => forms.settle(), '[Forms] yarım kalan form saklanamadı: ');
    };
    ref.onDispose(openChoosers.listen(() => follow()));
    ref.onDispose(platform.lifecycle.onHidden(() => follow(true)));
    ref.onDispose(platform.lifecycle.onResumed(() => follow(false)));
    return forms;
  },
  { name: 'keptForms' },
);
