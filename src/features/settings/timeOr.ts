/** A time such as "22:00"; the usual one where there is none, or none that a clock can show. */
export function timeOr(text: string | undefined, usual: string): Temporal.PlainTime {
  try {
    return Temporal.PlainTime.from(text ?? usual);
  } catch {
    return Temporal.PlainTime.from(usual);
  }
}
