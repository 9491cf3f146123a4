/*
 * Tells applicants that sending the application accepts two legal documents, and opens either one
 * in the legal reader by its key.
 */
import { useRouter } from '~/core/router';
import { legalReaderPath } from '~/features/legal/legalDocuments';
import classes from './application.module.css';

export function ConsentLine() {
  return (
    <p className={classes.consent} data-key="app-consent">
      Başvuruyu göndererek <DocumentLink documentKey="terms" title="Kullanım Koşulları" />
      'nı ve <DocumentLink documentKey="dpa" title="Veri İşleme Sözleşmesi" />
      'ni kabul edersin.
    </p>
  );
}

function DocumentLink({ documentKey, title }: { documentKey: string; title: string }) {
  const router = useRouter();
  // Without the explicit type, a button inside a form would submit it when the document is opened.
  return (
    <button type="button" className={classes.link} onClick={() => void router.push(legalReaderPath(documentKey))}>
      {title}
    </button>
  );
}
