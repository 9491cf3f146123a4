import { provider } from '~/core/container';
import type { AppContext } from '~/core/router';
import { attempt } from '~/core/utils/attempt';
import { inTurn } from '~/core/utils/inTurn';
import { type JsonObject, onlyObject, onlyText, text } from '~/core/utils/json';
import { platform } from '~/platform';
import { openChoosers } from '~/platform/chooseFiles';
import { namesIn, removeAll } from './KeptWork';
import { pageOwner } from './pageOwner';
import { startAddressProvider } from './startAddressProvider';

export interface WritableForm {
  /** False until it holds what is stored: that would be written over what was typed. */
  readonly isReady?: boolean;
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

/** Says which form it is, on which page, and whose. */
function labelOf({ name, context: { container, place } }: OpenForm): string {
  const { path = '', location } = (place?.kind === 'page' && place.state) || {};
  return JSON.stringify([name, location, pageOwner(container, path)]);
}

/** What lies on the phone, if the app was ended on the page with this address. */
async function readForms(address: string): Promise<JsonObject> {
  const files = new Map<string, Blob>();
  for (const name of await namesIn(FOLDER)) {
    const file = await platform.keptFiles.read(name);
    if (file) files.set(name.slice(FOLDER.length), file);
  }
  const revive = (_: string, value: unknown) => {
    const name = onlyText(onlyObject(value)?.[FILE]);
    if (name === undefined) return value;
    const file = files.get(name);
    return file && new File([file], text(onlyObject(value)?.name), { type: file.type });
  };
  const record = onlyObject(JSON.parse((await files.get(RECORD)?.text()) ?? '{}', revive));
  return (record?.address === address && onlyObject(record.forms)) || {};
}

/**
 * A phone with little room ends the app while the camera or the gallery lies in front of it, and starts it anew on the
 * page that was open. So all forms are on the phone for that long. Only such a start finds them again.
 */
export class KeptForms {
  readonly #open = new Set<OpenForm>();
  readonly #inTurn = inTurn();
  readonly #found: Promise<JsonObject>;

  /** The app has begun at this address. What an earlier run has left is read now or never. */
  constructor(address: string) {
    this.#found = this.#inTurn(async () => {
      const forms = await attempt(() => readForms(address), '[Forms] yarım kalan form okunamadı: ');
      await removeAll(FOLDER).catch(() => {});
      return forms ?? {};
    });
  }

  /** The form is there, until the returned function is called. */
  join(form: OpenForm): () => void {
    this.#open.add(form);
    void this.#restore(form);
    return () => this.#open.delete(form);
  }

  async keep(): Promise<void> {
    const [first] = this.#open;
    if (!first) return;
    const address = first.context.router.current?.location;
    const written = [...this.#open].map(async (form) => [labelOf(form), await form.write()]);
    const forms = Object.fromEntries(await Promise.all(written));
    const files: File[] = [];
    const record = JSON.stringify({ address, forms }, (_, value) =>
      value instanceof File ? { [FILE]: `${files.push(value)}`, name: value.name } : value,
    );
    const contents = [[RECORD, new Blob([record])] as const, ...files.map((file, i) => [`${i + 1}`, file] as const)];
    await this.#inTurn(async () => {
      for (const [name, content] of contents) {
        if (openChoosers.state > 0) await platform.keptFiles.write(FOLDER + name, content);
      }
    });
  }

  forget(): Promise<void> {
    return this.#inTurn(() => removeAll(FOLDER));
  }

  async #restore(form: OpenForm): Promise<void> {
    const forms = await this.#found;
    const label = labelOf(form);
    const written = onlyObject(forms[label]);
    if (!written || !this.#open.has(form)) return;
    delete forms[label];
    await form.restore(written);
  }
}

export const keptFormsProvider = provider(
  (ref) => {
    const forms = new KeptForms(ref.read(startAddressProvider));
    const follow = (open: number, before: number) => {
      if (open > before) void attempt(() => forms.keep(), '[Forms] form saklanamadı: ');
      else if (open === 0) void attempt(() => forms.forget(), '[Forms] saklanan form silinemedi: ');
    };
    ref.onDispose(openChoosers.listen(follow));
    return forms;
  },
  { name: 'keptForms' },
);
