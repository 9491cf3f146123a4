import type { Context } from 'hono';

interface Secret {
  /** Whoever holds one of them gets these fields. */
  readonly rights: readonly string[];
  readonly fields: readonly string[];
  /** Where the names mean this, and not something that everybody may see; everywhere when absent. */
  readonly at?: RegExp;
}

const SECRETS: readonly Secret[] = [
  {
    rights: ['customers.phone'],
    fields: [
      'brought_by_phone',
      'customer_phone',
      'delivered_to_phone',
      'owner_phone',
      'recipient_phone',
      'secondary_phone',
      'whatsapp_url',
    ],
  },
  { rights: ['customers.phone'], fields: ['phone'], at: /^\/api\/(customers|quote-requests|search)\b/ },
  {
    rights: ['amounts.view'],
    fields: [
      ...['labor_amount', 'parts_amount', 'discount_amount', 'paid_amount', 'collected_amount'],
      ...['quoted_amount', 'quoted_amount_max', 'discounted_from'],
      ...['unit_price', 'default_price', 'platform_price', 'business_price', 'purchase_price', 'sale_price'],
      ...['discount_try', 'expected_discount_try', 'discount_preview_try'],
      'remaining_total',
    ],
  },
  {
    rights: ['amounts.view'],
    fields: ['amount', 'price', 'total'],
    at: /^\/api\/(approvals|notifications|service-orders|work-catalog|work-items)\b/,
  },
  // What the workshop has earned is a matter of the reports, too.
  { rights: ['amounts.view', 'reports.view'], fields: ['revenue', 'collected', 'by_method'] },
];

/** Takes out of a reply what the member has no right to see. */
export async function withhold(c: Context, permissions: readonly string[]): Promise<void> {
  const secrets = SECRETS.filter(
    ({ rights, at }) => !rights.some((right) => permissions.includes(right)) && (!at || at.test(c.req.path)),
  );
  const withheld = new Set(secrets.flatMap(({ fields }) => fields));
  if (withheld.size === 0 || !c.res.ok || !c.res.headers.get('Content-Type')?.includes('json')) return;
  const shown = JSON.parse(await c.res.text(), (name, value) => (withheld.has(name) ? undefined : value));
  c.res = new Response(JSON.stringify(shown), c.res);
}
