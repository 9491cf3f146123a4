/** What was chosen here, with what a colleague has added or taken away since the page was opened. */
export function withColleaguesChoice(
  chosen: readonly string[],
  opened: readonly string[],
  now: readonly string[],
): string[] {
  const isGone = (name: string) => opened.includes(name) && !now.includes(name);
  const isNew = (name: string) => !opened.includes(name) && !chosen.includes(name);
  return [...chosen.filter((name) => !isGone(name)), ...now.filter(isNew)];
}
