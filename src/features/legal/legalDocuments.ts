import { path } from '~/core/utils/path';

/** The texts that a workshop agrees to, with their titles by key. The server holds others beside them. */
export const legalDocuments: ReadonlyMap<string, string> = new Map([
  ['terms', 'Kullanım Koşulları'],
  ['privacy_notice', 'Aydınlatma Metni (işletme kullanıcıları)'],
  ['dpa', 'Veri İşleme Sözleşmesi'],
]);

/** The page that shows a legal text, whether or not it is one of the above. */
export const legalReaderPath = (key: string): string => path`/legal-docs/${key}`;
