/** When tests begin, by the clock of Istanbul: before noon on a working day, or whenever TEST_TIME says. */
export function testStart() {
  const time = process.env.TEST_TIME || '2026-10-14T10:30';
  const start = Date.parse(`${time}+03:00`);
  if (Number.isNaN(start)) throw new Error(`TEST_TIME is to be like "2028-02-29T23:58", not "${time}"`);
  return start;
}

/**
 * Has "now" begin at another moment, and go on from there by as many milliseconds as have `passed`; the function that
 * comes back begins anew. It uses nothing from around it: the end-to-end test sends its text to the page.
 */
export function startClock(start, passed = performance.now.bind(performance)) {
  const SystemDate = Date;
  let from = passed();
  const now = () => Math.floor(start + passed() - from);
  globalThis.Date = class extends SystemDate {
    constructor(...parts) {
      super(...(parts.length === 0 ? [now()] : parts));
    }
    static now = now;
  };
  // Where the browser brings it along, it has a clock of its own.
  if (globalThis.Temporal) {
    const { Instant, Now } = Temporal;
    Now.instant = () => Instant.fromEpochMilliseconds(Date.now());
    Now.zonedDateTimeISO = (zone = Now.timeZoneId()) => Now.instant().toZonedDateTimeISO(zone);
    Now.plainDateTimeISO = (zone) => Now.zonedDateTimeISO(zone).toPlainDateTime();
    Now.plainDateISO = (zone) => Now.zonedDateTimeISO(zone).toPlainDate();
    Now.plainTimeISO = (zone) => Now.zonedDateTimeISO(zone).toPlainTime();
  }
  return () => {
    from = passed();
  };
}
