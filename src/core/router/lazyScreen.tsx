import { type ComponentType, type ReactNode, startTransition, useEffect, useState } from 'react';
import { quiet } from '../utils/quiet';

/**
 * The code of a screen is not on the phone, and could not be had. The browser won't ask for it again before the app
 * loads anew, which `CodeMissing` offers.
 */
export class CodeMissingError extends Error {
  override name = 'CodeMissingError';
}

const codes: { load(): Promise<void> }[] = [];

/**
 * Loads every screen, one after another, while nobody needs the phone: they open at once then, and also when the
 * connection is gone. A browser never asks again for code that it once failed to get, so the first failure ends it.
 */
export async function preloadScreens(): Promise<void> {
  for (const code of codes) {
    await quiet();
    try {
      await code.load();
    } catch {
      return;
    }
  }
}

/** The code of one screen, loaded once. */
class ScreenCode<Props> {
  screen: ComponentType<Props> | undefined;
  #loading: Promise<void> | undefined;
  readonly #fetch: () => Promise<ComponentType<Props>>;

  constructor(fetch: () => Promise<ComponentType<Props>>) {
    this.#fetch = fetch;
  }

  load(): Promise<void> {
    this.#loading ??= this.#fetch().then(
      (screen) => {
        this.screen = screen;
      },
      (cause) => {
        this.#loading = undefined;
        throw new CodeMissingError('The code of this screen could not be loaded', { cause });
      },
    );
    return this.#loading;
  }
}

interface LazyScreenProps<Props> {
  code: ScreenCode<Props>;
  props: Props;
  placeholder: ReactNode;
}

function LazyScreen<Props extends object>({ code, props, placeholder }: LazyScreenProps<Props>) {
  const [{ error }, setState] = useState<{ error?: unknown }>({});
  // As it was drawn: the code may come before the effect.
  const { screen: Screen } = code;
  useEffect(() => {
    if (Screen) return;
    code.load().then(
      () => startTransition(() => setState({})),
      (failure) => setState({ error: failure }),
    );
  }, [code, Screen]);
  if (Screen) return <Screen {...props} />;
  if (error) throw error;
  return placeholder;
}

/**
 * A screen that is loaded when it is first opened, with something else in its place until then. With `preload()` it is
 * loaded before.
 *
 * React's own `lazy` holds a new screen back for up to 300 ms, to spare people a flicker that pages of ours don't have.
 */
export function lazyScreen<Props extends object>(load: () => Promise<ComponentType<Props>>, placeholder?: ReactNode) {
  const code = new ScreenCode(load);
  codes.push(code);
  const screen = (props: Props) => <LazyScreen code={code} props={props} placeholder={placeholder} />;
  return Object.assign(screen, { preload: () => void code.load().catch(() => {}) });
}
