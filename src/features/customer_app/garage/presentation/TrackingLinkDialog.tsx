/*
 * Takes a tracking link by typing or pasting, draws the token out of it and adds that job to the
 * vehicle's book. Text without a token is answered in the dialog and never sent. A failed request
 * shows its error at the same field and leaves the dialog open with the text in it; only success
 * closes it.
 */
import contentPaste from 'icon:content_paste';
import { useState } from 'react';
import { AppSettings } from '~/core/constants/AppSettings';
import { useLayer } from '~/core/router';
import { trackingTokenFrom } from '~/domain/entities/ServiceBook';
import { platform } from '~/platform';
import { ConfirmDialog } from '~/ui/ConfirmDialog';
import { useTextController } from '~/ui/form/useTextController';
import { IconButton } from '~/ui/IconButton';
import { Stack } from '~/ui/Stack';
import { TextField } from '~/ui/TextField';
import { useGarage } from '../useGarage';

/** Puts a workshop's job into the vehicle's book, by the link that the workshop has sent. */
export function TrackingLinkDialog({ vehicleId }: { vehicleId: number }) {
  const { close } = useLayer();
  const { acting, act } = useGarage();
  const link = useTextController();
  const [error, setError] = useState<string>();

  // Fills the field but doesn't submit it, so the owner sees what was pasted before adding it.
  const paste = async () => {
    // Whoever does not let the app read the clipboard can still paste by hand.
    const text = await platform.clipboard.read().catch(() => '');
    // An empty or refused clipboard leaves what was already typed untouched.
    if (text) link.enter(text);
  };
  // Runs from the confirm button as well as from submitting the field, so the check for a token
  // has to sit here and not in either of them.
  const add = () => {
    const trackingToken = trackingTokenFrom(link.text);
    if (!trackingToken) {
      // Only the host goes into the hint, without scheme or path, so that the example reads as the
      // start of a link.
      const { host } = new URL(AppSettings.webSite);
      setError(`Servisin gönderdiği takip bağlantısını yapıştır (${host}/takip/… ile başlar).`);
      return;
    }
    // An earlier complaint must not stand beside a request that is on its way.
    setError(undefined);
    void act(async (garage, token) => ({ message: await garage.addTrackingLink(token, vehicleId, trackingToken) }), {
      onSaved: () => close(),
      onFailed: setError,
    });
  };
  return (
    <ConfirmDialog title="Servis kaydı ekle" confirmLabel="Ekle" busy={acting} onConfirmed={add}>
      <Stack gap={14}>
        <p>Servisin sana gönderdiği takip bağlantısını yapıştır.</p>
        <TextField
          controller={link}
          label="Takip bağlantısı"
          inputMode="url"
          autoCapitalize="none"
          suggestions={false}
          error={error}
          autoFocus
          onSubmitted={add}
          trailing={<IconButton icon={contentPaste} tooltip="Yapıştır" onPressed={() => void paste()} />}
        />
      </Stack>
    </ConfirmDialog>
  );
}
