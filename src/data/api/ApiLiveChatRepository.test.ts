/*
 * Follows a support chat from its start to its end on the simulated backend, then feeds the
 * repository sparse and failing replies. The token that start returns is what the later calls of a
 * chat depend on.
 */
import { expect, test } from 'vitest';
import { HttpError } from '~/core/network/HttpError';
import { LiveChatNotFound } from '~/domain/entities/LiveChatNotFound';
import { LiveChatState } from '~/domain/entities/LiveChatState';
import { signIn } from '~/testing/session';
import { ApiLiveChatRepository } from './ApiLiveChatRepository';

const chats = new ApiLiveChatRepository();
/**
 * The blank address has to arrive as null, and formMs under the name form_ms.
 */
const form = { name: 'Kemal', topic: 'problem', message: 'Etiket basılmıyor', email: ' ', formMs: 9_000 };

test('a chat goes on under its token, gives what is new, and ends for good', async () => {
  const { world } = await signIn();
  expect(await chats.online()).toBe(true);
  const { token, snapshot } = await chats.start(form);
  expect(world.requests.at(-1)!.body).toStrictEqual({
    name: 'Kemal',
    topic: 'problem',
    message: 'Etiket basılmıyor',
    email: null,
    source: 'mobile',
    website: '',
    form_ms: 9_000,
  });
  expect(snapshot).toMatchObject({ online: true, chat: { topicLabel: 'Problem', emailSet: false } });
  const first = snapshot.messages.at(-1)!;
  expect(first).toMatchObject({ sender: 'visitor', body: form.message });

  const sent = await chats.send(token, 'Yazıcı açık');
  // Polling gives only what came after the id passed in, so the visitor's first message is not
  // repeated.
  expect((await chats.poll(token, first.id)).messages).toEqual([sent]);
  Object.assign(world.supportChats[0]!.messages.at(-1)!, { at: '2025-03-05T10:00:00Z' });
  // Past the visitor's second message there is just the answer of the support.
  expect((await chats.poll(token, sent.id)).messages).toMatchObject([{ sender: 'support' }]);

  await chats.close(token);
  expect(LiveChatState.isOpen((await chats.poll(token, 0)).chat)).toBe(false);
  // With the chat gone from the backend, each call that needs its token reports LiveChatNotFound.
  world.supportChats = [];
  for (const request of [chats.poll(token, 0), chats.send(token, 'x'), chats.close(token)]) {
    await expect(request).rejects.toBeInstanceOf(LiveChatNotFound);
  }
});

test('a chat without a token is one too; a missing address is no ended chat', async () => {
  const { network, world } = await signIn();
  // The entry 1 is no object and is dropped. The message without a sender becomes one of the
  // system, and the id '4' is read as 0 because it is a text.
  network.intercept = () =>
    Response.json({ data: { messages: [1, { id: 3 }, { id: '4', sender: 'agent' }] } }, { status: 201 });
  const { token, snapshot } = await chats.start(form);
  expect([token, snapshot]).toMatchObject([
    '',
    {
      online: false,
      chat: { status: 'open' },
      messages: [
        { id: 3, sender: 'system' },
        { id: 0, sender: 'agent' },
      ],
    },
  ]);
  // The simulated server answers again. It may refuse the poll; what counts is that the header is
  // sent even when the token is empty.
  network.intercept = undefined;
  await chats.poll(token, 0).catch(() => {});
  expect(world.requests.at(-1)!.headers).toHaveProperty('x-support-chat-token', '');
  // These two calls belong to no existing chat, so a 404 stays an HttpError.
  network.intercept = () => Response.json({}, { status: 404 });
  for (const request of [chats.online(), chats.start(form)]) await expect(request).rejects.toBeInstanceOf(HttpError);
});
