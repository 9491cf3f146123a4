import { filledText, type JsonObject, listOf, onlyObject, onlyText } from '~/core/utils/json';

/** What the server advises about a job record. */
export interface JobInsight {
  /** "ok", "warn", "bad" or "info". */
  readonly tone: string;
  readonly text: string;
}

export const JobInsight = {
  tryParse(value: unknown): JobInsight | undefined {
    const json: JsonObject = onlyObject(value) ?? {};
    const text = onlyText(json.text);
    return text === undefined ? undefined : { tone: filledText(json.tone) ?? 'info', text };
  },

  listFrom: (value: unknown): JobInsight[] => listOf(value, JobInsight.tryParse),
};
