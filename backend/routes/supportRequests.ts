/*
 * Takes written requests from a business to the support team and lists them with their replies. A
 * request starts as new with no replies, and answerRequest adds one and marks it answered. The
 * categories do three jobs: they limit what may be sent, give the labels, and go out with the
 * list.
 */
import { api, body, member, once, own } from '../api.ts';
import { oneOf, optional, textUpTo } from '../fields.ts';
import { now } from '../figures.ts';
import type { SupportRequestRow } from '../seeds/supportRequests.ts';
import { nextId } from '../world.ts';

const CATEGORIES = [
  { key: 'problem', label: 'Uygulamada sorun', note: 'Hangi ekranda olduğunu ve ekranda ne yazdığını da belirtin.' },
  { key: 'account', label: 'Üyelik ve fatura', note: null },
  {
    key: 'device',
    label: 'Cihazlar',
    note: 'Cihazın arkasındaki seri numarasını yazarsanız daha hızlı yardımcı oluruz.',
  },
  { key: 'idea', label: 'Öneri', note: null },
  {
    key: 'content',
    label: 'Uygunsuz içerik bildirimi',
    note: 'İçeriğin hangi işletmede ya da yorumda olduğunu yazın.',
  },
];

const STATUSES = { new: 'Alındı', in_progress: 'İnceleniyor', answered: 'Yanıtlandı', closed: 'Kapandı' };

/**
 * The message and the phone number are taken out here, so neither the list nor the answer to a new
 * request repeats them.
 */
const show = ({ message, phone, ...request }: SupportRequestRow) => ({
  ...request,
  category_label: CATEGORIES.find(({ key }) => key === request.category)?.label,
  status_label: STATUSES[request.status],
});

/** The support team answers. */
export function answerRequest(request: SupportRequestRow, words: string): void {
  // Replies add up and earlier ones stay. The status becomes answered whatever it was before.
  request.replies.push({ body: words, created_at: now() });
  request.status = 'answered';
}

/** What workshops write to the support team. */
export const supportRequests = api()
  .get('/support-requests', member(), (c) =>
    c.json({ data: own(c, c.var.world.supportRequests).map(show), meta: { categories: CATEGORIES } }),
  )
  .post('/support-requests', member(), once, async (c) => {
    const { phone = null, ...sent } = await body(c, {
      category: oneOf(CATEGORIES.map(({ key }) => key)),
      subject: textUpTo(120),
      message: textUpTo(3_000),
      phone: optional(textUpTo(20)),
      channel: oneOf(['mobile', 'web']),
    });
    // The id is drawn first because the reference is built from it: 57 gives RD-57.
    const id = nextId();
    const request: SupportRequestRow = {
      ...sent,
      phone,
      id,
      business_id: Number(c.var.member.business.id),
      reference: `RD-${id}`,
      created_at: now(),
      status: 'new',
      replies: [],
    };
    // Goes to the front, so the newest request comes first in the list.
    c.var.world.supportRequests.unshift(request);
    const message = `Talebiniz alındı. Referans numaranız: ${request.reference}`;
    return c.json({ message, data: show(request) }, 201);
  });
