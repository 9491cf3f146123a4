/*
 * Tries how messages to customers are noted, channel by channel, against the demo server. The
 * tests check the path and body of the request, the entity made from the reply, and the kind of
 * error when noting fails. The last one replaces the server's answers to reach replies the demo
 * does not give.
 */
import { expect, test } from 'vitest';
import { HttpError } from '~/core/network/HttpError';
import { FormatError, StateError } from '~/core/utils/errors';
import { CustomerNotification } from '~/domain/entities/CustomerNotification';
import type { NotificationChannel } from '~/domain/enums/NotificationChannel';
import { signIn, startSession } from '~/testing/session';
import { ApiNotificationRepository } from './ApiNotificationRepository';

const notifications = new ApiNotificationRepository();

/**
 * Builds on the entity's own parsing, so what is not given here has its defaults; the phone number
 * ends up as an empty text.
 */
const message = (channel: NotificationChannel, recipientEmail?: string): CustomerNotification => ({
  ...CustomerNotification.fromJson({ service_order_id: 100, template_type: 'extra_cost_approval' }),
  channel,
  recipientEmail,
});

/**
 * Holds no e-mail address although an empty one is passed in: it must be left out and not sent as
 * ''. The empty phone number does stay.
 */
const body = { template_type: 'extra_cost_approval', recipient_phone: '' };

test.each<[NotificationChannel, string, object, string]>([
  ['whatsapp', 'whatsapp-opened', body, 'openedWhatsapp'],
  ['phoneCall', 'preview', { ...body, channel: 'phone_call' }, 'draft'],
  ['customerLink', 'preview', { ...body, channel: 'customer_link' }, 'draft'],
])('a message by %s is noted', async (channel, path, sent, status) => {
  const { world } = await signIn();
  const noted = await notifications.addNotification(message(channel, ''));
  expect(world.requests.at(-1)).toMatchObject({ path: `/api/service-orders/100/notifications/${path}` });
  expect(world.requests.at(-1)!.body).toStrictEqual(sent);
  expect(noted).toMatchObject({ serviceOrderId: '100', channel, templateType: 'extraCostApproval', status });
  // The list read afterwards must begin with the very note that was returned.
  expect((await notifications.getNotifications('100'))[0]).toEqual(noted);
});

test("an e-mail needs an address, and fails in the server's words without one", async () => {
  await signIn();
  const sent = await notifications.addNotification(message('email', 'ahmet@posta.example'));
  expect(sent).toMatchObject({ channel: 'email', recipientEmail: 'ahmet@posta.example', status: 'sent' });
  // The missing address is found by the server, not by the repository, so its own words must come
  // through.
  await expect(notifications.addNotification(message('email'))).rejects.toEqual(
    new StateError('Müşterinin e-posta adresi yok.'),
  );
});

test('there are no text messages any more, and none of no order', async () => {
  const { world } = await signIn();
  await expect(notifications.addNotification(message('sms'))).rejects.toEqual(
    new StateError('SMS kanalı kaldırıldı; müşteriye e-posta ile gönderin.'),
  );
  expect(await notifications.getNotifications()).toEqual([]);
  // Both calls end before the network: the text message is refused and the list without an order
  // is empty at once.
  expect(world.requests).toEqual([]);
});

test('a note that the server does not confirm is an error', async () => {
  const { network } = startSession();
  // The call succeeds, but without the `notification` that the repository reads, so it must not
  // pass for a note.
  network.intercept = () => Response.json({ data: { whatsapp_url: 'https://wa.example' } });
  await expect(notifications.addNotification(message('whatsapp'))).rejects.toBeInstanceOf(FormatError);
  // Phone calls are noted through `api`, where a refusal stays an `HttpError`; an e-mail refused
  // through `ops` becomes a `StateError`.
  network.intercept = () => Response.json({ message: 'Bu işlem için yetkiniz yok.' }, { status: 403 });
  await expect(notifications.addNotification(message('phoneCall'))).rejects.toBeInstanceOf(HttpError);
});
