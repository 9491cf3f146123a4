import { expect, test } from 'vitest';
import { Business } from '~/domain/entities/Business';
import { QuoteRequestDetail } from '~/domain/entities/quote_center/QuoteRequestDetail';
import { User } from '~/domain/entities/User';
import { UserAccess } from '~/domain/entities/UserAccess';
import { quoteOfferStep } from './quoteOfferStep';

const ALL = ['quotes.view', 'quotes.send', 'amounts.view'];
const FRESH = { id: 1, offers_close_at: '2099-01-01T09:00:00Z', can_offer: true };
const offer = (status: string, more = {}) => ({ my_offer: { id: 1, status, ...more } });

const cases: [
  string,
  request: object,
  expected: string | undefined,
  around?: { may?: string[]; receives?: boolean },
][] = [
  ['a new request', {}, 'Teklif ver'],
  ['an offer taken back', offer('withdrawn'), 'Yeniden teklif ver'],
  [
    'an offer taken back too often',
    offer('withdrawn', { revisions_left: 0 }),
    'Düzenleme hakkınız dolduğu için bu talebe yeniden teklif veremezsiniz.',
  ],
  ['an offer that the customer has', offer('submitted'), undefined],
  [
    'without seeing amounts',
    {},
    'Teklif vermek için tutarları görme yetkisi de gerekir; hesabınızda bu yetki yok.',
    { may: ['quotes.view', 'quotes.send'] },
  ],
  [
    'a workshop without requests, banned',
    { offer_blocker: 'quote_center_banned' },
    "İşletmeniz Teklif Merkezi'nden çıkarıldı; teklif veremezsiniz.",
    { receives: false },
  ],
  [
    'a workshop without requests, for a reason that stands elsewhere',
    { offer_blocker: 'dismissed' },
    'Bu hesaba şu an teklif talebi gelmiyor: Teklif Merkezi hesabınızda açık değil.',
    { receives: false },
  ],
  ['too late', { can_offer: false, offers_close_at: '2020-01-01T09:00:00Z' }, 'Teklif süresi doldu.'],
  ['for no reason that the app knows', { can_offer: false }, 'Bu talebe şu an teklif verilemiyor.'],
  ['accepted', { can_offer: false, contact: { phone: '0532' }, ...offer('accepted') }, undefined],
];

test.each(cases)('%s', (_, request, expected, { may = ALL, receives = true } = {}) => {
  const user = { ...User.fromJson({}, '1'), access: UserAccess.fromMembership({ permissions: may }) };
  const business = Business.fromJson({
    id: 1,
    platform_capabilities: { quote_center: true },
    quote_can_offer: receives,
  });
  const now = Temporal.Instant.from('2026-03-01T08:00:00Z');
  const step = quoteOfferStep(QuoteRequestDetail.tryParse({ ...FRESH, ...request })!, user, business, now);
  expect(step?.text).toBe(expected);
});
