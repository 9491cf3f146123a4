/*
 * Lets the member pick a picture for the ad, shows its name and any warning, and offers to remove
 * it. The parent owns the chosen picture and gets each change through onChanged; only the error of
 * the last failed pick is kept here. Picking runs through useSave, whose saving flag puts the
 * button into its busy state.
 */
import addPhoto from 'icon:add_photo_alternate';
import close from 'icon:close';
import { useState } from 'react';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { errorText } from '~/core/utils/errorText';
import { Button } from '~/ui/Button';
import { IconButton } from '~/ui/IconButton';
import { Note } from '~/ui/Note';
import { useSave } from '~/ui/saving/useSave';
import { Text } from '~/ui/Text';
import { REVIEW_HOURS } from '../adSentences';
import { pickCreative } from '../pickCreative';
import type { PickedCreative } from '../purchaseExtras';
import classes from './AdSheets.module.css';

interface PurchaseCreativeFieldProps {
  /**
   * Undefined means that no picture has been chosen, which brings back the general label on the
   * button and hides the one that removes it.
   */
  creative: PickedCreative | undefined;
  /** Without it the field cannot be used. */
  onChanged?: (creative: PickedCreative | undefined) => void;
  /** Whether the ad would wait for another one to end. */
  queued: boolean;
}

/** Gives the ad a picture of its own in place of the showcase's cover. */
export function PurchaseCreativeField({ creative, onChanged, queued }: PurchaseCreativeFieldProps) {
  const { saving, save } = useSave();
  // Stays until a later pick succeeds in giving a picture.
  const [error, setError] = useState<string>();
  // A failed pick only sets the error text. onChanged isn't called, so a picture chosen earlier
  // stays in place.
  const pick = () =>
    save(pickCreative, {
      changesData: false,
      failed: errorText,
      onFailed: setError,
      // Runs once the pick is through, and is the only place where a new picture reaches the
      // parent.
      onSaved(picked) {
        // The pick can finish without a picture. Nothing changes then: the earlier picture and any
        // error remain as they were.
        if (!picked) return;
        setError(undefined);
        // Optional because the parent leaves onChanged out once the order is fixed; the pick
        // button is disabled in that case as well.
        onChanged?.(picked);
      },
    });
  return (
    <section className={classes.group} aria-label="Kendi reklam görseliniz">
      <h3 className={classes.heading}>Kendi reklam görseliniz (JPG, PNG ya da WEBP, en çok 8 MB)</h3>
      <Note dataKey="purchase-creative-note">
        İsteğe bağlı. Görsel yüklerseniz reklam görseliniz onaylanınca başlar ve süre onay anından sayılır.{' '}
        {REVIEW_HOURS} Yüklemezseniz vitrin kapağınız kullanılır; reklam yine Ravelo onaylayınca başlar.
        {queued && ' Sıradaki reklam, görseliniz başlama anına dek onaylanmazsa onayı bekler.'}
      </Note>
      <div className={classes.picked}>
        <Button
          variant="outlined"
          icon={addPhoto}
          busy={saving}
          enabled={onChanged !== undefined}
          onPressed={pick}
          dataKey="purchase-creative-pick"
        >
          {creative ? `Seçilen: ${creative.name}` : 'Görsel seç (galeriden)'}
        </Button>
        {creative && onChanged && (
          <IconButton
            icon={close}
            tooltip="Görseli kaldır"
            onPressed={() => onChanged(undefined)}
            dataKey="purchase-creative-clear"
          />
        )}
      </div>
      {error && (
        <div role="alert">
          <Text size={13} color={rvTokens.dangerText} dataKey="purchase-creative-error">
            {error}
          </Text>
        </div>
      )}
      {creative?.warning && (
        <Text size={13} color={rvTokens.warningText} dataKey="purchase-creative-warning">
          {creative.warning}
        </Text>
      )}
    </section>
  );
}
