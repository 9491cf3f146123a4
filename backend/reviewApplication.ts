/*
 * Decides a vehicle owner's application and, on approval, turns the applicant into the owner of a
 * new workshop. `reviewApplication` finds the account and replaces its `application` with the
 * outcome; `openWorkshop` does the approval, adding user, business, membership, directory entry
 * and showcase to the world in one go. The customer account is then linked to the new user.
 */
import type { Row } from './Row.ts';
import type { ApplicationRow, CustomerAccountRow, SentApplication } from './seeds/customerAccounts.ts';
import type { ListedWorkshop } from './seeds/directory.ts';
import { openForms } from './seeds/jobForms.ts';
import { membership } from './seeds/people.ts';
import { nextId, type World } from './world.ts';

/**
 * The type and the check `isDecision` both come from this list. A word added here needs a branch
 * of its own in `reviewApplication`, whose last `else` treats whatever remains as a refusal.
 */
const DECISIONS = ['approve', 'ask', 'refuse'] as const;
export type Decision = (typeof DECISIONS)[number];

export const isDecision = (text: string): text is Decision => DECISIONS.some((decision) => decision === text);

/** What the review team decides about a vehicle owner's application, with its words for the applicant. */
export function reviewApplication(
  world: World,
  accountId: number,
  decision: Decision,
  message?: string,
): ApplicationRow | undefined {
  const row = world.customerAccounts.find(({ id }) => id === accountId);
  const { application } = row ?? {};
  // An approved application is closed, otherwise a second approval would open a second workshop.
  // One that was refused or sent back can still be decided again.
  if (!row || !application?.sent || application.status === 'approved') return undefined;
  if (decision === 'approve') row.application = openWorkshop(world, row, application.sent);
  else if (decision === 'ask') {
    // The spread keeps `sent`, without which a later approval would have nothing to build the
    // workshop from.
    row.application = { ...application, status: 'info_requested', message: message ?? 'Dükkânının tabelasını da çek.' };
  } else row.application = { ...application, status: 'rejected', message: message ?? 'Vergi levhası okunmuyor.' };
  return row.application;
}

/** Everything that a new workshop begins with: its owner, its record and its place in the directory. */
function openWorkshop(world: World, row: CustomerAccountRow, sent: SentApplication): ApplicationRow {
  const { name, phone, city, district, address, category, lat, lng, tax_no } = sent;
  const { email, password } = row;
  // E-mail address and password come from the customer account, so the applicant signs in to the
  // workshop with what they already use; name and phone come from the application.
  const owner = { id: nextId(), full_name: sent.full_name, phone, email, password, is_active: true };
  // The first business serves as the template, so the world must hold at least one. What follows
  // the spread overrides it, and has to stay after it; fields not named here keep the template's
  // values.
  const business: Row = {
    ...world.businesses[0]!,
    ...{ id: nextId(), name, phone, city, district, address, tax_number: tax_no ?? null },
    ...{ categories: [category], work_trades: [category], job_forms: openForms(category) },
    referral_code: `YENI${nextId()}`,
    shared_history: { sharing: true, can_read: true, legacy_enabled: false },
  };
  // Built from the id, so two workshops of the same name still get different addresses: id 42
  // gives "isletme-42".
  const slug = `isletme-${business.id}`;
  const listed: ListedWorkshop = {
    ...{ slug, name, city, district, address, categories: [category], lat, lng, number: business.id },
    ...{ rating_avg: null, rating_count: 0, rating_note: 'Henüz yorum yok' },
    // Nothing has been written about it yet.
    ...{ basic_listing: true, field_unclaimed: false },
  };
  world.users.push(owner);
  world.businesses.push(business);
  world.memberships.push(membership(nextId(), owner.id, business.id, 'owner'));
  world.listedWorkshops.push(listed);
  world.showcases.set(business.id, { slug, lat, lng });
  // Both fields hold the id of the new user, not that of the business.
  Object.assign(row, { owns: owner.id, linkedUser: owner.id });
  // A fresh object, so a message from an earlier request or refusal is not carried over.
  return { status: 'approved', business: { slug, name }, sent };
}
