/*
 * Drives a Container through its public calls and checks the values that come out, how often
 * providers run and what listeners hear. A typical test declares providers, listens to one so that
 * changes run it at once, sets a state through its controller and compares what was collected.
 * Because loading and disposal end in promises and timers, the asynchronous tests await settled()
 * before they look. An expectation placed before that wait is deliberate too: it pins down what
 * must hold in the same tick as the change. Providers hold no values themselves, so a new
 * Container starts each test from nothing.
 */
import { afterEach, beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { derivedProvider } from './derivedProvider';
import {
  Container,
  controllerProvider,
  family,
  futureProvider,
  override,
  provider,
  type Sleep,
  StateController,
  stateProvider,
} from './index';

// With faked timers, the zero-delay timeouts that dispose of idle values and follow a thaw fire
// when a test advances the clock, which makes "not yet" as testable as "by now".
beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

/** All that comes of a change has happened, also what the container puts off for a moment. */
const settled = () => vi.advanceTimersByTimeAsync(5);

test('a change reaches each listener once, with every dependant already up to date', () => {
  const a = stateProvider(() => 1);
  const double = provider((ref) => ref.watch(a) * 2);
  const sum = provider((ref) => ref.watch(a) + ref.watch(double));
  const container = new Container();
  const seen: number[] = [];
  // Listening records the starting 1 + 2 = 3 without reporting it, so the 3 is missing from what
  // was seen.
  container.listen(sum, (next) => seen.push(next));
  // The change marks sum by two paths, directly and through double, but a node already suspect is
  // not marked again. Sum then runs once with 5 and a refreshed 10, giving 15; a half-updated 5 +
  // 2 = 7 would show up in the list.
  container.read(a.controller).state = 5;
  expect(seen).toEqual([15]);
});

test('a selected part shields from the rest; an equal but new object does not', () => {
  const business = stateProvider(() => ({ id: '1', name: 'A' }));
  const byId = vi.fn();
  const byRecord = vi.fn();
  const container = new Container();
  container.listen(
    provider((ref) => byId(ref.watch(business, (b) => b.id))),
    () => {},
  );
  container.listen(
    provider((ref) => byRecord(ref.watch(business))),
    () => {},
  );
  // The id is '1' before and after, so comparing the selected part with Object.is finds nothing
  // changed and byId stays at one call. The other provider watched the whole object, whose
  // identity is new, and so runs a second time.
  container.read(business.controller).state = { id: '1', name: 'A' };
  expect([byId.mock.calls.length, byRecord.mock.calls.length]).toEqual([1, 2]);
});

test('a controller is replaced, and the old one silenced, when what it was made for changes', () => {
  const account = stateProvider(() => 'a');
  class Theme extends StateController<string> {
    constructor(readonly account: string) {
      super(`light ${account}`);
    }
  }
  // Watching the account here, and not just reading it, is what makes a change of account run this
  // again and build a second Theme.
  const theme = controllerProvider((ref) => new Theme(ref.watch(account)));
  const container = new Container();
  const seen: string[] = [];
  container.listen(theme, (next) => seen.push(next));
  const old: Theme = container.read(theme.controller);
  container.read(account.controller).state = 'b';
  // The old controller's run is over by now, so what is set on it must not reach the listener. The
  // initial 'light a' is missing from the list as well, because listening alone reports nothing.
  old.state = 'late';
  expect([seen, old.mounted, container.read(theme)]).toEqual([['light b'], false, 'light b']);
});

test('listeners share one request; the answer of an older run is dropped; the earlier value stays meanwhile', async () => {
  const version = stateProvider(() => 0);
  const answers: ((text: string) => void)[] = [];
  const order = family((id: string) =>
    futureProvider((ref) => {
      ref.watch(version);
      // Keeps each request open until the test answers it; the index in the list is the number of
      // the run, counted from 0.
      return new Promise<string>((resolve) => answers.push((text) => resolve(`${id} ${text}`)));
    }),
  );
  const container = new Container();
  container.listen(order('7'), () => {});
  container.listen(order('7'), () => {});
  // Both listeners asked for the same key and so share one node, whose provider has run once.
  expect(answers).toHaveLength(1);
  answers[0]?.('first');
  await settled();
  // As somebody listens, each increment starts a run straight away: these two open requests 1 and
  // 2, and request 1 is out of date before it is answered.
  container.read(version.controller).state++;
  container.read(version.controller).state++;
  expect(container.read(order('7'))).toMatchObject({ value: '7 first', loading: true });
  answers[2]?.('newest');
  await settled();
  // Answered last but started earlier: its run number no longer matches the current one, so what
  // it emits is ignored and 'newest' stays.
  answers[1]?.('overtaken');
  await settled();
  expect(container.read(order('7'))).toMatchObject({ value: '7 newest', loading: false });
});

test('the beginning of a long list stays, with what a write has answered, while it loads anew', async () => {
  const answers: ((list: string[]) => void)[] = [];
  const list = futureProvider(() => new Promise<string[]>((resolve) => answers.push(resolve)));
  const container = new Container();
  container.listen(list, () => {});
  // Accepted because the list is still loading and has no value; once a value had come, this call
  // would do nothing.
  container.begin(list, ['old']);
  // With no value there yet, the change is applied to the beginning, turning ['old'] into ['new'].
  container.amend(list, () => ['new']);
  container.invalidate(list);
  expect(container.read(list)).toMatchObject({ beginning: ['new'], hasValue: false, loading: true });
  // Request 1 belongs to the run that the invalidation started; request 0 is left unanswered.
  answers[1]?.(['new', 'last']);
  await settled();
  // toEqual ignores keys that are undefined, so this also shows that no beginning is left once the
  // whole list is there.
  expect(container.read(list)).toEqual({ value: ['new', 'last'], hasValue: true, loading: false });
});

test('what is worked out of a list follows a write before the list has loaded anew, and fails with it', async () => {
  const answers: ((list: number[] | Promise<never>) => void)[] = [];
  const list = futureProvider(() => new Promise<number[]>((resolve) => answers.push(resolve)));
  let day = 10;
  // The reduction starts from day, read when the calculation runs: 10 + 1 + 2 = 13. Changing day
  // later shows whether it has really run again.
  const sum = derivedProvider(list, async (numbers) => numbers.reduce((a, b) => a + b, day));
  const container = new Container();
  container.listen(sum, () => {});
  answers[0]?.([1, 2]);
  await settled();
  expect(container.read(sum)).toMatchObject({ value: 13, loading: false });
  // The amended list [1, 2, 4] gives 17 while the request from the invalidation below is still
  // open.
  container.amend(list, (numbers) => [...numbers, 4]);
  container.invalidate(list);
  await settled();
  expect(container.read(sum)).toMatchObject({ value: 17 });
  // The reload fails, and the sum takes over the error but keeps the 17 worked out from the
  // amended list.
  answers[1]?.(Promise.reject(new Error('offline')));
  await settled();
  expect(container.read(sum)).toMatchObject({ value: 17, loading: false, error: new Error('offline') });
  container.invalidate(list);
  await settled();
  expect(container.read(sum)).toMatchObject({ value: 17, error: undefined });
  const known = [8];
  // The loop assigns the outer day and answers with the very same array each time. The sum must
  // still be worked out anew after each load: 20 + 8 = 28, then 30 + 8 = 38.
  for (day of [20, 30]) {
    container.invalidate(list);
    answers.at(-1)?.(known);
    await settled();
  }
  expect(container.read(sum)).toEqual({ value: 38, hasValue: true, loading: false });
});

test('a failed reload keeps the value beside the error; a value goes with its last listener', async () => {
  let run = 0;
  const list = futureProvider(async () => {
    // The second run is the one that fails; the first gives 1, and a third begins when the list is
    // read after its disposal.
    if (++run === 2) throw new Error('offline');
    return run;
  });
  const container = new Container();
  const stop = container.listen(list, () => {});
  await settled();
  await expect(container.refresh(list)).rejects.toThrow('offline');
  await settled();
  expect(container.read(list)).toMatchObject({ value: 1, loading: false, error: new Error('offline') });
  stop();
  // Disposal waits for a timer, so that one listener can take over from another. Without this wait
  // the read below would still find the old value and its error.
  await settled();
  expect(container.read(list)).toEqual({ value: undefined, hasValue: false, error: undefined, loading: true });
});

test('what was chosen on a page goes with it, unless it is to be kept', async () => {
  const container = new Container();
  // The two differ in autoDispose alone: a node that has it switched off does not count as idle,
  // however few listeners it has.
  const choices = [stateProvider(() => 'usual'), stateProvider(() => 'usual', { autoDispose: false })];
  for (const choice of choices) {
    const stop = container.listen(choice, () => {});
    container.read(choice.controller).state = 'own';
    stop();
  }
  await settled();
  expect(choices.map((choice) => container.read(choice))).toEqual(['usual', 'own']);
});

test('what could not be loaded does so anew, and nothing else', async () => {
  const asked: string[] = [];
  const answers = new Map([['there', 'yes']]);
  const source = family((name: string) =>
    futureProvider(() => {
      asked.push(name);
      // A name without an answer gives undefined, and the ?? turns that into a failed load.
      return answers.get(name) ?? Promise.reject(new Error('offline'));
    }),
  );
  const container = new Container();
  for (const name of ['there', 'missing']) container.listen(source(name), () => {});
  await settled();
  answers.set('missing', 'at last');
  container.retryFailed();
  // The second call must not ask again: the first has already set the provider loading, and a node
  // counts as failed only when it has an error and is not loading.
  container.retryFailed();
  await settled();
  expect(asked).toEqual(['there', 'missing', 'missing']);
  expect(container.read(source('missing')).value).toBe('at last');
});

test('who sleeps is told nothing, and nothing loads anew for them; who dozes hears of it after everybody else', async () => {
  const version = stateProvider(() => 1);
  let loads = 0;
  const orders = futureProvider(async (ref) => {
    loads++;
    return ref.watch(version);
  });
  const sleep = new StateController<Sleep>('awake');
  const container = new Container();
  const seen: unknown[] = [];
  // States that are still loading are skipped, so the list holds finished values alone.
  const stop = container.listen(orders, ({ value, loading }) => loading || seen.push(value), { sleep });
  await settled();
  sleep.state = 'asleep';
  // The version goes from 1 to 4, but a sleeping listener is passed over before the value is read,
  // and it is that reading which would start a load.
  for (let time = 0; time < 3; time++) container.read(version.controller).state++;
  await settled();
  expect([loads, seen]).toEqual([1, [1]]);
  // Dozing puts the listener in the waiting queue, so nothing has loaded in this tick. After the
  // wait one load brings 4, and the steps 2 and 3 are skipped.
  sleep.state = 'dozing';
  expect(loads).toBe(1);
  await settled();
  expect([loads, seen]).toEqual([2, [1, 4]]);
  container.read(version.controller).state++;
  expect(loads).toBe(2);
  // Waking tells the listener directly, so the third load starts within this assignment.
  sleep.state = 'awake';
  expect(loads).toBe(3);
  await settled();
  sleep.state = 'dozing';
  container.read(version.controller).state++;
  // Stopping also takes the listener out of the waiting queue, which is why the last increment
  // causes no fourth load.
  stop();
  await settled();
  expect([loads, seen]).toEqual([3, [1, 4, 5]]);
});

test('who dozes hears nothing more of what is frozen by then, until that is over', async () => {
  const version = stateProvider(() => 1);
  const container = new Container();
  const seen: number[] = [];
  container.listen(version, (next) => seen.push(next), { sleep: new StateController<Sleep>('dozing') });
  container.read(version.controller).state++;
  // The change is already queued at this point. When its turn comes the node is frozen, so the
  // entry is dropped without a call; the thaw has to announce the node again.
  const release = container.freeze();
  await settled();
  expect(seen).toEqual([]);
  release({ forget: false });
  await settled();
  expect(seen).toEqual([2]);
});

test('a value stays while it loads anew, but not for the next one whose it would be', async () => {
  const container = new Container();
  const owner = stateProvider(() => 'Ali');
  const times = stateProvider(() => 1);
  // With `of` naming the owner, a change of times keeps the earlier value during the reload,
  // whereas a change of owner clears it.
  const garage = futureProvider(async (ref) => `${ref.watch(owner)} ${ref.watch(times)}`, { of: owner });
  const seen: (string | undefined)[] = [];
  container.listen(garage, ({ value }) => seen.push(value));
  await container.read(garage.future);
  container.read(times.controller).state = 2;
  await container.read(garage.future);
  container.read(owner.controller).state = 'Veli';
  await container.read(garage.future);
  // The second 'Ali 1' is the reload after times changed, reported with the old value; the
  // undefined is the reload after the owner changed. The very first loading state is absent
  // because it was current when listening began.
  expect(seen).toEqual(['Ali 1', 'Ali 1', 'Ali 2', undefined, 'Veli 2']);
});

test('frozen values stay as they are; thawed, they load anew and keep what was typed, or forget all', async () => {
  const member = stateProvider(() => 'a', { autoDispose: false });
  const current = provider((ref) => ref.watch(member));
  const vehicle = futureProvider(async (ref) => `car of ${ref.watch(current)}`);
  const draft = stateProvider((ref) => `note of ${ref.watch(current)}`);
  const container = new Container();
  container.listen(vehicle, () => {});
  container.listen(draft, () => {});
  await settled();
  const shown = () => [container.read(current), container.read(vehicle).value, container.read(draft)];

  // Naming current freezes it whatever its own autoDispose says. Member is kept by autoDispose:
  // false and is not named, so it goes on changing beneath the frozen values.
  let thaw = container.freeze([current]);
  container.read(member.controller).state = '';
  // A frozen node refuses new values only if it loads, so what is typed still gets through.
  container.read(draft.controller).state = 'typed';
  await settled();
  expect(shown()).toEqual(['a', 'car of a', 'typed']);
  // Back to what current saw before the freeze. On thawing, the draft is merely suspect, finds its
  // dependency unchanged and does not run, which keeps 'typed'; the vehicle loads and is therefore
  // stale in any case.
  container.read(member.controller).state = 'a';
  thaw({ forget: false });
  expect(container.read(vehicle)).toMatchObject({ value: 'car of a', loading: true });
  expect(container.read(draft)).toBe('typed');

  thaw = container.freeze([current]);
  container.read(member.controller).state = 'b';
  // Forgetting drops the outcomes at once, so the reads below start from nothing: no earlier car
  // is carried over, and the typed note is made afresh for 'b'.
  thaw({ forget: true });
  expect(shown()).toEqual(['b', undefined, 'note of b']);
  await settled();
  expect(container.read(vehicle).value).toBe('car of b');
});

test('who comes instead of the owner is shown nothing of theirs, whatever is frozen around it', async () => {
  const owner = stateProvider(() => 'Ali');
  const garage = futureProvider(async (ref) => `car of ${ref.watch(owner)}`, { of: owner });
  const container = new Container();
  container.listen(garage, () => {});
  await settled();
  // Garage has an owner of its own and is left out of the freeze, so it reacts to the new owner
  // and drops the old car before the new one has loaded.
  container.freeze();
  container.read(owner.controller).state = 'Veli';
  expect(container.read(garage).value).toBeUndefined();
  await settled();
  expect(container.read(garage).value).toBe('car of Veli');
});

test('a listener may change what it is told of: everybody ends with the newest value', () => {
  const plate = stateProvider(() => '');
  const container = new Container();
  const controller = container.read(plate.controller);
  // Registered first, so it changes the text while the others have yet to hear of it. They should
  // get '34' once and not ' 34 ' before it; trimming '34' gives '34' again, which ends the round.
  controller.listen((text) => {
    controller.state = text.trim();
  });
  const seen: string[] = [];
  container.listen(plate, (next) => seen.push(next));
  controller.listen((text) => seen.push(`typed ${text}`));
  controller.state = ' 34 ';
  expect([seen, container.read(plate)]).toEqual([['34', 'typed 34'], '34']);
});

test('a listener that fails harms neither the others nor whoever made the change', () => {
  const report = vi.fn();
  vi.stubGlobal('reportError', report);
  // Puts the global back even when an expectation below fails.
  onTestFinished(() => void vi.unstubAllGlobals());
  const count = stateProvider(() => 0);
  const container = new Container();
  const seen: number[] = [];
  container.listen(count, () => {
    throw new Error('broken');
  });
  // Comes after the failing listener on purpose: an error that escaped would keep this one from
  // being called.
  container.listen(count, (next) => seen.push(next));
  container.read(count.controller).state = 1;
  expect([seen, report.mock.lastCall]).toEqual([[1], [new Error('broken')]]);
});

test('a value that could not be made is made once what it needed is there', () => {
  const business = stateProvider<{ id: string } | undefined>(() => undefined);
  const id = provider((ref) => {
    const current = ref.watch(business);
    // The dependency is recorded before this throws, and label records id likewise, so setting
    // business later marks both. What was seen of a failed provider equals no later value, so
    // label is sure to run again.
    if (!current) throw new Error('signed out');
    return current.id;
  });
  const label = provider((ref) => `workshop ${ref.watch(id)}`);
  const container = new Container();
  expect(() => container.read(label)).toThrow('signed out');
  container.read(business.controller).state = { id: '1' };
  expect(container.read(label)).toBe('workshop 1');
});

test('what is read once without listening still answers, and leaves nothing running', async () => {
  let running = 0;
  const report = futureProvider(async (ref) => {
    running++;
    // Registered before the first await, while the run is still current; on a run already over,
    // the cleanup would be called immediately.
    ref.onDispose(() => running--);
    await new Promise((resolve) => setTimeout(resolve, 5));
    return 'done';
  });
  // Nobody listens, so the value is disposed of while its work still takes 5 ms. The promise
  // already handed out resolves all the same, and the cleanup brings running back to 0.
  const answer = new Container().read(report.future);
  await settled();
  expect(await answer).toBe('done');
  expect(running).toBe(0);
});

test('families tell keys apart by content', () => {
  const photos = family((key: { order?: string; vehicle?: string } | undefined) => ({ key }));
  // A key whose vehicle is undefined counts the same as one without it, while an empty string is a
  // content of its own and differs from a missing field.
  expect(photos({ order: '1' })).toBe(photos({ order: '1', vehicle: undefined }));
  expect(photos({ order: '1' })).not.toBe(photos({ vehicle: '1' }));
  expect(photos({ order: '' })).not.toBe(photos({}));
});

test('an override stands in for everyone', () => {
  const clock = provider(() => 'real');
  const label = provider((ref) => `now ${ref.watch(clock)}`);
  // The replacement is looked up under the original clock when its node is made, so label gets
  // 'fake' although it still watches clock.
  expect(new Container({ overrides: [override(clock, () => 'fake')] }).read(label)).toBe('now fake');
});

test('what a write has answered counts for all who read it, until it has loaded anew', async () => {
  let stored = 'Beklemede';
  const version = stateProvider(() => 0);
  const status = futureProvider(async (ref) => {
    ref.watch(version);
    return stored;
  });
  const label = provider((ref) => `Durum: ${ref.watch(status).value}`);
  const container = new Container();
  container.listen(label, () => {});
  await settled();
  container.answer(status, 'İşlemde');
  expect(container.read(label)).toBe('Durum: İşlemde');
  // Set before the version changes, so that the run this starts picks it up. Its answer arrives
  // later as a promise, and until then label goes on showing what the write gave.
  stored = 'Teslim edildi';
  container.read(version.controller).state++;
  expect(container.read(label)).toBe('Durum: İşlemde');
  await settled();
  expect(container.read(label)).toBe('Durum: Teslim edildi');
});
