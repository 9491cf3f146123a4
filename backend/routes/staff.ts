/*
 * Manages the people of a business and the invites to join it. A person is two rows: the account
 * holds name, phone, email and password, the membership holds role and active state. Routes that
 * change a person start from named, which finds both rows and refuses callers who may not manage
 * that person; rules about owners come after it. Invites have their own rows and go out by email
 * or as a code.
 */
import { api, body, type Call, can, changes, data, member, once, own, ownRecord, refuse } from '../api.ts';
import { email, optional, phone, text } from '../fields.ts';
import type { Row } from '../Row.ts';
import { membership } from '../seeds/people.ts';
import { find, nextId, remove } from '../world.ts';
import { findByLogin, signOutEverywhere, withoutPassword } from './auth.ts';
import { followRole, isAssignable, rolesOf } from './roles.ts';

/** Letters and digits that nobody confuses when reading them aloud. */
const CLEAR = 'ABCDEFGHJKMNPQRSTUVWXYZ23456789';

/**
 * Each random byte picks one of the 31 characters by remainder: 40 % 31 is 9, which is K.
 */
const randomCode = (length: number) =>
  Array.from(crypto.getRandomValues(new Uint8Array(length)), (byte) => CLEAR[byte % CLEAR.length]).join('');

/**
 * The right to manage staff covers everybody but the owner, whose row only the owner may manage.
 */
const mayManage = (c: Call, { user_id, is_owner }: Row) =>
  can(c, 'staff.manage') && (!is_owner || user_id === c.var.member.user.id);

const show = (c: Call) => (row: Row) => ({
  user: withoutPassword(find(c.var.world.users, row.user_id) as Row),
  role: row.role,
  role_key: row.role_key,
  role_label: row.role_label,
  is_active: row.is_active,
  is_business_owner: row.is_owner,
  can_manage: mayManage(c, row),
});

/** The member of staff that the address names, with their account. */
function named(c: Call): { place: Row; user: Row } {
  // The id in the address is text, so the ids are compared as strings.
  const place = own(c, c.var.world.memberships).find((row) => String(row.user_id) === c.req.param('id'));
  const user = find(c.var.world.users, place?.user_id);
  if (!place || !user) refuse(404, 'Personel bulunamadı.');
  if (!mayManage(c, place)) refuse(403, 'Bu personeli yönetme yetkiniz yok.');
  return { place, user };
}

async function givenRole(c: Call): Promise<string> {
  const { role } = await body(c, { role: text });
  // The role must exist for this business and be one the caller may give. Either failure gets the
  // same answer.
  const found = rolesOf(c.var.world, c.var.member.business.id).find(({ key }) => key === role);
  return found && isAssignable(c, found) ? role : refuse(422, 'Bu rol verilemez.');
}

const inviteStates: Readonly<Record<string, string>> = {
  sent: 'E-posta gönderildi, kabul bekleniyor',
  mail_failed: 'E-posta ulaşmadı',
};

/**
 * An invite by code carries no status when it is created, so its status_label is undefined and
 * drops out of the JSON.
 */
const showInvite = (c: Call) => (invite: Row) => ({
  ...invite,
  role_label: rolesOf(c.var.world, invite.business_id).find(({ key }) => key === invite.role)?.label,
  status_label: inviteStates[String(invite.status)],
  can_resend: invite.kind === 'email',
  can_cancel: true,
});

const namedInvite = (c: Call): Row => ownRecord(c, c.var.world.invites, c.req.param('id'), 'Davet bulunamadı.');

async function byEmail(c: Call) {
  const person = await body(c, { full_name: text, email, phone: optional(phone) });
  // An account with this address blocks the invite wherever that person works, because an address
  // is also a login. Open invites are compared within the caller's own.
  const isTaken = findByLogin(c.var.world, person.email);
  if (isTaken) refuse(422, 'Bu e-posta başka bir hesapta kullanılıyor.');
  const isInvited = own(c, c.var.world.invites).some((invite) => invite.email === person.email);
  if (isInvited) refuse(422, 'Bu adrese gönderilmiş bir davet var.');
  return { ...person, kind: 'email', status: 'sent' };
}

function setActive(c: Call, isActive: boolean) {
  const { place } = named(c);
  // Stands after named, since an owner passes that check for their own row and could otherwise
  // switch themselves off.
  if (place.is_owner) refuse(422, 'İşletme sahibinin durumu değiştirilemez.');
  place.is_active = isActive;
  return data(c, show(c)(place));
}

export const staff = api()
  .get('/users', member(), (c) => data(c, own(c, c.var.world.memberships).map(show(c))))
  .get('/users/invites', member('staff.manage'), (c) => data(c, own(c, c.var.world.invites).map(showInvite(c))))
  .post('/users/invites', member('staff.manage'), once, async (c) => {
    const role = await givenRole(c);
    // The body is read in steps: the role, then whether there is an address at all, and the
    // remaining fields only for an email invite. Without an address the invite gets a code such as
    // IC- and six characters.
    const { email: address } = await body(c, { email: optional(email) });
    const means = address ? await byEmail(c) : { kind: 'code', code: `IC-${randomCode(6)}` };
    const invite = { ...means, id: nextId(), business_id: c.var.member.business.id, role };
    c.var.world.invites.push(invite);
    const message = address ? 'Davet e-postası gönderildi.' : undefined;
    return c.json({ data: showInvite(c)(invite), message }, 201);
  })
  .post('/users/invites/:id/resend', member('staff.manage'), (c) => {
    const invite = namedInvite(c);
    invite.status = 'sent';
    return c.json({ data: showInvite(c)(invite), message: 'Davet e-postası yeniden gönderildi.' });
  })
  .delete('/users/invites/:id', member('staff.manage'), (c) => {
    const { world } = c.var;
    const invite = namedInvite(c);
    remove(world, 'invites', invite.id);
    return c.json({ message: 'Davet iptal edildi.' });
  })
  .put('/users/:id', member('staff.manage'), async (c) => {
    const { user } = named(c);
    const sent = await changes(c, { full_name: text, phone, email: optional(email) });
    // Phone and email both serve as logins, so neither may lead to another account. Finding the
    // same user is fine, which lets people send their current values again. The loop ends before
    // anything is assigned, so a refusal leaves the account as it was.
    for (const login of [sent.phone, sent.email]) {
      const namesake = login && findByLogin(c.var.world, login);
      if (namesake && namesake !== user) refuse(422, 'Bu telefon ya da e-posta başka bir hesapta kullanılıyor.');
    }
    return data(c, withoutPassword(Object.assign(user, sent)));
  })
  .put('/users/:id/role', member('staff.manage'), async (c) => {
    const { place } = named(c);
    if (place.is_owner) refuse(422, 'İşletme sahibinin rolü değiştirilemez.');
    // These values are taken from the old row because membership builds a fresh one for the new
    // role, and that overwrites the old.
    const { id, user_id, business_id, is_active } = place as Row & { user_id: number; business_id: number };
    const role = await givenRole(c);
    // is_active goes last so that it wins over what membership sets: a change of role must not
    // switch a deactivated person back on.
    Object.assign(place, membership(id, user_id, business_id, role), { is_active });
    return data(c, show(c)(followRole(c.var.world, place)));
  })
  .put('/users/:id/activate', member('staff.manage'), (c) => setActive(c, true))
  .put('/users/:id/deactivate', member('staff.manage'), (c) => setActive(c, false))
  .post('/staff/:id/reset-password', member('staff.manage'), (c) => {
    const { place, user } = named(c);
    if (place.is_owner) refuse(422, 'İşletme sahibinin şifresi buradan sıfırlanamaz.');
    user.password = randomCode(10);
    signOutEverywhere(c.var.world, user);
    // The temporary password is sent back in this answer so that the caller can pass it on.
    return data(c, { temporary_password: user.password });
  });
