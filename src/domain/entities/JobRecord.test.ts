/*
 * Checks that `JobRecord.fromJson` tolerates unsound fields but refuses a record whose version is
 * not a number.
 */
import { expect, test } from 'vitest';
import { JobRecord } from './JobRecord';

test('a record is read as far as it is sound', () => {
  const record = JobRecord.fromJson({
    id: 7,
    form_code: 'boya_islem',
    form_title: null,
    locked: 1,
    entries: [{ code: 'km', value: 1 }, 'x', { code: 'km', value: 2, share: true }, { code: 5, share: 'yes' }],
    insights: [{ text: 'Fırını ölçün.' }, { tone: 'bad', text: 3 }],
    approval_candidates: [{ label: 'Kaput' }, {}],
    work_plan: [{ label: 'Boya', quantity: 2 }, 'x', { label: 'Cila' }],
    color_approval: { requested: true, link_active: 'yes' },
    customer_confirmed_at: 1_741_338_300,
  });
  // Flags must be real booleans, so `locked: 1` and `link_active: 'yes'` give false; the
  // confirmation time is a number, not text, and does not count either.
  expect(record).toMatchObject({
    id: '7',
    tradeKey: '',
    formTitle: 'boya_islem',
    locked: false,
    insights: [{ tone: 'info', text: 'Fırını ölçün.' }],
    approvalCandidates: [{ label: 'Kaput' }],
    workPlan: ['Boya × 2', 'Cila'],
    colorApprovalRequested: true,
    colorLinkActive: false,
    customerConfirmed: false,
  });
  // "km" was answered twice and the later value wins; the numeric code 5 becomes a text key.
  expect(JobRecord.values(record)).toEqual({ km: 2, 5: undefined });
  // Sharing takes exactly `true`, so the entry with "yes" stays out.
  expect([...JobRecord.shared(record)]).toEqual(['km']);
});

test('a record of no readable version is refused', () => {
  expect(() => JobRecord.fromJson({ id: 7, form_version: '2' })).toThrow('a number was expected');
});
