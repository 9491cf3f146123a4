import photoLibrary from 'icon:photo_library';
import send from 'icon:send';
import verifiedUser from 'icon:verified_user';
import { useState } from 'react';
import { useWatch } from '~/core/container';
import { useSave } from '~/core/data/useSave';
import { useAppContext } from '~/core/router';
import { SignalColor } from '~/core/theme/SignalColor';
import { showAppSnack } from '~/core/widgets/showAppSnack';
import { businessRepositoryProvider } from '~/data/providers/businessRepositoryProvider';
import { GenelServisVerification } from '~/domain/entities/GenelServisVerification';
import { platform } from '~/platform';
import { readLocalFile } from '~/platform/localFile';
import { RvPill } from '~/shared/widgets/RvPill';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { useTextController } from '~/ui/form/useTextController';
import { Icon } from '~/ui/Icon';
import { TextField } from '~/ui/TextField';
import { genelServisVerificationProvider } from '../genelServisVerificationProvider';
import { tradeErrorText } from '../tradeErrorText';
import classes from './trades.module.css';

const LIMITS = { quality: 85, maxWidth: 1920 };
const MOST_BYTES = 10 * 1024 * 1024;

/** Its picture comes without a name of its own. */
const FILE_NAME = 'belge.jpg';

const TONES = {
  ready: SignalColor.green,
  stop: SignalColor.red,
  flow: SignalColor.blue,
  wait: SignalColor.amber,
} as const;

/** Whether the workshop has been checked as a "Genel Servis", and the request for it. Nothing for other trades. */
export function GenelServisVerificationCard() {
  const { value } = useWatch(genelServisVerificationProvider);
  const [answer, setAnswer] = useState<GenelServisVerification>();
  const verification = answer ?? value;
  const [isAsking, setIsAsking] = useState(false);
  if (!verification?.applies) return null;
  const { tone, label, message, canRequest, permissionNote } = GenelServisVerification.view(verification);
  return (
    <Card padding={14} dataKey="gs-verification-card">
      <div className={classes.card}>
        <div className={classes.head}>
          <Icon path={verifiedUser} color={TONES[tone]} />
          <h3>Genel Servis doğrulaması</h3>
          <RvPill label={label} color={TONES[tone]} dataKey="gs-verification-pill" />
        </div>
        <p data-key="gs-verification-text">{message}</p>
        {permissionNote && <p className={classes.small}>{permissionNote}</p>}
        {canRequest && !isAsking && (
          <Button icon={send} onPressed={() => setIsAsking(true)} dataKey="gs-verification-open">
            Doğrulama iste
          </Button>
        )}
        {canRequest && <RequestForm hidden={!isAsking} onClosed={() => setIsAsking(false)} onAnswered={setAnswer} />}
      </div>
    </Card>
  );
}

interface RequestFormProps {
  /** It keeps what was written and picked. */
  hidden: boolean;
  onClosed: () => void;
  onAnswered: (answer: GenelServisVerification | undefined) => void;
}

function RequestForm({ hidden, onClosed, onAnswered }: RequestFormProps) {
  const context = useAppContext();
  const { container } = context;
  const { saving, save } = useSave();
  const picking = useSave();
  const note = useTextController();
  const [document, setDocument] = useState<Blob>();

  const take = async () => {
    const address = await platform.picturePicker.pick('gallery', LIMITS);
    if (!address) return;
    const picked = await readLocalFile(address).finally(() => platform.temporaryFiles.delete(address));
    if (picked.size <= MOST_BYTES) setDocument(picked);
    else if (context.mounted) showAppSnack(context, 'Belge 10 MB sınırını aşıyor.', 'warning');
  };
  const pick = () => void picking.save(take, { changesData: false, failed: tradeErrorText });
  const submit = () => {
    const business = container.read(businessRepositoryProvider);
    const onSaved = (answer: GenelServisVerification | undefined) => {
      onAnswered(answer);
      if (!answer) container.refresh(genelServisVerificationProvider);
      setDocument(undefined);
      note.text = '';
      onClosed();
    };
    void save(() => business.requestGenelServisVerification(document, document && FILE_NAME, note.text), {
      changesData: false,
      failed: tradeErrorText,
      done: 'Doğrulama isteğiniz alındı. Ravelo ekibi inceleyince bildirim gelir.',
      onSaved,
    });
  };

  return (
    <div className={classes.form} hidden={hidden}>
      <TextField
        controller={note}
        label="Kısa açıklama (isteğe bağlı)"
        hint="Örn. vergi levhamızda “genel oto bakım onarım” yazıyor."
        minLines={2}
        maxLines={2}
        maxLength={500}
        enabled={!saving}
        dataKey="gs-verification-note"
      />
      <strong>Belge ya da fotoğraf (isteğe bağlı)</strong>
      <div className={classes.head}>
        <Button
          variant="outlined"
          icon={photoLibrary}
          enabled={!saving && !picking.saving}
          onPressed={pick}
          dataKey="gs-verification-pick"
        >
          {document ? 'Değiştir' : 'Fotoğraf seç'}
        </Button>
        <span className={classes.small}>{document ? FILE_NAME : 'Dosya seçilmedi'}</span>
      </div>
      <p className={classes.small}>
        Vergi levhası, dükkân tabelası ya da oda kaydı. JPG, PNG ya da WEBP; en çok 10 MB. Belgeyi yalnız Ravelo ekibi
        görür; karar verilince silinir.
      </p>
      <div className={classes.buttons}>
        <Button enabled={!saving} onPressed={submit} dataKey="gs-verification-submit">
          {saving ? 'Gönderiliyor…' : 'İsteği gönder'}
        </Button>
        <Button variant="text" enabled={!saving} onPressed={onClosed}>
          Vazgeç
        </Button>
      </div>
    </div>
  );
}
