/** The code of a vehicle card, as it is printed: "RN-0001-0042". */
export const CardCode = {
  /** From what was typed or scanned: the code itself, or a link that ends in it. */
  normalize(typed: string): string {
    const code = typed.trim();
    if (!code.includes('/')) return code;
    const [address = ''] = code.split(/[?#]/);
    const segments = address.split('/').map((segment) => segment.trim());
    return segments.findLast(Boolean) ?? code;
  },
};
