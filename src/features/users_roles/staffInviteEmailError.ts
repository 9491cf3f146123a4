import { isEmail } from '~/core/utils/isEmail';

/** What is wrong with the address that an invitation is to go to; none when nothing is. */
export function staffInviteEmailError(email: string): string | undefined {
  if (!email.trim()) return 'E-posta zorunlu: davet ve şifre belirleme bağlantısı oraya gider.';
  return isEmail(email) ? undefined : 'Geçerli bir e-posta adresi yazın.';
}
