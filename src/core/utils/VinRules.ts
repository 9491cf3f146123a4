const LENGTH = 17;

/** The chassis number, as the registration document shows it. */
export const VinRules = {
  normalize: (text: string): string => text.toUpperCase().replace(/[\s-]/g, ''),

  /** What becomes of it while it is typed. */
  format: (text: string): string => text.toUpperCase().replace(/[^A-Z0-9]/g, ''),

  /** What is wrong with a typed number. None at all is fine, and so is the one that is stored already. */
  validate(typed = '', stored = ''): string | undefined {
    const vin = VinRules.normalize(typed);
    if (!vin || vin === VinRules.normalize(stored)) return undefined;
    if (vin.length !== LENGTH) return `Şasi no ${LENGTH} karakter olmalı (şu an ${vin.length}).`;
    if (/[IOQ]/.test(vin)) return 'Şasi noda I, O ve Q harfi olmaz; 1 ve 0 rakamı olabilir.';
    return /^[A-Z0-9]+$/.test(vin) ? undefined : 'Şasi no yalnız harf ve rakamdan oluşur.';
  },
};
