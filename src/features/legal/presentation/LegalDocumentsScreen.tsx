/*
 * Lists the legal documents as cards, in the order in which `legalDocuments` yields its pairs of
 * key and title; a tap pushes the reader's path, built from that key.
 */
import { useRouter } from '~/core/router';
import { Scaffold } from '~/ui/Scaffold';
import { legalDocuments, legalReaderPath } from '../legalDocuments';
import { LegalDocumentCard } from './LegalDocumentCard';

export function LegalDocumentsScreen() {
  const router = useRouter();
  return (
    <Scaffold title="Sözleşmeler" contentWidth={640}>
      {[...legalDocuments].map(([key, title]) => (
        <LegalDocumentCard
          key={key}
          dataKey={`legal-docs-${key}`}
          title={title}
          onTap={() => router.push(legalReaderPath(key))}
        />
      ))}
    </Scaffold>
  );
}
