/** There is a session, and nobody knows yet whose. */
export const ACCOUNT_UNREAD = 'Hesabın okunamadı. Oturumun duruyor. Bağlantını kontrol edip tekrar dene.';
