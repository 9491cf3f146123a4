const PREFIX = 'İH-';
const LENGTH = 6;

/** What customer and workshop call a request on the phone: 100 is "İH-00002S". */
export function quoteReferenceFor(id: string): string {
  const number = /^\+?\d+$/.test(id) ? BigInt(id) : 0n;
  return PREFIX + (number > 0n ? number.toString(36).toUpperCase().padStart(LENGTH, '0') : id);
}

/** The code in a typed reference, "00002S" in "ih 2s"; none when it is no such code. */
export function quoteCodeKey(typed: string): string | undefined {
  const code = typed.trim().toUpperCase().replaceAll('İ', 'I').replace(/[\s-]/g, '').replace(/^IH/, '');
  if (!/^[0-9A-Z]{1,12}$/.test(code)) return undefined;
  const digits = code.replace(/^0+/, '');
  return digits ? digits.padStart(LENGTH, '0') : undefined;
}
