/*
 * Stores the trade forms that workshops fill in for their service orders and derives further
 * things from them. A record holds raw answers by field code; show joins them with the form's
 * catalogue entry to give labels, units and advice, and most routes answer through it. Saving runs
 * through checkAnswers, and both adding and changing stop once the order is closed. From a stored
 * record, other routes create work items or a link for approving a colour. Sound recordings and
 * the catalogue search stand beside this without touching the records.
 */
import type { ConditionMap, FieldMap, FormMap } from '../../src/features/job_forms/catalog/fields.ts';
import { addToOrder, api, body, type Call, data, member, ofOrder, orderOf, ownRecord, query, refuse } from '../api.ts';
import { type Field, flag, oneOf, optional, text, texts, upload, wholeBetween } from '../fields.ts';
import { isClosed } from '../figures.ts';
import { adviceOn } from '../jobAdvice.ts';
import { formOf, type JobRecordRow, type openForms } from '../seeds/jobForms.ts';
import type { OrderRow } from '../seeds/orders.ts';
import { find, nextId } from '../world.ts';

type Answers = Record<string, unknown>;

const MOST_BYTES = 2 * 1024 * 1024;

const answers: Field<Answers> = {
  wanted: 'eksiksiz',
  // Takes any plain object and copies its top level; which codes belong in it isn't checked here.
  // Undefined stands for an unusable value.
  read: (sent) => (typeof sent === 'object' && !Array.isArray(sent) ? { ...sent } : undefined),
};

const recordOf = (c: Call) => ownRecord(c, c.var.world.jobRecords, c.req.param('id'), 'Meslek formu bulunamadı.');

/**
 * A form that the catalogue doesn't know gives an empty list, so its records can still be shown,
 * just without entries.
 */
const fieldsOf = (form?: FormMap): readonly FieldMap[] => form?.sections.flatMap(({ fields }) => fields) ?? [];

/**
 * Handles single and multiple choice alike, and follows the order of the options, not of the
 * answer: options a 'Ön' and b 'Arka' with the answer ['b', 'a'] give 'Ön, Arka'. Where no option
 * matches, as with free text, there is no label.
 */
function labelOf({ options = [] }: FieldMap, answer: unknown): string | undefined {
  const chosen = options.filter(({ value }) => (Array.isArray(answer) ? answer.includes(value) : answer === value));
  return chosen.map(({ label }) => label).join(', ') || undefined;
}

/**
 * Takes the call first and returns a function of the record, so that it can be handed to map.
 */
const show = (c: Call) => (record: JobRecordRow) => {
  const { id, trade_key, form_code, values, share, color_link, customer_confirmed_at } = record;
  const form = formOf(trade_key, form_code);
  // Entries follow the form's own order, and answers under codes that the form lacks are left out.
  // The advice below sees the same fields.
  const answered = fieldsOf(form).filter(({ code }) => code in values);
  return {
    id,
    trade_key,
    form_code,
    form_version: form?.version,
    form_title: form?.title,
    locked: isClosed(find(c.var.world.serviceOrders, record.service_order_id)),
    entries: answered.map((field) => ({
      code: field.code,
      label: field.label,
      type: field.type,
      unit: field.unit,
      rows: field.rows,
      value: values[field.code],
      value_label: labelOf(field, values[field.code]),
      share: share.includes(field.code),
    })),
    ...adviceOn(answered, values),
    color_approval: { requested: values.renk_onayi_iste === true, link_active: color_link !== null },
    customer_confirmed_at,
  };
};

/** What the order tells already. */
function prefillOf({ parts_to_change, changed_parts, initial_inspection_notes }: OrderRow) {
  // Picks trouble codes out of free text: 'P0301 ve P0420 var' gives 'P0301, P0420', while P03011
  // is passed over because of the word boundary. String() turns missing notes into a word without
  // any code in it.
  const codes = String(initial_inspection_notes).match(/\b[PBCU]\d{4}\b/g) ?? [];
  return { parca_adi: parts_to_change ?? changed_parts, obd_kodlari: codes.join(', ') };
}

function formsFor(c: Call, order: OrderRow, vehicleKind: string) {
  // Matches the refusal on saving: a closed order offers no form that could not be stored anyway.
  if (isClosed(order)) return [];
  const open = (c.var.member.business.job_forms ?? []) as ReturnType<typeof openForms>;
  // A form that has left the catalogue yields undefined here and so drops out of the offer.
  const fits = ({ trade_key, form_code }: (typeof open)[number]) =>
    formOf(trade_key, form_code)?.vehicle_kinds.some((kind) => kind === vehicleKind);
  return open.filter(fits).map((form) => ({ ...form, prefill: prefillOf(order) }));
}

/** Refuses what lacks an answer that the form can't do without. */
function checkAnswers(form: FormMap, values: Answers): void {
  // Conditions are tested against the answers being sent, not those stored before, and strictly: a
  // condition for true isn't met by the text 'true'.
  const isAsked = (when?: ConditionMap) => !when || values[when.field] === when.equals;
  // A field is asked only if its section is shown as well, so a required field in a hidden section
  // never blocks saving.
  const asked = form.sections
    .filter(({ visible_when }) => isAsked(visible_when))
    .flatMap(({ fields }) => fields.filter(({ visible_when }) => isAsked(visible_when)));
  // Tests for the code's presence and not for the value, so false and 0 count as answers.
  const missing = asked.filter(({ code, required }) => required && !(code in values));
  if (missing.length === 0) return;
  // Shaped as a list of messages under each field's code, so several missing fields are reported
  // in one go.
  const errors = missing.map(({ code, label }) => [code, [`${label} alanı zorunludur.`]]);
  refuse(422, 'The given data was invalid.', { errors: Object.fromEntries(errors) });
}

/** What trades write down about their jobs. */
export const jobForms = api()
  .get('/service-orders/:id/job-records', member(), (c) => {
    const order = orderOf(c);
    const vehicle_kind = String(find(c.var.world.vehicles, order.vehicle_id)?.vehicle_kind ?? 'car');
    const records = ofOrder(c, c.var.world.jobRecords).map(show(c));
    return data(c, { records, available_forms: formsFor(c, order, vehicle_kind), vehicle_kind });
  })
  .post('/service-orders/:id/job-records', member(), async (c) => {
    const sent = await body(c, { trade_key: text, form_code: text, values: answers, share: texts });
    // refuse never returns, which lets it stand to the right of ?? and leaves form defined from
    // here on.
    const form = formOf(sent.trade_key, sent.form_code) ?? refuse(422, 'Bu form artık kullanılmıyor.');
    if (isClosed(orderOf(c))) refuse(422, 'Kapanmış iş emrine form eklenemez.');
    checkAnswers(form, sent.values);
    const record = { ...sent, color_link: null, customer_confirmed_at: null };
    return data(c, show(c)(addToOrder(c, c.var.world.jobRecords, record)), 201);
  })
  .put('/job-records/:id', member(), async (c) => {
    const record = recordOf(c);
    if (show(c)(record).locked) refuse(422, 'Araç teslim edildiği için form değiştirilemez.');
    const sent = await body(c, { values: answers, share: texts });
    // The form comes from the stored record, because this route doesn't read trade_key or
    // form_code and a record can't change its form.
    checkAnswers(formOf(record.trade_key, record.form_code)!, sent.values);
    // Changes the stored row in place. The sent values replace the old ones as a whole, so a code
    // left out is gone, while color_link and customer_confirmed_at stay.
    return data(c, show(c)(Object.assign(record, sent)));
  })
  .post('/job-records/:id/work-plan', member('work_items.manage'), (c) => {
    const { workItems } = c.var.world;
    const record = recordOf(c);
    const { service_order_id, business_id } = record;
    // Names are compared within the same order, so asking again adds only what is missing: with 2
    // of 3 planned items present, one is added, and the next request gets 409.
    const isThere = (name: string) =>
      workItems.some((item) => item.service_order_id === service_order_id && item.name === name);
    const plan = show(c)(record).work_plan.filter(({ label }) => !isThere(label));
    if (plan.length === 0) refuse(409, 'Bu iş kalemleri zaten ekli.');
    for (const { label: name, quantity } of plan) {
      const item = { name, quantity, unit: null, unit_price: null, total: null, status: 'planned', measurements: [] };
      workItems.push({ ...item, id: nextId(), service_order_id, business_id });
    }
    return c.json({ message: `${plan.length} iş kalemi eklendi.` }, 201);
  })
  .post('/job-records/:id/color-approval-link', member('work_items.manage'), (c) => {
    const record = recordOf(c);
    if (record.values.renk_onayi_iste !== true) refuse(422, 'Bu formda renk onayı istenmemiş.');
    if (record.customer_confirmed_at) refuse(409, 'Müşteri rengi zaten onayladı.');
    // A new request writes over the former key, so a record has one link at most.
    record.color_link = crypto.randomUUID();
    return data(c, { url: `https://ravelo.example/renk-onayi/${record.color_link}` }, 201);
  })
  .post('/service-orders/:id/job-record-audios', member(), async (c) => {
    const { file, ...sound } = await body(c, { file: upload, duration_ms: wholeBetween(1, 10_000), no_speech: flag });
    if (!file.type.startsWith('audio/')) refuse(422, 'Dosya bir ses kaydı olmalıdır.');
    if (file.size > MOST_BYTES) refuse(422, 'Ses kaydı en çok 2 MB olabilir.');
    if (!sound.no_speech) refuse(422, 'Konuşma içeren kayıt yüklenemez.');
    return data(c, { id: addToOrder(c, c.var.world.jobAudios, { ...sound, file }).id }, 201);
  })
  .get('/catalog/search', member(), (c) => {
    const { kind, q } = query(c, { kind: oneOf(['product', 'part', 'tire']), q: optional(text) });
    const wanted = (q ?? '').toLocaleLowerCase('tr');
    const isHit = (item: { kind: string; label: string }) =>
      item.kind === kind && item.label.toLocaleLowerCase('tr').includes(wanted);
    return data(c, c.var.world.catalogItems.filter(isHit));
  });
