import type { JsonObject } from '~/core/utils/json';
import type { OpenJobForm } from '~/domain/entities/OpenJobForm';
import { jobFormCatalog } from './catalog';
import { JobFormDef } from './JobFormDef';
import { prefillFor } from './prefillFor';

/** A form that can be filled in. */
export interface ResolvedJobForm {
  readonly tradeKey: string;
  readonly def: JobFormDef;
  readonly hints: readonly string[];
  readonly prefill: Readonly<JsonObject>;
}

/** Those of the open forms that this app knows. The catalogue comes with it, so only pages of job forms ask. */
export const resolveOpenForms = (openForms: readonly OpenJobForm[]): ResolvedJobForm[] =>
  openForms.flatMap(({ tradeKey, formCode, hints, prefill }) => {
    const forms = jobFormCatalog.get(tradeKey) ?? [];
    return forms
      .filter(({ code }) => code === formCode)
      .map((form) => JobFormDef.fromMap(form))
      .map((def) => ({ tradeKey, def, hints, prefill: prefillFor(def, prefill) }));
  });
