/** For a vehicle owner's phone number, which may be missing. */
export const customerPhoneError = (text: string): string | undefined =>
  text === '' || /^[\d +()-]{7,20}$/.test(text)
    ? undefined
    : 'Telefonu 7-20 karakter yaz: rakam, boşluk ve + ( ) - kullanılabilir.';
