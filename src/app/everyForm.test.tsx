import { expect, test, vi } from 'vitest';
import { preloadScreens } from '~/core/router/lazyScreen';
import { KeptForms } from '~/features/kept/KeptForms';
import { startApp } from '~/testing/app';
import { settled } from '~/testing/settled';
import { filledIn } from '../../scripts/examples.mjs';
import { routes } from './router/routes';

const WORDS = 'Deneme';

/** A text field in which somebody may type, and not for a search. */
const FIELD = ':is(input[type="text"], textarea):not([readonly], [inputmode="search"], [enterkeyhint="search"])';

/** Whoever signs in types it again without minding. */
const SIGNS_IN = /^\/(login|join|forgot-password|reset-password|m\/(giris|kayit|kodla-giris|sifre-sifirla|dogrula))$/;

const paths = routes.flatMap((node) => ('routes' in node ? [] : [node.path]));

function type(field: HTMLInputElement | HTMLTextAreaElement): void {
  const prototype = field instanceof HTMLInputElement ? HTMLInputElement.prototype : HTMLTextAreaElement.prototype;
  // React compares with what it has set itself.
  Object.getOwnPropertyDescriptor(prototype, 'value')!.set!.call(field, WORDS);
  field.dispatchEvent(new InputEvent('input', { bubbles: true }));
}

test.each(['business', 'customer'] as const)(
  'no page of the %s side throws away what was typed, or loses it with the app',
  async (mode) => {
    const { router, screen, atRest, container, phone } = await startApp({ as: 'owner', customer: 1, mode });
    await preloadScreens();
    const isOwn = (path: string) => path.startsWith('/m/') === (mode === 'customer');
    const question = screen.getByRole('heading', { name: /^Yazdıkların.* kaydedilmedi$/ });
    const fieldOnTop = () => document.querySelector<HTMLInputElement>(`[data-page-on-top] ${FIELD}`);
    const thrownAway: string[] = [];
    for (const path of paths.filter((path) => isOwn(path) && !SIGNS_IN.test(path)).map(filledIn)) {
      void router.push(path);
      await atRest();
      const field = fieldOnTop();
      if (!field || router.current?.path !== path) continue;
      type(field);
      const words = field.value;
      await settled();
      const kept = [...phone.secureStore.entries].find(([key]) => key.startsWith('open_forms.'));
      router.back();
      await settled();
      if (question.query()) {
        await screen.getByRole('button', { name: 'Yine de Çık' }).click();
        await settled();
        // The app begins anew on the page.
        phone.secureStore.entries.set(...kept!);
        new KeptForms(container, path).follow(router);
      }
      void router.push(path);
      const isBack = () => fieldOnTop()?.value === words;
      await vi.waitUntil(isBack, { timeout: 20_000 }).catch(() => thrownAway.push(path));
      router.remove(router.stack.state.at(-1)!.id);
      router.go(mode === 'customer' ? '/m' : '/dashboard');
    }
    expect(thrownAway).toEqual([]);
  },
  240_000,
);
