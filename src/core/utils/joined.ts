const FROM_THE_RIGHT = /[\p{Script=Arabic}\p{Script=Hebrew}]/u;

/** Such a name would turn around the number that follows, unless it stands between these two signs. */
const apart = (part: unknown) => (FROM_THE_RIGHT.test(String(part)) ? `\u2068${part}\u2069` : part);

/** Those of the parts that are there, in one line to be read. Not for what is sent, searched or compared. */
export const joined = (parts: readonly (string | number | false | undefined)[], between = ' · '): string =>
  parts.filter(Boolean).map(apart).join(between);
