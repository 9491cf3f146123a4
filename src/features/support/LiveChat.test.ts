import { expect, onTestFinished, test } from 'vitest';
import { AppRouter } from '~/core/router';
import { SnackMessenger } from '~/core/router/SnackMessenger';
import { authControllerProvider } from '~/features/auth/authControllerProvider';
import { SimulatedTime } from '~/testing/SimulatedTime';
import { startSession } from '~/testing/session';
import { answerChat } from '../../../backend/routes/supportChats';
import { LiveChat } from './LiveChat';
import { liveChatTokenProvider } from './liveChatTokenProvider';

/** The page of a member who has said what it is about, on a clock that the test moves on. */
async function open() {
  const time = new SimulatedTime('2025-03-14T09:00:00Z');
  onTestFinished(time.install());
  const session = startSession({ as: 'owner' });
  const { container, world } = session;
  const auth = container.read(authControllerProvider.controller);
  await time.passUntil(() => !auth.state.initializing);
  const pass = async (seconds: number) => {
    let isOver = false;
    void time.pause(seconds * 1_000).then(() => {
      isOver = true;
    });
    await time.passUntil(() => isOver);
  };
  const router = new AppRouter({ routes: [], notFound: () => null });
  const context = { container, router, messenger: new SnackMessenger(), mounted: true };
  const page = new LiveChat(context);
  onTestFinished(() => page.dispose());
  page.choose('problem');
  page.message.text = 'Yazıcı etiket basmıyor';
  const polls = () => world.requests.filter(({ path }) => path.includes('/current?')).length;
  const bodies = () => page.state.messages.filter(({ sender }) => sender !== 'system').map(({ body }) => body);
  return { ...session, auth, context, page, pass, polls, bodies, token: () => container.read(liveChatTokenProvider) };
}

test('it is asked for news 4 seconds after the last answer, in the foreground and until the chat has ended', async () => {
  const { page, pass, polls, phone, world } = await open();
  await page.start();
  await pass(3.9);
  expect(polls()).toBe(0);
  await pass(8.2);
  expect(polls()).toBe(3);
  expect(page.state.messages.at(-1)).toMatchObject({
    sender: 'support',
    body: expect.stringMatching(/^Merhaba Kemal.*seri numara/),
  });
  phone.hide();
  await pass(60);
  expect(polls()).toBe(3);
  phone.resume();
  await pass(1);
  expect(polls()).toBe(4);
  world.supportChats[0]!.status = 'closed';
  await pass(60);
  expect([polls(), page.state.chat?.status]).toEqual([5, 'closed']);
});

test('whether somebody is there is asked until it is known', async () => {
  const { page, pass, network } = await open();
  network.down = true;
  void page.poll();
  await pass(9);
  expect(page.state.online).toBeUndefined();
  network.down = false;
  await pass(5);
  expect(page.state.online).toBe(true);
});

test('what the support team wrote just before a message of the member is not passed over', async () => {
  const { page, pass, bodies, world } = await open();
  await page.start();
  answerChat(world.supportChats[0]!, 'Hangi yazıcı?');
  page.draft.text = 'Masadaki ';
  await page.send();
  expect([page.draft.text, bodies()]).toEqual(['', ['Yazıcı etiket basmıyor', 'Masadaki']]);
  await pass(5);
  expect(bodies().slice(0, 3)).toEqual(['Yazıcı etiket basmıyor', 'Hangi yazıcı?', 'Masadaki']);
});

test('a message that arrived although its reply was lost is neither left in the draft nor sent again', async () => {
  const { page, pass, bodies, network, backend } = await open();
  const sendUnheard = async () => {
    network.intercept = async (request) => {
      const reply = await backend.fetch(request);
      if (request.method === 'POST') throw new TypeError('Failed to fetch');
      return reply;
    };
    await page.send();
    network.intercept = undefined;
  };
  await page.start();
  page.draft.text = 'Tamam';
  await page.send();
  page.draft.text = 'Tamam';
  network.down = true;
  await page.send();
  network.down = false;
  await pass(5);
  expect([page.draft.text, page.state.chatError]).toEqual(['Tamam', expect.any(String)]);
  await sendUnheard();
  await pass(5);
  expect([page.draft.text, page.state.chatError]).toEqual(['', undefined]);
  page.draft.text = 'Tamam';
  await sendUnheard();
  await page.send();
  expect([page.draft.text, page.state.chatError]).toEqual(['', undefined]);
  expect(bodies().filter((body) => body === 'Tamam')).toHaveLength(3);
});

test('a chat whose beginning got no reply is gone on with, and told what was written since', async () => {
  const { page, network, world, bodies } = await open();
  network.deaf = true;
  await page.start();
  network.deaf = false;
  page.message.text = 'Yazıcı çalışmıyor';
  await page.start();
  expect(world.supportChats).toHaveLength(1);
  expect(bodies()).toEqual(['Yazıcı etiket basmıyor', 'Yazıcı çalışmıyor']);
});

test('a late answer about an earlier chat leaves the next one alone', async () => {
  const { page, pass, network, token, bodies } = await open();
  await page.start();
  const waiting: ((answer: Response) => void)[] = [];
  network.intercept = ({ url }) =>
    url.includes('/current?') ? new Promise((resolve) => waiting.push(resolve)) : undefined;
  await pass(5);
  network.intercept = undefined;
  page.reset();
  page.message.text = 'Başka bir konu';
  await page.start();
  const next = token();
  waiting[0]!(Response.json({}, { status: 404 }));
  await pass(1);
  expect([token(), bodies(), page.state.notice]).toEqual([next, ['Başka bir konu'], undefined]);
});

test('a chat that the server has forgotten leads back to the form, which keeps all but what was sent', async () => {
  const { page, pass, token, world } = await open();
  page.email.text = 'kemal@aydinoto.example';
  await page.start();
  page.draft.text = 'Hâlâ orada mısınız?';
  world.supportChats = [];
  await pass(5);
  expect([token(), page.state]).toEqual([
    undefined,
    expect.objectContaining({ notice: expect.stringContaining('bulunamadı'), topic: 'problem', messages: [] }),
  ]);
  expect([page.name.text, page.email.text]).toEqual(['Kemal Aydın', 'kemal@aydinoto.example']);
  expect([page.message.text, page.draft.text]).toEqual(['Hâlâ orada mısınız?', '']);
});

test('whoever leaves while a chat begins finds it again, but the next member does not', async () => {
  const { page, token, auth, context } = await open();
  const beginning = page.start();
  page.dispose();
  await beginning;
  expect(token()).toBeDefined();

  const again = new LiveChat(context);
  again.choose('idea');
  again.message.text = 'Bir fikrim var';
  const late = again.start();
  await auth.logout();
  await late;
  again.dispose();
  expect(token()).toBeUndefined();
});
