/*
 * Turns the server's JSON for one submitted ad into a flat record and derives from it what can be
 * told about the ad. The status text ties the parts together: reading settles it once, the stage
 * lookup maps it to a step, and the test for a staff reason depends on it. Optional details that
 * did not come stay undefined, so the later helpers check for that before they use them.
 */
import { filledText, integer, type JsonObject, onlyObject } from '~/core/utils/json';

/** An ad on its way through the platform's review. */
export interface AdSubmissionItem {
  readonly id: number;
  readonly packageName: string;
  readonly status: string;
  readonly label: string;
  readonly headline?: string;
  readonly body?: string;
  readonly staffNote?: string;
  readonly pointsSpent?: number;
  readonly impressions?: number;
  readonly clicks?: number;
  readonly measure?: string;
  readonly reviewPromise?: string;
}

/** How far an ad has come: the step, and what stands there instead of the step's own name. */
export interface AdStage {
  readonly step: number;
  readonly note?: string;
}

export const AD_STEPS = ['Taslak', 'İncelemede', 'Onaylandı', 'Yayında', 'Bitti'] as const;

/**
 * Steps count from 0 in the order of AD_STEPS, so "live" gives 3, which is "Yayında". Both lists
 * have to change together, or an ad would stand under the wrong step. Several statuses share a
 * step and differ only by their note.
 */
const STAGES = new Map<string, AdStage>([
  ['in_review', { step: 1 }],
  ['changes_requested', { step: 1, note: 'Düzeltme istendi' }],
  ['rejected', { step: 1, note: 'Reddedildi' }],
  ['withdrawn', { step: 1, note: 'Geri çekildi' }],
  ['approved_waiting', { step: 2 }],
  ['live', { step: 3 }],
  ['paused', { step: 3, note: 'Duraklatıldı' }],
  ['ended', { step: 4 }],
]);

/**
 * A status without an entry, such as the default "draft", falls to step 0, "Taslak", and so does
 * one that is not known here.
 */
export const adStageOf = (status: string): AdStage => STAGES.get(status) ?? { step: 0 };

export const AdSubmissionItem = {
  fromJson(json: JsonObject): AdSubmissionItem {
    const [content, report] = [onlyObject(json.content), onlyObject(json.report)];
    // The display status wins over the plain one. The result also stands in for a missing label
    // below, so it has to be settled before the record is built.
    const status = filledText(json.display_status) ?? filledText(json.status) ?? 'draft';
    return {
      id: integer(json.id) ?? 0,
      packageName: filledText(onlyObject(json.package)?.name) ?? 'Reklam',
      status,
      label: filledText(json.display_label) ?? status,
      headline: filledText(content?.headline),
      body: filledText(content?.body),
      staffNote: filledText(onlyObject(json.decision)?.note),
      pointsSpent: integer(onlyObject(json.boost)?.points_spent),
      impressions: integer(report?.impressions),
      clicks: integer(report?.clicks),
      measure: filledText(report?.measure),
      reviewPromise: filledText(json.review_promise),
    };
  },

  showsReason: ({ status, staffNote }: AdSubmissionItem): boolean =>
    (status === 'rejected' || status === 'changes_requested') && staffNote !== undefined,

  // Both counts must be there, but zero is a count: 0 and 0 give "0 gösterim · 0 tıklama".
  reportLine({ impressions, clicks, measure }: AdSubmissionItem): string | undefined {
    if (impressions === undefined || clicks === undefined) return undefined;
    return `${impressions} ${measure === 'list' ? 'liste gösterimi' : 'gösterim'} · ${clicks} tıklama`;
  },
};
