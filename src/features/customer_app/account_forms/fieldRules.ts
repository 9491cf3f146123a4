import { isEmail } from '~/core/utils/isEmail';

/** What is wrong with a text that somebody typed; none when it will do. */
type Rule = (text: string) => string | undefined;

export const emailError: Rule = (text) => (isEmail(text) ? undefined : 'Geçerli bir e-posta adresi yaz.');

/** For a password that is chosen anew. */
export const passwordError: Rule = (text) => {
  if (text.length < 8) return 'Şifre en az 8 karakter olmalı.';
  if (text.length > 72) return 'Şifre en çok 72 karakter olabilir.';
  const isMixed = /[A-Za-zÇĞİÖŞÜçğıöşü]/.test(text) && /\d/.test(text);
  return isMixed ? undefined : 'Şifrede en az bir harf ve bir rakam olmalı.';
};

export const codeError =
  (error = '6 haneli kodu yaz.'): Rule =>
  (text) =>
    /^\d{6}$/.test(text.trim()) ? undefined : error;

/** For a password that the server knows already. */
export const presentError =
  (error = 'Şifreni yaz.'): Rule =>
  (text) =>
    text ? undefined : error;
