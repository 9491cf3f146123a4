import { beforeAll, expect, onTestFinished, test } from 'vitest';
import { preloadScreens } from '~/core/router/lazyScreen';
import { AppClock } from '~/core/utils/AppClock';
import { restartApp, startApp } from '~/testing/app';
import { settled } from '~/testing/settled';
import { filledIn } from '../../scripts/examples.mjs';
import { routes } from './router/routes';

/** A text field in which somebody may type, and not for a search. */
const FIELD = ':is(input[type="text"], textarea):not([readonly], [inputmode="search"], [enterkeyhint="search"])';
/** What else is tapped there: chips, switches, what opens a list or a calendar, what adds a row. */
const CHOICE =
  ':is([type="checkbox"], [type="radio"], [aria-pressed], [aria-haspopup="dialog"], form [type="button"]):not(:disabled, [aria-disabled="true"], [data-key="order-form-new-vehicle"])';
/** What a list or a calendar offers that is not chosen yet. */
const OPTION =
  '[role="dialog"] :is([data-key^="app-select-option"] button:not([aria-current="true"]), [data-opening] ~ button:enabled)';
const LOADING =
  '[data-page-on-top] :is([role="progressbar"]:not([aria-valuenow]), [role="status"][aria-label="Yükleniyor"])';

/** Whoever signs in types it again without minding. */
const SIGNS_IN = /^\/(login|join|forgot-password|reset-password|m\/(giris|kayit|kodla-giris|sifre-sifirla|dogrula))$/;

const paths = routes.flatMap((node) => ('routes' in node ? [] : [node.path]));

type App = Awaited<ReturnType<typeof startApp>>;
type Field = HTMLInputElement | HTMLTextAreaElement;

/** On a page with a form; others have choices that only change what is shown. */
const onTop = <Control extends HTMLElement>(selector: string) => [
  ...document.querySelectorAll<Control>(`[data-page-on-top]:has(form, ${FIELD}) ${selector}`),
];

/** What stands in the page's form, by the names of its controls. */
const entered = () =>
  onTop<Field>(`:is(${FIELD}, ${CHOICE})`).map((control) => {
    const name = control.ariaLabel ?? control.labels?.[0]?.textContent;
    const isChosen = control.ariaPressed ?? ('checked' in control && control.checked);
    return `${name} ${isChosen} ${control.value} ${control.textContent}`;
  });

/** Its parts come one after the other. */
async function drawn({ atRest }: App): Promise<void> {
  for (let [before, frames] = [0, 0]; frames < 3; ) {
    await atRest();
    const size = document.querySelectorAll('[data-page-on-top] *').length;
    frames = size === before && !document.querySelector(LOADING) ? frames + 1 : 0;
    before = size;
  }
}

function type(field: Field): void {
  const prototype = field instanceof HTMLInputElement ? HTMLInputElement.prototype : HTMLTextAreaElement.prototype;
  // React compares with what it has set itself.
  Object.getOwnPropertyDescriptor(prototype, 'value')!.set!.call(field, 'Deneme 12');
  field.dispatchEvent(new InputEvent('input', { bubbles: true }));
}

/** From wherever else a tap has led. */
async function comeBack({ router }: App): Promise<void> {
  const others = router.stack.state.slice(1);
  for (const { id } of others) router.remove(id);
  if (others.length > 0) await settled();
}

/** Taps it, and takes the first of what is offered then. */
async function choose(choice: HTMLElement, app: App): Promise<void> {
  const { length } = onTop(CHOICE);
  choice.click();
  await settled();
  // What that has hidden is still to be chosen.
  if (choice.isConnected && onTop(CHOICE).length < length) choice.click();
  const option = document.querySelector<HTMLElement>(OPTION);
  option?.click();
  if (option) await settled();
  await comeBack(app);
}

/** Beside the title of a page stands what can be done about all that has come back there. */
async function press(label: string, app: App): Promise<boolean> {
  const button = onTop('header button').find(({ textContent }) => textContent === label);
  button?.click();
  await drawn(app);
  return button !== undefined;
}

/** One keeps a draft of its own, which says so itself, and the other a password. */
const SILENT = { business: ['/intake'], customer: ['/m/hesap/sil'] };

beforeAll(preloadScreens, 240_000);

test.each(['business', 'customer'] as const)(
  'no page of the %s side throws away what was typed or chosen, or loses it with the app, or takes it for stored',
  async (mode) => {
    let now = AppClock.now();
    onTestFinished(AppClock.replace(() => now));
    const user = { as: 'owner', customer: 1, mode } as const;
    const isOwn = (path: string) => path.startsWith('/m/') === (mode === 'customer');
    let app = await startApp(user);
    const lost: string[] = [];
    const silent: string[] = [];
    let forms = 0;
    for (const path of paths.filter((path) => isOwn(path) && !SIGNS_IN.test(path)).map(filledIn)) {
      app.router.go(path);
      await drawn(app);
      if (entered().length === 0 || app.router.current?.path !== path) continue;
      forms++;
      const stored = entered();
      // What takes effect at once belongs to no form.
      app.network.intercept = ({ method }) => (method === 'GET' ? undefined : new Response('', { status: 422 }));
      for (const choice of onTop(CHOICE)) if (choice.isConnected) await choose(choice, app);
      for (const field of onTop<Field>(FIELD)) type(field);
      await drawn(app);
      await comeBack(app);
      const before = entered();
      const compare = async () => {
        await drawn(app);
        const now = entered();
        lost.push(...before.filter((control) => !now.includes(control)).map((control) => `${path}: ${control}`));
      };
      now = now.add({ minutes: 11 });
      app = await restartApp(app, user);
      await compare();
      if (await press('Sil', app)) {
        lost.push(...stored.filter((control) => !entered().includes(control)).map((control) => `${path}: ${control}`));
        await press('Geri al', app);
        await compare();
      } else {
        silent.push(path);
      }
      app.router.back();
      await settled();
      const asksFirst = app.screen.getByRole('heading', { name: /^Yazdıkların.* kaydedilmedi$/ }).query();
      if (asksFirst) continue;
      app.router.go(path);
      await compare();
    }
    expect(lost).toEqual([]);
    expect(silent).toEqual(SILENT[mode]);
    expect(forms).toBeGreaterThan(5);
  },
  240_000,
);
