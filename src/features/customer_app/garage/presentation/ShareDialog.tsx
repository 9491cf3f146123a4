/*
 * Asks for the terms of a new share link and gives them back as a ShareWish. The dialog sends
 * nothing: confirming closes its layer with the chosen days and photo setting, and whoever opened
 * it creates the link.
 */
import { useState } from 'react';
import { useLayer } from '~/core/router';
import type { ShareWish } from '~/domain/repositories/GarageRepository';
import { CheckboxTile } from '~/ui/CheckboxTile';
import { ConfirmDialog } from '~/ui/ConfirmDialog';
import { SegmentedButton } from '~/ui/SegmentedButton';
import { Stack } from '~/ui/Stack';

/**
 * Used twice, as the visible question and as the label of the segmented button, so both always say
 * the same.
 */
const QUESTION = 'Bağlantı ne kadar açık kalsın?';
/**
 * Each number becomes a segment, 7 for example { value: 7, label: '7 gün' }. The starting value of
 * 30 below has to be one of these, or no segment would match it.
 */
const DAYS = [7, 30, 90].map((days) => ({ value: days, label: `${days} gün` }));

/** Asks how long a link lives and what it shows. */
export function ShareDialog() {
  const { close } = useLayer<ShareWish>();
  const [days, setDays] = useState(30);
  const [includePhotos, setIncludePhotos] = useState(false);
  return (
    <ConfirmDialog
      title="Paylaşım bağlantısı"
      confirmLabel="Oluştur"
      onConfirmed={() => close({ days, includePhotos })}
    >
      <Stack gap={14}>
        <p>{QUESTION}</p>
        <SegmentedButton label={QUESTION} segments={DAYS} value={days} onChanged={setDays} />
        <CheckboxTile
          title="Servis fotoğrafları da görünsün"
          subtitle="Fotoğraflarda plaka ya da kişi görünebilir; paylaşmadan önce kontrol et."
          value={includePhotos}
          onChanged={setIncludePhotos}
        />
      </Stack>
    </ConfirmDialog>
  );
}
