/** Those of the parts that are there, in one line. */
export const joined = (parts: readonly (string | number | false | undefined)[], between = ' · '): string =>
  parts.filter(Boolean).join(between);
