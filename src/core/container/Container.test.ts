import { expect, test, vi } from 'vitest';
import {
  Container,
  controllerProvider,
  family,
  futureProvider,
  override,
  provider,
  StateController,
  stateProvider,
} from './index';

const settled = () => new Promise((resolve) => setTimeout(resolve, 5));

test('a change reaches each listener once, with every dependant already up to date', () => {
  const a = stateProvider(() => 1);
  const double = provider((ref) => ref.watch(a) * 2);
  const sum = provider((ref) => ref.watch(a) + ref.watch(double));
  const container = new Container();
  const seen: number[] = [];
  container.listen(sum, (next) => seen.push(next));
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
  const theme = controllerProvider((ref) => new Theme(ref.watch(account)));
  const container = new Container();
  const seen: string[] = [];
  container.listen(theme, (next) => seen.push(next));
  const old: Theme = container.read(theme.controller);
  container.read(account.controller).state = 'b';
  old.state = 'late';
  expect([seen, old.mounted, container.read(theme)]).toEqual([['light b'], false, 'light b']);
});

test('listeners share one request; the answer of an older run is dropped; the earlier value stays meanwhile', async () => {
  const version = stateProvider(() => 0);
  const answers: ((text: string) => void)[] = [];
  const order = family((id: string) =>
    futureProvider((ref) => {
      ref.watch(version);
      return new Promise<string>((resolve) => answers.push((text) => resolve(`${id} ${text}`)));
    }),
  );
  const container = new Container();
  container.listen(order('7'), () => {});
  container.listen(order('7'), () => {});
  expect(answers).toHaveLength(1);
  answers[0]?.('first');
  await settled();
  container.read(version.controller).state++;
  container.read(version.controller).state++;
  expect(container.read(order('7'))).toMatchObject({ value: '7 first', loading: true });
  answers[2]?.('newest');
  answers[1]?.('overtaken');
  await settled();
  expect(container.read(order('7'))).toMatchObject({ value: '7 newest', loading: false });
});

test('a failed reload keeps the value beside the error; a value goes with its last listener', async () => {
  let run = 0;
  const list = futureProvider(async () => {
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
  await settled();
  expect(container.read(list)).toEqual({ value: undefined, hasValue: false, error: undefined, loading: true });
});

test('frozen values neither reload nor take late answers, and load anew when thawed', async () => {
  const signedIn = stateProvider(() => true);
  const vehicle = futureProvider(async (ref) => (ref.watch(signedIn) ? 'car' : undefined));
  const container = new Container();
  container.listen(vehicle, () => {});
  await settled();
  const thaw = container.freeze();
  container.read(signedIn.controller).state = false;
  await settled();
  expect(container.read(vehicle).value).toBe('car');
  container.read(signedIn.controller).state = true;
  thaw();
  expect(container.read(vehicle)).toMatchObject({ value: 'car', loading: true });
});

test('families tell keys apart by content', () => {
  const photos = family((key: { order?: string; vehicle?: string } | undefined) => ({ key }));
  expect(photos({ order: '1' })).toBe(photos({ order: '1', vehicle: undefined }));
  expect(photos({ order: '1' })).not.toBe(photos({ vehicle: '1' }));
  expect(photos({ order: '' })).not.toBe(photos({}));
});

test('an override stands in for everyone', () => {
  const clock = provider(() => 'real');
  const label = provider((ref) => `now ${ref.watch(clock)}`);
  expect(new Container({ overrides: [override(clock, () => 'fake')] }).read(label)).toBe('now fake');
});
