import { expect, test, vi } from 'vitest';
import { snackMessengerProvider } from '~/core/router/SnackMessenger';
import { AuthState } from '~/features/auth/AuthState';
import { authControllerProvider } from '~/features/auth/authControllerProvider';
import { loginWithAppTicket } from '~/features/auth/loginWithAppTicket';
import { startSession } from '~/testing/session';
import { reviewApplication } from '../../../../backend/reviewApplication';
import { customerSessionProvider } from '../session/customerSessionProvider';
import { ApplicationDraft } from './ApplicationDraft';
import { ApplicationReply } from './ApplicationReply';
import { businessApplicationProvider } from './businessApplicationProvider';

const picture = () => URL.createObjectURL(new Blob([crypto.randomUUID()], { type: 'image/jpeg' }));

async function begin({ city }: { city?: string } = {}) {
  vi.spyOn(console, 'info').mockImplementation(() => {});
  const session = startSession({ customer: 1 });
  const { container, world, phone } = session;
  if (city) phone.preferences.entries.set('ravelo_customer_city', city);
  const customer = () => container.read(customerSessionProvider).account;
  await expect.poll(customer).toBeDefined();
  const draft = new ApplicationDraft(container, customer()!);
  container.listen(businessApplicationProvider, () => {});
  const status = () => container.read(businessApplicationProvider).value?.status;
  await expect.poll(status).toBe('none');

  const provePhone = async () => {
    await draft.sendCode();
    draft.texts.code.text = [...world.sentCodes.values()].at(-1)!.code;
    await draft.checkCode();
  };
  const submissions = () =>
    world.requests.filter(({ method, path }) => method === 'POST' && path.endsWith('/business-application'));
  /** All that the last step needs. */
  const fill = async () => {
    const typed = { tc_no: '10000000146', name: 'Arslan Oto', address: 'Sanayi Caddesi 4', tax_no: '1234567890' };
    for (const [name, text] of Object.entries(typed)) draft.texts[name as keyof typeof typed].text = text;
    draft.texts.tax_office.text = 'Kadıköy';
    await provePhone();
    draft.choose({ category: 'mekanik', taxPlate: picture(), photo: picture() });
    await draft.advance();
    await draft.locate();
    draft.choose({ district: 'Kadıköy' });
    await draft.advance();
  };
  return { ...session, draft, status, provePhone, fill, submissions };
}

test('a lost reply makes no second application; once approved, the workshop opens with a ticket', async () => {
  const { container, world, network, draft, status, fill, submissions } = await begin();
  await fill();
  expect(draft.state).toMatchObject({ step: 2, city: 'İstanbul' });
  network.deaf = true;
  await draft.advance();
  expect(draft.state).toMatchObject({ step: 2, busy: false, error: expect.stringContaining('Sunucuya ulaşılamadı') });
  network.deaf = false;
  await draft.advance();
  await expect.poll(status).toBe('pending');
  const keys = submissions().map(({ headers }) => headers['idempotency-key']);
  expect(keys).toEqual([expect.stringMatching(/^ba-[a-z0-9]{28}$/), keys[0]]);
  expect(world.customerAccounts[0]?.application?.sent).toMatchObject({ name: 'Arslan Oto', phone: '05325550155' });

  reviewApplication(world, 1, 'ask', 'Tabelan nerede?');
  container.invalidate(businessApplicationProvider);
  await expect.poll(status).toBe('infoRequested');
  const reply = new ApplicationReply(container, 'Tabelan nerede?');
  await reply.send();
  expect(reply.state.error).toBe('Bir açıklama yaz ya da dosya ekle.');
  reply.text.text = 'Kapının üstünde.';
  await reply.send();
  await expect.poll(status).toBe('pending');

  reviewApplication(world, 1, 'approve');
  const { businessApplicationRepositoryProvider } = await import(
    '~/data/providers/businessApplicationRepositoryProvider'
  );
  const ticket = await container.read(businessApplicationRepositoryProvider).panelTicket('mst_first');
  await loginWithAppTicket(container, ticket);
  const business = container.read(authControllerProvider);
  expect(AuthState.isSignedIn(business) && business.business?.name).toBe('Arslan Oto');
  const auth = container.read(authControllerProvider.controller);
  await auth.logout();
  expect(await auth.login('zeynep@example.com', 'ravelo123')).toBe(true);
});

test('what was changed after a lost reply stays here; the first application counts, and the page says so', async () => {
  const { container, world, network, draft, status, fill, submissions } = await begin();
  await fill();
  network.deaf = true;
  await draft.advance();
  network.deaf = false;
  draft.texts.name.text = 'Arslan Otomotiv';
  await draft.advance();
  const [first, second] = submissions().map(({ headers }) => headers['idempotency-key']);
  expect(first).not.toBe(second);
  await expect.poll(status).toBe('pending');
  expect(JSON.stringify(container.read(snackMessengerProvider).state)).toContain('değişiklikler eklenmedi');

  reviewApplication(world, 1, 'refuse');
  container.invalidate(businessApplicationProvider);
  await expect.poll(status).toBe('rejected');
  expect(draft.state).toMatchObject({ step: 0, error: undefined, fieldErrors: {} });
  expect(draft.texts.name.text).toBe('Arslan Otomotiv');
});

test('an answer whose reply was lost is given once, and not to the next question', async () => {
  const { container, world, network } = await begin();
  const [account] = world.customerAccounts;
  account!.application = { status: 'info_requested', message: 'Tabelan nerede?' };
  const reply = new ApplicationReply(container, 'Tabelan nerede?');
  reply.text.text = 'Kapının üstünde.';
  network.deaf = true;
  await reply.send();
  network.deaf = false;
  account!.application = { ...account!.application, status: 'info_requested', message: 'Vergi dairen hangisi?' };
  await reply.send();
  expect(account!.application.replies).toEqual(['Kapının üstünde.']);
});

test('a phone counts only as it was proved; once the server has forgotten that, a new code can be asked for', async () => {
  const { world, draft, provePhone, fill } = await begin();
  expect(draft.findMissing()).toBe('phone');
  await provePhone();
  draft.texts.phone.text = '0532 555 01 56';
  expect(draft.isPhoneProved).toBe(false);
  draft.texts.phone.text = '0532 555 01 55';
  expect(draft.isPhoneProved).toBe(true);

  await fill();
  world.phoneTokens.clear();
  await draft.advance();
  expect(draft.state).toMatchObject({ step: 0, fieldErrors: { phone: expect.stringContaining('Yeni kod iste') } });
  expect([draft.isPhoneProved, draft.texts.name.text]).toEqual([false, 'Arslan Oto']);
});

test.each([
  ['district', 1],
  ['tax_no', 2],
  ['categories.0', 0],
])('a refusal of "%s" leads to step %i and says why there', async (field, step) => {
  const { network, draft, fill } = await begin();
  await fill();
  network.intercept = ({ method }) =>
    method === 'POST' ? Response.json({ errors: { [field]: ['Olmaz.'] } }, { status: 422 }) : undefined;
  await draft.advance();
  expect(draft.state).toMatchObject({ step, error: 'Olmaz.', fieldErrors: { [field.split('.')[0]!]: 'Olmaz.' } });
});

test('the place falls back on the last one that the phone knows, and the province of earlier searches stays', async () => {
  const { phone, draft } = await begin({ city: 'Bursa' });
  await draft.advance();
  phone.location.answer = 'deniedForever';
  await draft.locate();
  expect(draft.state.fieldErrors.lat).toMatch(/^Konum izni kapalı/);
  Object.assign(phone.location, { allowed: 'granted', position: undefined });
  await draft.locate();
  expect(draft.state.fieldErrors.lat).toMatch(/^Konum alınamadı. Dükkânın önünde/);
  phone.location.known = { latitude: 39.93, longitude: 32.86, accuracy: 900 };
  await draft.locate();
  expect(draft.state).toMatchObject({ location: { lat: 39.93 }, city: 'Bursa', locating: false, fieldErrors: {} });
});
