import { CrashReporter } from '~/core/monitoring/CrashReporter';
import { FormatError } from '~/core/utils/errors';
import { type JsonObject, list } from '~/core/utils/json';

/** One odd record must not close the page of all others: it is left out, and reported without what it holds. */
export const leavingOut =
  <T>(read: (json: JsonObject) => T) =>
  (json: JsonObject): T[] => {
    try {
      return [read(json)];
    } catch (error) {
      if (!(error instanceof FormatError)) throw error;
      CrashReporter.captureException(error);
      return [];
    }
  };

/** The records of a short list, with or without a `data` envelope around it. `readRecords` reads long ones. */
export const readList = <T>(body: unknown, read: (json: JsonObject) => T): T[] => list(body).flatMap(leavingOut(read));
