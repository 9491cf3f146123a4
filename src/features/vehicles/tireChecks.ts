/** "205/55 R16", "120/70 ZR17" */
export const isValidTireSize = (text: string): boolean => /^\d[\dA-Za-z/.\-\s]{0,23}$/.test(text);

/** Week and year: "2423" is week 24 of 2023. */
export const isValidTireDot = (text: string): boolean => /^(0[1-9]|[1-4]\d|5[0-3])\d{2}$/.test(text);
