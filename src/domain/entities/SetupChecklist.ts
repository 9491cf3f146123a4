import { isObject, isTrue, listOf, onlyInteger, text } from '~/core/utils/json';

/** One of the first things to do in the app. */
export interface SetupStep {
  readonly key: string;
  readonly label: string;
  readonly state: 'done' | 'todo';
}

/** How far a new workshop has come with them. */
export interface SetupChecklist {
  readonly done: number;
  readonly total: number;
  readonly complete: boolean;
  /** A dealer looks after the workshop, and sees how far it is. */
  readonly hasDealer: boolean;
  readonly steps: readonly SetupStep[];
}

const readStep = (json: unknown): SetupStep | undefined =>
  isObject(json)
    ? { key: text(json.key), label: text(json.label), state: json.state === 'done' ? 'done' : 'todo' }
    : undefined;

export const SetupChecklist = {
  /** None without a list of steps. */
  tryParse(json: unknown): SetupChecklist | undefined {
    if (!isObject(json) || !Array.isArray(json.steps)) return undefined;
    return {
      done: onlyInteger(json.done) ?? 0,
      total: onlyInteger(json.total) ?? 0,
      complete: isTrue(json.complete),
      hasDealer: isTrue(json.has_dealer),
      steps: listOf(json.steps, readStep),
    };
  },
};
