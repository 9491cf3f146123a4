/*
 * Shows how the workshop's "Genel Servis" check stands and lets the member ask for it. The card
 * watches the verification, and its view decides on the colour, the texts and whether a request is
 * possible. The form takes an optional note and an optional picture, which is read from a
 * temporary file into a Blob. A reply to the request goes back into the same provider, so the card
 * redraws from it.
 */
import photoLibrary from 'icon:photo_library';
import sendIcon from 'icon:send';
import verifiedUser from 'icon:verified_user';
import { useState } from 'react';
import { useWatch } from '~/core/container';
import { useAppContext } from '~/core/router';
import { SignalColor } from '~/core/theme/SignalColor';
import { isTrue, onlyFile } from '~/core/utils/json';
import { businessRepositoryProvider } from '~/data/providers/businessRepositoryProvider';
import { GenelServisVerification } from '~/domain/entities/GenelServisVerification';
import { useKeptForm } from '~/features/kept/useKeptForm';
import { readForm, writtenForm } from '~/features/kept/writtenForm';
import { platform } from '~/platform';
import { readLocalFile } from '~/platform/localFile';
import { RvPill } from '~/shared/widgets/RvPill';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { Button } from '~/ui/Button';
import { emptyLater } from '~/ui/form/emptyLater';
import { Form, useForm } from '~/ui/form/Form';
import { useEntered } from '~/ui/form/useEntered';
import { useTextController } from '~/ui/form/useTextController';
import { Note } from '~/ui/Note';
import { Row } from '~/ui/Row';
import { Stack } from '~/ui/Stack';
import { useSave } from '~/ui/saving/useSave';
import { showAppSnack } from '~/ui/showAppSnack';
import { TextField } from '~/ui/TextField';
import { genelServisVerificationProvider } from '../genelServisVerificationProvider';
import { tradeErrorText } from '../tradeErrorText';
import classes from './trades.module.css';

const LIMITS = { quality: 85, maxWidth: 1920 };
/**
 * That is 10,485,760 bytes, and a picture of just this size is still taken. The texts below name
 * the limit as 10 MB, so they have to change with it.
 */
const MOST_BYTES = 10 * 1024 * 1024;

/** Its picture comes without a name of its own. */
const FILE_NAME = 'belge.jpg';

/**
 * One entry for each tone that the view can give. It colours both the icon and the pill.
 */
const TONES = {
  ready: SignalColor.green,
  stop: SignalColor.red,
  flow: SignalColor.blue,
  wait: SignalColor.amber,
} as const;

/** Whether the workshop has been checked as a "Genel Servis", and the request for it. Nothing for other trades. */
export function GenelServisVerificationCard() {
  // There is no value until the verification has loaded, so the card stays away until then instead
  // of showing progress.
  const { value: verification } = useWatch(genelServisVerificationProvider);
  // Held here and not in the form, because the button that opens the form stands outside it and
  // gives way to it.
  const [isAsking, setIsAsking] = useState(false);
  if (!verification?.applies) return null;
  const { tone, label, message, canRequest, permissionNote } = GenelServisVerification.view(verification);
  return (
    <SectionCard
      title="Genel Servis doğrulaması"
      icon={verifiedUser}
      iconColor={TONES[tone]}
      trailing={<RvPill label={label} color={TONES[tone]} dataKey="gs-verification-pill" />}
      dataKey="gs-verification-card"
    >
      <Stack gap={12}>
        <p data-key="gs-verification-text">{message}</p>
        {permissionNote && <Note>{permissionNote}</Note>}
        {canRequest && !isAsking && (
          <Button icon={sendIcon} onPressed={() => setIsAsking(true)} dataKey="gs-verification-open">
            Doğrulama iste
          </Button>
        )}
        {canRequest && <RequestForm hidden={!isAsking} onShown={setIsAsking} />}
      </Stack>
    </SectionCard>
  );
}

/**
 * The same table serves for writing the kept form and for reading it, so both sides agree on the
 * fields and their types.
 */
const CHOICES = { document: onlyFile, hidden: isTrue };

interface RequestFormProps {
  /** It keeps what was written and picked. */
  hidden: boolean;
  /**
   * Called with false on giving up and after a sent request, and on restoring with whatever was
   * kept.
   */
  onShown: (isShown: boolean) => void;
}

/**
 * Stays mounted while hidden, for as long as a request is possible.
 */
function RequestForm({ hidden, onShown }: RequestFormProps) {
  const context = useAppContext();
  const { saving, save } = useSave();
  // Apart from `saving`, so that picking a picture does not make the submit button say that the
  // request is being sent.
  const picking = useSave();
  const form = useForm();
  const note = useTextController();
  // Within this component `document` is the picked picture and hides the browser's global of that
  // name.
  const [document, enterDocument, setDocument] = useEntered<Blob | undefined>(undefined, undefined, form);
  useKeptForm('verification', {
    write: () => writtenForm({ document, hidden }, CHOICES),
    restore: (written) => {
      const chosen = readForm(written, CHOICES);
      setDocument(chosen.document);
      onShown(!chosen.hidden);
    },
  });

  // Without an address nothing was picked, and the earlier picture stays. It also stays when the
  // new one is too large, since only a picture within the limit is entered.
  const take = async () => {
    const address = await platform.picturePicker.pick('gallery', LIMITS);
    if (!address) return;
    // The temporary file is deleted whether reading it worked or failed; from here on only the
    // Blob is used.
    const picked = await readLocalFile(address).finally(() => platform.temporaryFiles.delete(address));
    if (picked.size <= MOST_BYTES) enterDocument(picked);
    else if (context.mounted) showAppSnack(context, 'Belge 10 MB sınırını aşıyor.', 'warning');
  };
  const pick = () => void picking.save(take, { changesData: false, failed: tradeErrorText });
  // Both fields may be empty. Without a picture the file name is left out as well. The
  // verification is fetched again after a failure too, so the card shows what the server has even
  // if only the reply was lost.
  const submit = () => {
    const { container } = context;
    const send = () =>
      container
        .read(businessRepositoryProvider)
        .requestGenelServisVerification(document, document && FILE_NAME, note.text)
        .finally(() => container.invalidate(genelServisVerificationProvider));
    // Prepared before sending, but called only from `onSaved`. A refused request therefore leaves
    // the note and the picture in place for another try.
    const empty = emptyLater(note, [document, setDocument]);
    const onSaved = (answer: GenelServisVerification | undefined) => {
      // The reply may be missing. Then the card gets its new state from the invalidation alone.
      if (answer) container.answer(genelServisVerificationProvider, answer);
      empty();
      onShown(false);
    };
    void save(send, {
      changesData: false,
      failed: tradeErrorText,
      done: 'Doğrulama isteğiniz alındı. Ravelo ekibi inceleyince bildirim gelir.',
      onSaved,
    });
  };

  return (
    <Stack hidden={hidden}>
      <Form form={form} onSubmit={submit}>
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
        <Row align="center">
          <Button
            variant="outlined"
            icon={photoLibrary}
            enabled={!saving && !picking.saving}
            onPressed={pick}
            dataKey="gs-verification-pick"
          >
            {document ? 'Değiştir' : 'Fotoğraf seç'}
          </Button>
          <Note>{document ? FILE_NAME : 'Dosya seçilmedi'}</Note>
        </Row>
        <Note>
          Vergi levhası, dükkân tabelası ya da oda kaydı. JPG, PNG ya da WEBP; en çok 10 MB. Belgeyi yalnız Ravelo ekibi
          görür; karar verilince silinir.
        </Note>
        <div className={classes.buttons}>
          <Button type="submit" enabled={!saving} dataKey="gs-verification-submit">
            {saving ? 'Gönderiliyor…' : 'İsteği gönder'}
          </Button>
          <Button variant="text" enabled={!saving} onPressed={() => onShown(false)}>
            Vazgeç
          </Button>
        </div>
      </Form>
    </Stack>
  );
}
