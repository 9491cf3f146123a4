import { type JsonObject, listOf, onlyFile, onlyObject, onlyText } from '~/core/utils/json';
import { platform } from '~/platform';
import { readLocalFile } from '~/platform/localFile';
import type { TextController } from '~/ui/form/TextController';

type Texts = Readonly<Record<string, TextController>>;

/** How each of a form's choices is read. What has no reader is not written down. */
type Readers = Readonly<Record<string, (value: unknown) => unknown>>;

const isUntouched = (field: TextController | undefined) => field?.text === field?.initial;

/** What is chosen and typed in a form, to be written down. */
export const writtenForm = (choices: object, readers: Readers, texts: Texts = {}): JsonObject => ({
  choices: Object.fromEntries(Object.entries(choices).filter(([name]) => name in readers)),
  texts: Object.fromEntries(Object.entries(texts).map(([name, { text }]) => [name, text])),
  untouched: Object.keys(texts).filter((name) => isUntouched(texts[name])),
});

/**
 * Types it again, and gives what was chosen. Where nobody has typed, a colleague's newer text stays, and so does what
 * somebody has typed since.
 */
export function readForm<R extends Readers>(
  written: JsonObject,
  readers: R,
  texts: Texts = {},
): { [Name in keyof R]: ReturnType<R[Name]> } {
  const typed = onlyObject(written.texts) ?? {};
  const untouched = listOf(written.untouched, onlyText);
  for (const [name, field] of Object.entries(texts)) {
    if (field.before !== undefined) continue;
    if (!untouched.includes(name) || !isUntouched(field)) field.text = onlyText(typed[name]) ?? field.text;
  }
  const chosen = onlyObject(written.choices) ?? {};
  const choices = Object.entries(readers).map(([name, read]) => [name, read(chosen[name])]);
  return Object.fromEntries(choices);
}

/** What lies at an address, which ends with the app. Asked for with every letter that is typed beside it. */
export async function fileAt(address: string | undefined): Promise<File | undefined> {
  if (address === undefined) return undefined;
  const content = platform.temporaryFiles.read(address);
  if (!content) return readLocalFile(address).catch(() => undefined);
  return new File([content], address.slice(address.lastIndexOf('/') + 1), { type: content.type });
}

/** Of such a file in the next run of the app. */
export async function addressOf(written: unknown): Promise<string | undefined> {
  const file = onlyFile(written);
  return file && platform.temporaryFiles.write(file);
}
