/**
 * Writes numbers in one of the forms that Turkish has for them. The browser takes a while to prepare a form, and so does it
 * for the first number.
 */
export function turkishNumber(form: Intl.NumberFormatOptions): (n: number) => string {
  let prepared: Intl.NumberFormat | undefined;
  return (n) => {
    prepared ??= new Intl.NumberFormat('tr-TR', form);
    return prepared.format(n);
  };
}
