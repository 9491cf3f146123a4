/*
 * Takes a customer account from applying as a business to entering the business panel. The phone
 * check hands out a token, the application spends it, a reply answers a request for more
 * information, and an approved account can fetch a ticket for the panel. The application lives on
 * the account's own row, and its status decides which of these steps is open. Decisions arrive
 * through the last route, at the paths that printReview gives to printDecisions.
 */
import { businessCategories } from '../../src/domain/enums/businessCategories.ts';
import { api, body, type Call, data, once, refuse } from '../api.ts';
import { between, flag, id, oneOf, optional, phone, text, textUpTo, upload, words } from '../fields.ts';
import { printDecisions } from '../printDecisions.ts';
import { type Decision, isDecision, reviewApplication } from '../reviewApplication.ts';
import type { ApplicationRow, CustomerAccountRow } from '../seeds/customerAccounts.ts';
import { digits } from './auth.ts';
import { settledCustomer } from './customerAccount.ts';

/**
 * The form's literal name for the field. The application stores the choice again as plain
 * category, so readers need not know this spelling.
 */
const CATEGORY = 'categories[0]';

const APPLICATION = {
  full_name: text,
  tc_no: text,
  phone,
  phone_verification_token: text,
  name: textUpTo(120),
  [CATEGORY]: oneOf(businessCategories.map(({ key }) => key)),
  lat: between(-90, 90),
  lng: between(-180, 180),
  city: text,
  district: text,
  address: text,
  industrial_site_id: optional(id),
  block: optional(textUpTo(40)),
  unit: optional(textUpTo(40)),
  tax_no: optional(text),
  no_tax_plate: flag,
  tax_plate: optional(upload),
  photo: optional(upload),
  phone_public: flag,
  invoice_title: textUpTo(150),
  tax_office: optional(textUpTo(80)),
  invoice_address: optional(text),
  accept_legal: flag,
  source: text,
};

const ETA = 'Ortalama 1 saat içinde sonuçlanır.';

/**
 * Leaves out what the applicant sent and replied; the rest of the application goes back to the
 * client.
 */
const show = ({ sent, replies, ...told }: ApplicationRow) => told;

/**
 * Typed by Decision, so a decision added there does not compile until it has a label here.
 */
const DECISIONS: Readonly<Record<Decision, string>> = { approve: 'Onayla', ask: 'Bilgi iste', refuse: 'Reddet' };

/**
 * Runs after an application and again after a reply, since both put the status back to pending and
 * need a new decision. The path holds the id of the account, which the decision route reads as
 * :account.
 */
function printReview(c: Call, { id, name, application }: CustomerAccountRow) {
  printDecisions(
    c,
    `İşletme başvurusu, ${name} (${application?.sent?.name})`,
    `business-applications/${id}`,
    DECISIONS,
  );
}

/** How a vehicle owner comes to a workshop's account. */
export const businessApplication = api()
  .get('/public/self-listings/form', (c) => data(c, { sites: c.var.world.industrialSites }))
  .get('/customer-account/business-application', (c) => {
    // An account that never applied gets the status "none" instead of an error, so the client can
    // treat it as one more state.
    const { application } = settledCustomer(c);
    return data(c, application ? show(application) : { status: 'none' });
  })
  .post('/customer-account/business-application', once, async (c) => {
    const row = settledCustomer(c);
    // A rejected application may be followed by a new one. With any other status the account
    // already has an application and gets a 409.
    if (row.application && row.application.status !== 'rejected') {
      refuse(409, 'Zaten bir başvurun var.', { code: 'application_exists' });
    }
    const sent = await body(c, APPLICATION);
    const { phoneTokens } = c.var.world;
    // The token was stored with the digits of the proved number, so the spelling of the phone does
    // not matter, while another number fails. An unknown token gives undefined, which equals no
    // number and is refused in the same way.
    if (phoneTokens.get(sent.phone_verification_token) !== digits(sent.phone)) {
      const expired = ['Telefon doğrulamanın süresi doldu. Yeni kod iste.'];
      refuse(422, 'x', { errors: { phone_verification_token: expired } });
    }
    // Either the photo of the tax plate or the statement that there is none has to come along.
    if (!sent.no_tax_plate && !sent.tax_plate) {
      refuse(422, 'x', { errors: { tax_plate: ['Vergi levhanın fotoğrafını ekle.'] } });
    }
    if (!sent.accept_legal) refuse(422, 'x', { errors: { accept_legal: ['Koşulları kabul etmelisin.'] } });
    // The token is used up after the last check. Deleting it earlier would force somebody who
    // merely forgot the tax plate to prove the phone again.
    phoneTokens.delete(sent.phone_verification_token);
    // Replaces a rejected application completely, including its replies.
    row.application = { status: 'pending', eta_text: ETA, sent: { ...sent, category: sent[CATEGORY] } };
    printReview(c, row);
    return data(c, { application: show(row.application) }, 201);
  })
  .post('/customer-account/business-application/reply', async (c) => {
    const row = settledCustomer(c);
    const { application } = row;
    // Replies are taken solely while information is asked for. Past this point the application is
    // certain to exist, which the spread below relies on.
    if (application?.status !== 'info_requested') {
      refuse(409, 'Başvurun için senden beklenen bir bilgi yok.', { code: 'nothing_asked' });
    }
    const { message, file } = await body(c, { message: optional(words), file: optional(upload) });
    if (!message && !file) refuse(422, 'x', { errors: { message: ['Bir açıklama yaz ya da dosya ekle.'] } });
    // A reply that consists of a file without words is noted as "(dosya)", so the list still shows
    // that an answer came.
    const replies = [...(application.replies ?? []), message ?? '(dosya)'];
    // Back to pending with the message cleared, while what was sent at first is carried over by
    // the spread.
    row.application = { ...application, status: 'pending', message: null, eta_text: ETA, replies };
    printReview(c, row);
    return data(c, show(row.application));
  })
  .post('/customer-account/business-application/panel-ticket', (c) => {
    const { application, owns } = settledCustomer(c);
    // Approval alone is not enough: the account must also own a business, because the ticket
    // stores what it owns.
    if (application?.status !== 'approved' || !owns) refuse(403, 'Onaylanmış bir işletme hesabın yok.');
    const ticket = crypto.randomUUID();
    c.var.world.appTickets.set(ticket, owns);
    return data(c, { panel_ticket: ticket });
  })

  .post('/customer-account/phone-verification/check', async (c) => {
    // Called for its refusals; the row itself is not needed.
    settledCustomer(c);
    const sent = await body(c, { phone, id_token: text });
    const { provedPhones, phoneTokens } = c.var.world;
    // The number proved under this id_token has to be the one typed into the form. Both are
    // reduced to digits before they are compared.
    const proved = provedPhones.get(sent.id_token);
    if (!proved || digits(proved) !== digits(sent.phone)) {
      refuse(422, 'Kod bu numaraya ait değil. Yeni kod iste.', { code: 'phone_mismatch' });
    }
    const token = crypto.randomUUID();
    // Stored as digits because the application route compares against digits.
    phoneTokens.set(token, digits(sent.phone));
    return data(c, { token });
  })

  .get('/business-applications/:account/:decision', (c) => {
    const { account, decision } = c.req.param();
    // Narrows the text from the path to a Decision, as reviewApplication expects.
    if (!isDecision(decision)) refuse(404, 'Böyle bir karar yok.');
    const application = reviewApplication(c.var.world, Number(account), decision, c.req.query('message'));
    return data(c, application ? show(application) : refuse(404, 'Böyle bir başvuru yok.'));
  });
