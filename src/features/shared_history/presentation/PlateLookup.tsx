/*
 * Looks up what other workshops have recorded for a plate. The field only hands its text over on
 * submit; it is then normalised and kept as `plate`, and that state decides between the opening
 * hint and the records. `SharedRecords` watches the provider for that plate and shows progress, an
 * error with a retry, an empty state or the cards.
 */
import hub from 'icon:hub';
import search from 'icon:search';
import searchOff from 'icon:search_off';
import { useState } from 'react';
import { useContainer, useWatch } from '~/core/container';
import { PlateFormatter } from '~/core/plate/PlateFormatter';
import { sharedHistoryProvider } from '~/features/providers/sharedHistory';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { ErrorRetry } from '~/shared/widgets/ErrorRetry';
import { useTextController } from '~/ui/form/useTextController';
import { ProgressRing } from '~/ui/ProgressRing';
import { TextField } from '~/ui/TextField';
import classes from './PlateLookup.module.css';
import { SharedRecordCard } from './SharedRecordCard';

/**
 * Counted on the normalised plate. With four characters or fewer `SharedRecords` is not rendered,
 * so its provider is not watched.
 */
const SHORTEST_PLATE = 5;

export function PlateLookup({ initial = '' }: { initial?: string }) {
  // `initial` counts for the first render only; a later change of the prop does not move the
  // plate.
  const [plate, setPlate] = useState(() => PlateFormatter.normalize(initial));
  const field = useTextController(PlateFormatter.display(plate));
  return (
    <>
      <TextField
        controller={field}
        label="Plaka Sorgula"
        hint="34 ABC 123"
        icon={search}
        enterKeyHint="search"
        autoCapitalize="characters"
        suggestions={false}
        format={(text) => text.toUpperCase()}
        textStyle={{ fontSize: '1.125rem', fontWeight: 700, letterSpacing: 1.2 }}
        onSubmitted={(text) => setPlate(PlateFormatter.normalize(text))}
      />
      <p className={classes.note}>Yalnız kendi kayıtlı araçlarınız. Toplu sorgu ve kötüye kullanım engellenir.</p>
      {plate.length < SHORTEST_PLATE ? (
        <EmptyState
          icon={hub}
          title="Plaka sorgulayın"
          subtitle="İşletmenizde kayıtlı bir aracın plakasını girin; o aracın başka servislerdeki arındırılmış kayıtlarını görün. Kaydınız olmayan plakaya bakılamaz."
        />
      ) : (
        <SharedRecords plate={plate} />
      )}
    </>
  );
}

function SharedRecords({ plate }: { plate: string }) {
  const container = useContainer();
  const source = sharedHistoryProvider(plate);
  const { value: records = [], loading, error } = useWatch(source);

  // The order of these checks matters. `records` falls back to an empty list while there is no
  // value, so testing its length before loading and error would tell the user that no records
  // exist when the answer is still on its way or has failed.
  if (loading) {
    return (
      <div className={classes.loading}>
        <ProgressRing />
      </div>
    );
  }
  if (error) return <ErrorRetry compact error={error} onRetry={() => container.invalidate(source)} />;
  if (records.length === 0) {
    return (
      <EmptyState
        icon={searchOff}
        title="Kayıt bulunamadı"
        subtitle="Bu plaka için başka servislerden ortak geçmiş kaydı yok."
      />
    );
  }
  return (
    <>
      <h2 className={classes.found}>
        {records.length} kayıt bulundu — {PlateFormatter.display(plate)}
      </h2>
      {records.map((record, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the records have no ids and come as a whole
        <SharedRecordCard key={i} record={record} />
      ))}
    </>
  );
}
