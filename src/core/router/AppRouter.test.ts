/*
 * Drives a router without drawing anything: the pages are plain strings, so a whole stack can be
 * compared as a list of texts. Most tests move about, then look at the stack, at the promises that
 * moves return, or at what a page keeps of unsaved input. After a refresh they wait for things to
 * settle before they look. The tests that make their own Entries leave the router out and check
 * how typed, saved and restored values are told apart.
 */
import { expect, test, vi } from 'vitest';
import { settled } from '~/testing/settled';
import { TextController } from '~/ui/form/TextController';
import { AppRouter, type RouterOptions } from './AppRouter';
import { Entries, touch } from './Entries';
import type { Shell } from './routes';

/**
 * Opening one of these routes begins a new stack; an order's page, which stands outside the shell,
 * is laid on top of it.
 */
const tabs: Shell = {
  name: 'tabs',
  frame: () => null,
  routes: [
    { path: '/home', build: () => 'home' },
    { path: '/orders', build: () => 'orders' },
  ],
};

/**
 * A router of its own for each call, with the home page at the bottom. The given options come last
 * and so replace the defaults.
 */
function start(options: Partial<RouterOptions> = {}) {
  const router = new AppRouter({
    routes: [
      { path: '/login', build: () => 'login', entrance: true },
      { path: '/gate', build: () => 'gate', entrance: true },
      tabs,
      { path: '/orders/:id', build: ({ params, query }) => `order ${params.id} ${query.tab ?? ''}` },
      { path: '/orders/new', build: () => 'new order', beginsRecord: () => true },
    ],
    notFound: ({ path }) => `no ${path}`,
    ...options,
  });
  // Redirects and owners given as options already count for this move, so they have to let "/home"
  // through.
  router.go('/home');
  return router;
}

/**
 * From the bottom to the top: the last one is what the user sees.
 */
const shown = (router: AppRouter) => router.stack.state.map(({ content }) => content);

test('a route takes the whole path, a literal segment before a parameter, which is decoded once', () => {
  const router = start();
  // Five moves leave four pages: "/orders/" loses its slash and is a tab, so it sweeps away the
  // order before it. "%E0" is no complete UTF-8 character and can't be decoded, so no route takes
  // it.
  for (const location of ['/orders/a%2Fb%2520?tab=parts', '/orders/', '/orders/7/x', '/orders/%E0', '/orders/new']) {
    router.push(location);
  }
  expect(shown(router)).toEqual(['orders', 'no /orders/7/x', 'no /orders/%E0', 'new order']);
  // "%2F" doesn't split the segment, and "%2520" becomes "%20". Decoded twice, it would be a
  // blank.
  router.push('/orders/a%2Fb%2520?tab=parts');
  expect(shown(router).at(-1)).toBe('order a/b%20 parts');
});

test('a page gives its result to whoever pushed it, and none when it is swept away', async () => {
  const router = start();
  const chosen = router.push('/orders/1');
  const dismissed = router.push('/orders/2');
  const sheet = router.show('sheet');
  // The first step back closes the sheet, the second one order 2; then the pop ends order 1 with a
  // result.
  router.back();
  router.back();
  router.pop('saved');
  expect(await Promise.all([sheet, dismissed, chosen])).toEqual([undefined, undefined, 'saved']);
  // The move to a tab takes this page away, and its promise still has to be fulfilled, or whoever
  // pushed it would wait for ever.
  const swept = router.push('/orders/3');
  router.go('/orders');
  expect([await swept, shown(router)]).toEqual([undefined, ['orders']]);
});

test('back asks the guard of what lies on top, and leads out of the app from the last page, unless that has one', () => {
  const onBlocked = vi.fn();
  const router = start();
  // Blocks the page on top, goes back once and takes the block away again. Meanwhile `goesBack`
  // has to be true even on the last page, or the step back would leave the app without asking the
  // guard.
  const guard = () => {
    const { guards } = router.stack.state.at(-1)!;
    guards.state = [{ onBlocked, depth: 1 }];
    router.back();
    expect([onBlocked.mock.calls.length, router.goesBack.state]).toEqual([1, true]);
    onBlocked.mockClear();
    guards.state = [];
  };
  router.push('/orders/1');
  guard();
  expect([shown(router).length, router.goesBack.state]).toEqual([2, true]);
  router.back();
  expect([shown(router), router.goesBack.state]).toEqual([['home'], false]);
  guard();
  expect([shown(router), router.goesBack.state]).toEqual([['home'], false]);
});

test.each(['push', 'replace'] as const)(
  '%s to a tab or to sign-in begins a new stack, any other page joins it',
  (move) => {
    // The moves go through a redirect, so what counts is where they end: "/a" is a tab despite its
    // query, "/b" an entrance, "/c" an ordinary page.
    const to: Record<string, string> = { '/a': '/orders?x=1', '/b': '/login', '/c': '/orders/5' };
    const router = start({ redirect: ({ path }) => to[path] });
    router.push('/orders/1');
    router[move]('/c');
    // The blank at the end of "order 1 " stands before the tab, which is empty here.
    expect(shown(router)).toEqual(move === 'push' ? ['home', 'order 1 ', 'order 5 '] : ['home', 'order 5 ']);
    router[move]('/a');
    expect(shown(router)).toEqual(['orders']);
    router[move]('/b');
    expect(shown(router)).toEqual(['login']);
  },
);

test('the page at the bottom never ends, and a move to where the user is already answers at once', async () => {
  const router = start();
  const [home] = router.stack.state;
  // The path is the same and only the query differs: the page keeps its id and takes over the new
  // location, and the promise is fulfilled though no page was closed.
  expect(await router.push('/home?from=menu')).toBeUndefined();
  router.remove(home!.id);
  expect(router.stack.state).toMatchObject([{ id: home?.id, state: { location: '/home?from=menu' } }]);
});

test('redirects that go in circles end on the error page; one that leads to itself is settled', () => {
  // "/x" and "/y" lead to each other without end, while "/gate" names itself and so is already
  // where it should be.
  const router = start({ redirect: ({ path }) => ({ '/x': '/y', '/y': '/x', '/gate': '/gate' })[path] });
  router.go('/x');
  // No route has this path, so the page for unknown paths shows it.
  expect(shown(router)).toEqual(['no /too-many-redirects']);
  router.go('/gate');
  expect(shown(router)).toEqual(['gate']);
});

test('an interrupted stack comes back whole when its page is where the redirect leads', async () => {
  let open = true;
  const router = start({
    // While closed, everything but the gate and the help leads to the gate, which carries the
    // wanted location in `from`. Once open, the gate itself leads back there.
    redirect: ({ path, query, location }) => {
      if (path === '/gate') return open ? query.from : undefined;
      if (path === '/help') return undefined;
      return open ? undefined : `/gate?from=${encodeURIComponent(location)}`;
    },
    // The gate is laid over the stack instead of replacing it, and the pages below may go on only
    // if the next location is exactly the interrupted one.
    interrupts: (target, interrupted) =>
      target.startsWith('/gate') ? { resumes: (next) => next === interrupted } : undefined,
  });
  router.push('/orders/7?tab=parts');
  const [, form] = router.stack.state;
  open = false;
  router.refresh();
  await settled();
  expect(shown(router).at(-1)).toBe('gate');
  // Below lies the order, which is still closed, so a step back must not uncover it.
  router.back();
  expect(shown(router).at(-1)).toBe('gate');
  const gate = router.current!.location;
  router.push('/help');
  // Going to the gate again drops the help page but keeps the two interrupted pages under it.
  router.go(gate);
  expect(shown(router)).toEqual(['home', 'order 7 parts', 'gate']);
  open = true;
  router.refresh();
  await settled();
  // The very same page object, not a new page at the same location, so whatever it held is still
  // there.
  expect(router.stack.state.at(-1)).toBe(form);
});

test('a refresh that leads nowhere else leaves every page as it is', async () => {
  const router = start({ redirect: () => undefined });
  router.push('/orders/1');
  const before = router.stack.state;
  router.refresh();
  await settled();
  // The same array, not merely an equal one: nothing that watches the stack is told of a change.
  expect(router.stack.state).toBe(before);
});

test('a right that is lost closes no page in which its owner has typed; whoever leaves finds no pages again', async () => {
  let owner: string | undefined = 'Ayşe';
  let isClosed = false;
  const router = start({
    ownerOf: () => owner,
    redirect: ({ path }) => (isClosed && path !== '/home' ? '/home' : undefined),
  });
  const refreshed = async () => {
    router.refresh();
    await settled();
    return shown(router);
  };
  // The remembered value is an empty string as JSON, while the field reads "yarım", so the page
  // holds something typed from the start.
  const type = () =>
    router.stack.state.at(-1)!.entries.join({ memory: { before: '""' }, read: () => 'yarım', put: () => {} });
  router.push('/orders/1');
  type();
  isClosed = true;
  // The redirect now sends orders to "/home", but the typed text keeps this one open. Without an
  // owner, below, that no longer protects it.
  expect(await refreshed()).toEqual(['home', 'order 1 ']);
  owner = undefined;
  expect(await refreshed()).toEqual(['home']);
  owner = 'Ayşe';
  router.go('/login');
  type();
  expect(await refreshed()).toEqual(['home']);
});

test('a page that was left with something unsaved comes back as it was, once, to its owner only', () => {
  let owner: string | undefined;
  const router = start({ ownerOf: () => owner });
  // Leaves a page whose write is still on its way or has already stopped. The write is handed back
  // so that a test can end it later by setting its state.
  const leave = (isOnItsWay: boolean, location = '/orders/1') => {
    router.push(location);
    // Signed in on the page itself, the first time.
    owner ??= 'Ayşe';
    const page = router.stack.state.at(-1)!;
    const write = { state: isOnItsWay };
    page.unsaved.add(write);
    router.back();
    return { id: page.id, write };
  };
  const opened = (location: string) => {
    router.push(location);
    return router.stack.state.at(-1)!.id;
  };

  const { id, write } = leave(true);
  write.state = false;
  // Another location doesn't bring the page back, its own does, and only once: when left again,
  // nothing is on its way any more.
  expect(opened('/orders/2')).not.toBe(id);
  expect(opened('/orders/1')).toBe(id);
  router.back();
  expect(opened('/orders/1')).not.toBe(id);
  router.back();

  router.push('/orders/1');
  const done = router.stack.state.at(-1)!;
  // Nothing was on its way when this page was replaced, so it isn't kept.
  done.unsaved.add({ state: false });
  router.replace('/orders/2');
  router.back();
  expect(opened('/orders/1')).not.toBe(done.id);
  router.back();

  // While the first new order is still being sent, the same path opens an empty form for another
  // one. Once the sending has stopped without success, the first form returns.
  const first = leave(true, '/orders/new');
  const second = opened('/orders/new');
  expect(second).not.toBe(first.id);
  router.back();
  first.write.state = false;
  expect(opened('/orders/new')).toBe(first.id);
  router.back();

  const sent = leave(true);
  expect(router.left.state).toHaveLength(1);
  owner = 'Mehmet';
  // The page left behind belongs to the owner before, so the sweep drops it and the next owner
  // gets a fresh one.
  router.sweep();
  expect(router.left.state).toEqual([]);
  expect(opened('/orders/1')).not.toBe(sent.id);
});

test('what a form saves is saved of no other form on its page, and a button saves neither', () => {
  const entries = new Entries();
  const forms = [{}, {}].map((form) => {
    const field = { text: '' };
    const entry = { form, memory: {}, read: () => field.text, put: () => {} };
    entries.join(entry);
    // Before the text changes, so that the empty text is the one to compare with.
    touch(entry);
    field.text = 'Sabah aransın.';
    return form;
  });
  // Sent outside of `submitting`, this belongs to no form: nothing has changed since, yet both
  // texts still count as unsaved, as the first save below shows.
  entries.send(false)();
  expect(entries.isChangedSince).toBe(false);
  const save = (form: object) => void entries.submitting(form, () => entries.send(false)());
  save(forms[0]!);
  expect(entries.isChanged).toBe(true);
  save(forms[1]!);
  expect(entries.isChanged).toBe(false);
});

test('what was entered and not saved is given up only by somebody who says so', async () => {
  // The answer is no, so the page has to stay.
  const confirmsLoss = vi.fn(async () => false);
  const router = start({ ownerOf: () => 'Ayşe', confirmsLoss });
  const type = (text: string) => {
    const { entries } = router.stack.state.at(-1)!;
    const field = new TextController();
    entries.join({ memory: field, read: () => field.text, put: () => {} });
    field.enter(text);
    return { entries, field };
  };
  router.push('/orders/1');
  const { entries, field } = type('Sabah aransın.');
  router.back();
  await settled();
  expect([confirmsLoss.mock.calls.length, shown(router).at(-1)]).toEqual([1, 'order 1 ']);

  // By the bar below, a notification or a link.
  router.go('/orders');
  // Leaving for a tab asked nobody, and the page returns with the same entries: at the end the
  // question has still been put only once.
  router.push('/orders/1');
  expect(router.stack.state.at(-1)!.entries).toBe(entries);

  const saved = entries.send(true);
  // Typed between sending and saving, so it is not part of what was saved and the page stays
  // changed.
  field.enter(`${field.text} Acele`);
  saved();
  expect([entries.isChanged, entries.isChangedSince]).toEqual([true, true]);
  const savedAgain = entries.send(true);
  // The app itself, such as a link that it puts in.
  field.text += ' https://ravelo.example';
  savedAgain();
  // The text was set without `enter`, so nobody typed it, and the page closes without a question.
  router.back();
  expect([confirmsLoss.mock.calls.length, shown(router).at(-1)]).toEqual([1, 'orders']);
});

test('what somebody has typed since the app began anew stays when the rest comes back', () => {
  const entries = new Entries();
  const [name, phone] = ['Ad', 'Telefon'].map((label) => {
    const field = new TextController();
    entries.join({ memory: field, name: label, read: () => field.text, put: (text) => field.enter(String(text)) });
    return field;
  });
  name!.enter('Aliye Ak');
  // The name was typed after the start and wins over "Ali"; the untouched phone takes the stored
  // number.
  entries.restore({ entered: { Ad: { value: 'Ali' }, Telefon: { value: '0532' } }, known: [] });
  expect([name!.text, phone!.text]).toEqual(['Aliye Ak', '0532']);
});

test('what comes back with a part of the page that is still to come is not given up meanwhile', () => {
  const entries = new Entries();
  const written = { entered: { Not: { value: 'Sağ kapı çizik' } }, known: [] };
  entries.restore(written);
  // No field called "Not" has joined yet. Its value still counts as unsaved and is written out
  // again unchanged, or a second restart would lose it.
  expect([entries.isChanged, entries.write()]).toEqual([true, written]);
});

test('of several chips, the first one is chosen again as if nothing had happened', () => {
  const entries = new Entries();
  let chosen = 'Nakit';
  const chip = (name: string) => {
    const entry = { memory: {}, read: () => chosen === name, put: () => {} };
    entries.join(entry);
    return () => {
      touch(entry);
      // Choosing one chip also changes another, so the others' states have to be remembered before
      // the choice moves. Otherwise cash would first be remembered as not chosen, and going back
      // from card to cash would look like a change.
      entries.touchChoices(undefined);
      chosen = name;
    };
  };
  const [cash, card] = [chip('Nakit'), chip('Kart')];
  card();
  expect(entries.isChanged).toBe(true);
  cash();
  expect(entries.isChanged).toBe(false);
});
