/*
 * Lists the documents that wait, with what changed in them, and lets the member accept them
 * together or sign out. A tap on a document opens the reader, and the button sends the keys of all
 * documents shown to the gate's controller. The screen does not close itself: the controller takes
 * over what the server still finds open, and whoever watches the gate's state decides what is
 * shown next.
 */
import { useState } from 'react';
import { useAppContext } from '~/core/router';
import { errorText } from '~/core/utils/errorText';
import type { PendingLegalDocument } from '~/domain/entities/PendingLegalDocument';
import { useSignOut } from '~/features/auth/useSignOut';
import { AppBar } from '~/ui/AppBar';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { CheckboxTile } from '~/ui/CheckboxTile';
import { Scaffold } from '~/ui/Scaffold';
import { useSave } from '~/ui/saving/useSave';
import { legalReaderPath } from '../legalDocuments';
import { legalGateProvider } from '../legalGateProvider';
import classes from './LegalAcceptanceScreen.module.css';
import { LegalDocumentCard } from './LegalDocumentCard';

export function LegalAcceptanceScreen({ documents }: { documents: readonly PendingLegalDocument[] }) {
  const { container, router, messenger } = useAppContext();
  // A single tick covers every document listed, and the accept button stays disabled without it.
  const [accepted, setAccepted] = useState(false);
  const { saving: busy, save } = useSave();
  const { leaving, signOut } = useSignOut();

  // The title travels along as `baslik`, so that the reader has a heading before the text has
  // loaded. `URLSearchParams` encodes it, since a title may hold spaces or "&".
  const open = ({ key, title }: PendingLegalDocument) =>
    router.push(`${legalReaderPath(key)}?${new URLSearchParams({ baslik: title })}`);

  // A message from an earlier failed attempt is taken away before the new one begins.
  const accept = () => {
    messenger.hide();
    // The keys are those of the documents on screen, so nothing is accepted that the member was
    // not shown.
    const request = () => container.read(legalGateProvider.controller).accept(documents.map(({ key }) => key));
    // The controller raises the data version itself once nothing waits any more. It also lets a
    // failed request through as an error, which becomes the message here.
    void save(request, { changesData: false, failed: (error) => `Kabul kaydedilemedi. ${errorText(error)}` });
  };

  // Disabled while an acceptance is being saved, so that signing out does not cut in on it.
  const exit = (
    <Button variant="text" enabled={!busy} busy={leaving} onPressed={signOut} dataKey="legal-logout">
      Çıkış yap
    </Button>
  );

  return (
    <Scaffold appBar={<AppBar title="Sözleşme Onayı" onBack={false} actions={exit} />} contentWidth={640}>
      <p className={classes.intro}>
        Devam etmeden önce aşağıdaki metinleri okuyup onaylamanız gerekiyor. Metin yeni yayımlandıysa ya da hesabınızı
        başkası açtıysa bu ekran bir kez görünür.
      </p>
      {documents.map((document) => (
        <LegalDocumentCard
          key={document.key}
          dataKey={`legal-doc-${document.key}`}
          title={document.title}
          subtitle={`Sürüm ${document.version}`}
          onTap={() => open(document)}
        />
      ))}
      {documents.map((document) => document.changes.length > 0 && <Changes key={document.key} document={document} />)}
      <div className={classes.check}>
        <CheckboxTile
          flush
          title="Yukarıdaki metinleri okudum ve kabul ediyorum."
          value={accepted}
          onChanged={setAccepted}
          enabled={!busy}
          dataKey="legal-check"
        />
      </div>
      <Button wide enabled={accepted} busy={busy} onPressed={accept} dataKey="legal-accept">
        Kabul Et ve Devam Et
      </Button>
      <p className={classes.footer}>Kabulünüz sürüm ve tarih ile kaydedilir.</p>
    </Scaffold>
  );
}

/**
 * Used only for documents with at least one change, which spares the others an empty card. Each
 * change is its own React key and must be unique within its document.
 */
function Changes({ document: { key, title, changes } }: { document: PendingLegalDocument }) {
  return (
    <Card padding={12} dataKey={`legal-changes-${key}`}>
      <strong>Bu sürümde değişenler · {title}</strong>
      <ul className={classes.changes}>
        {changes.map((change) => (
          <li key={change}>• {change}</li>
        ))}
      </ul>
    </Card>
  );
}
