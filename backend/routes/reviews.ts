/*
 * Lets a workshop read, answer and report its reviews and ask customers for new ones. An invite is
 * itself a review row in the state 'invited', and its token makes up the address where the
 * customer writes; besides that there is one open link per workshop data, built from a key in the
 * world. Replies and reports are written onto the same row, which is also the answer. The owner of
 * the vehicle is told through tellOwner about an invite and about the first reply.
 */
import { api, body, type Call, data, member, own, ownRecord, refuse } from '../api.ts';
import { id, oneOf, optional, textUpTo } from '../fields.ts';
import { now } from '../figures.ts';
import { ownerOf, tellOwner } from '../inboxes.ts';
import type { OrderRow } from '../seeds/orders.ts';
import type { ReviewRow } from '../seeds/reviews.ts';
import { find, nextId } from '../world.ts';

/** Asks the customer of a delivered order for a review. Each order has one invite. */
function invite(c: Call, order: OrderRow): ReviewRow {
  const { reviews, customers } = c.var.world;
  // Asking again gives back the row that exists, with its old token, and returns before the owner
  // could be told a second time.
  const invited = own(c, reviews).find(({ service_order_id }) => service_order_id === order.id);
  if (invited) return invited;
  const customer = find(customers, order.customer_id);
  // Consent has to be exactly true; an unknown customer or an unanswered question counts as no.
  const mayAsk = customer?.marketing_consent === true ? 'sent' : 'no_consent';
  // A missing address outranks consent: without an email the state is 'no_email' whatever was
  // agreed. The invite is made in all three cases, but only 'sent' gets a time in
  // invite_emailed_at.
  const email_state = customer?.email ? mayAsk : 'no_email';
  const { name } = c.var.member.business;
  const review: ReviewRow = {
    id: nextId(),
    business_id: order.business_id,
    account_id: ownerOf(c.var.world, order),
    business: { name: String(name) },
    service_order_id: order.id,
    status: 'invited',
    invite_token: crypto.randomUUID(),
    customer_name: order.owner_name,
    email_state,
    invite_emailed_at: email_state === 'sent' ? now() : null,
    created_at: now(),
  };
  reviews.push(review);
  const url = `/yorum/${review.invite_token}`;
  // Doesn't depend on email_state, so the inbox message goes out even where no email may.
  tellOwner(c.var.world, review.account_id, { title: 'Deneyimini paylaş', body: name, url });
  return review;
}

const linkOf = (c: Call) => {
  // The path starts with a slash, so it replaces the whole path of the request and keeps only its
  // origin.
  const url = new URL(`/yorum/acik/${c.var.world.reviewLinkKey}`, c.req.url).href;
  return {
    url,
    wa_text: `Merhaba, işimizden memnun kaldıysanız kısa bir yorum yazar mısınız? ${url}`,
    daily_cap: 10,
    cooldown_days: 30,
    publishes_immediately: false,
  };
};

const reviewOf = (c: Call) => ownRecord(c, c.var.world.reviews, c.req.param('id'), 'Yorum bulunamadı.');

const REASONS = ['personal_data', 'insult', 'fake', 'irrelevant', 'other'];

/** What customers say about the workshop. */
export const reviews = api()
  .get('/reviews', member('reviews.reply'), (c) =>
    data(
      c,
      own(c, c.var.world.reviews).toSorted((a, b) => String(b.created_at).localeCompare(String(a.created_at))),
    ),
  )
  .post('/reviews/:id/reply', member('reviews.reply'), async (c) => {
    const review = reviewOf(c);
    if (review.status !== 'published') refuse(422, 'Yalnız yayındaki yorum yanıtlanır.');
    const { reply_text } = await body(c, { reply_text: textUpTo(1_000) });
    // Has to be asked before the new text is assigned below. A reply that is edited later replaces
    // the text without another message to the owner.
    if (!review.reply_text) {
      const news = { title: 'Yorumuna cevap geldi', body: reply_text, url: '/hesabim/yorumlar' };
      tellOwner(c.var.world, review.account_id, news);
    }
    return data(c, Object.assign(review, { reply_text }));
  })
  .post('/reviews/:id/report', member('reviews.reply'), async (c) => {
    const review = reviewOf(c);
    // The body is checked before the repeated report is refused, so a wrong reason is turned down
    // first.
    await body(c, { reason: oneOf(REASONS), details: optional(textUpTo(1_000)) });
    if (review.reported_by_business) refuse(409, 'Bu yorumu zaten şikâyet ettiniz.');
    return data(c, Object.assign(review, { reported_by_business: true }));
  })
  .get('/reviews/open-link', member('reviews.reply'), (c) => data(c, linkOf(c)))
  .post('/reviews/open-link/rotate', member('reviews.reply'), (c) => {
    // linkOf reads the key from the world, so the answer already holds the new address. The key is
    // the first 8 characters of a UUID.
    c.var.world.reviewLinkKey = crypto.randomUUID().slice(0, 8);
    return data(c, linkOf(c));
  })
  .post('/reviews/invites', member('reviews.reply'), async (c) => {
    const { service_order_id } = await body(c, { service_order_id: id });
    const order = ownRecord(c, c.var.world.serviceOrders, service_order_id, 'İş emri bulunamadı.');
    if (order.status !== 'delivered') refuse(422, 'Yorum daveti araç teslim edilince gönderilir.');
    // A repeated request also ends here with 201 and carries the token of the first invite.
    const { invite_token, email_state, invite_emailed_at } = invite(c, order);
    return data(
      c,
      { invite_token, public_path: `/yorum/${invite_token}`, email_state, emailed_at: invite_emailed_at },
      201,
    );
  });
