import { FormatError } from '~/core/utils/errors';
import { filledText, isTrue, type JsonObject, listOf, onlyObject, onlyText, records, text } from '~/core/utils/json';
import type { FieldNames } from '~/domain/changes/FieldNames';
import { ApprovalCandidate } from './ApprovalCandidate';
import { JobInsight } from './JobInsight';
import { entryText } from './job_forms/entryText';

/** A job form that was filled in for an order. */
export interface JobRecord {
  readonly id: string;
  readonly tradeKey: string;
  readonly formCode: string;
  readonly formTitle: string;
  /** It may no longer be edited. */
  readonly locked: boolean;
  /** One for each answer: "code", "label", "type", "value" and what it takes to show them. */
  readonly entries: readonly Readonly<JsonObject>[];
  readonly insights: readonly JobInsight[];
  readonly approvalCandidates: readonly ApprovalCandidate[];
  /** The work that follows from it, as it is shown: "Kaput değişimi × 1". */
  readonly workPlan: readonly string[];
  readonly colorApprovalRequested: boolean;
  /** A link was sent to the customer, and can still be used. */
  readonly colorLinkActive: boolean;
  /** The customer has agreed to the colour. */
  readonly customerConfirmed: boolean;
}

/** What can be changed in a record that was filed. */
export interface FiledForm {
  readonly id: string;
  /** The answers by the codes of their fields. */
  readonly values: Readonly<JsonObject>;
  /** The codes of those that the customer may see. */
  readonly share: readonly string[];
}

/** Nobody can say what is in a record whose version can't be read. */
function checkVersion(version: unknown): void {
  const isThere = version !== undefined && version !== null;
  if (isThere && typeof version !== 'number') throw new FormatError('a number was expected');
}

/** Looked up among the order's work, too. */
const plannedWork = ({ label, quantity }: JsonObject) => [label, quantity].map(text).filter(Boolean).join(' × ');

export const JobRecord = {
  /** Each answer goes by what the form asks. One that is gone by now has no question any more. */
  fieldNames: ({ values }: FiledForm, entries: JobRecord['entries'] = []): FieldNames<FiledForm> => ({
    id: undefined,
    values: {
      ...Object.fromEntries(Object.keys(values).map((code) => [code, 'Bir cevap'])),
      ...Object.fromEntries(entries.map((entry) => [text(entry.code), [text(entry.label), () => entryText(entry)]])),
    },
    // What two members tick comes together.
    share: undefined,
  }),

  fromJson(json: JsonObject): JobRecord {
    checkVersion(json.form_version);
    const { requested, link_active } = onlyObject(json.color_approval) ?? {};
    return {
      id: text(json.id),
      tradeKey: text(json.trade_key),
      formCode: text(json.form_code),
      formTitle: filledText(json.form_title) ?? text(json.form_code),
      locked: isTrue(json.locked),
      entries: listOf(json.entries, onlyObject),
      insights: JobInsight.listFrom(json.insights),
      approvalCandidates: ApprovalCandidate.listFrom(json.approval_candidates),
      workPlan: records(json.work_plan, plannedWork),
      colorApprovalRequested: isTrue(requested),
      colorLinkActive: isTrue(link_active),
      customerConfirmed: onlyText(json.customer_confirmed_at) !== undefined,
    };
  },

  /** The answers by the codes of their fields. */
  values: ({ entries }: JobRecord): JsonObject =>
    Object.fromEntries(entries.map(({ code, value }) => [text(code), value])),

  /** The codes of what the customer may see. */
  shared: ({ entries }: JobRecord): Set<string> =>
    new Set(entries.filter(({ share }) => share === true).map(({ code }) => text(code))),

  filed: (record: JobRecord): FiledForm => ({
    id: record.id,
    values: JobRecord.values(record),
    share: [...JobRecord.shared(record)],
  }),
};
