/*
 * Shows the legal text that belongs to a key, and until it is there a progress sign or an error
 * with a retry. The provider for the key does the loading, and a retry invalidates it so that it
 * loads anew.
 */
import { useDeferredValue } from 'react';
import { useContainer, useWatch } from '~/core/container';
import { ErrorRetry } from '~/shared/widgets/ErrorRetry';
import { CentredProgress } from '~/ui/CentredProgress';
import { Scaffold } from '~/ui/Scaffold';
import { legalDocuments } from '../legalDocuments';
import { legalTextProvider } from '../legalTextProvider';
import { LegalDocumentBody } from './LegalDocumentBody';

interface LegalDocumentReaderScreenProps {
  documentKey: string;
  /** Shown until the text brings its own. */
  title?: string;
}

export function LegalDocumentReaderScreen({ documentKey, title }: LegalDocumentReaderScreenProps) {
  const container = useContainer();
  const source = legalTextProvider(documentKey);
  // React may render with the previous value first and follow with the new one at lower priority.
  const { value: document, loading, error } = useDeferredValue(useWatch(source));
  // The loaded title wins, then the one handed in, then the known title for the key, and last a
  // general word.
  const heading = document?.title ?? title ?? legalDocuments.get(documentKey) ?? 'Sözleşmeler';

  // Checked before `loading` and `error`, so a text that is present stays on screen whatever those
  // two say.
  if (document) {
    return (
      <Scaffold title={heading} contentWidth={760}>
        <LegalDocumentBody document={document} />
      </Scaffold>
    );
  }
  return (
    <Scaffold title={heading}>
      {loading ? (
        <CentredProgress />
      ) : (
        <ErrorRetry error={error} title="Metin yüklenemedi" onRetry={() => container.invalidate(source)} />
      )}
    </Scaffold>
  );
}
