/*
 * Lets the user look up a plate in the shared history and ask again after a failure. Submitting
 * normalises the text and stores it as `plate`, which decides between the opening hint and the
 * records. Sending the same plate once more repeats the request only if the last one ended in an
 * error.
 */
import hub from 'icon:hub';
import search from 'icon:search';
import searchOff from 'icon:search_off';
import { useState } from 'react';
import { useContainer } from '~/core/container';
import { PlateFormatter } from '~/core/plate/PlateFormatter';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { useTextController } from '~/ui/form/useTextController';
import { TextField } from '~/ui/TextField';
import { sharedHistoryProvider } from '../sharedHistoryProvider';
import classes from './SharedHistoryLookup.module.css';
import { SharedRecords } from './SharedRecords';

const SHORTEST_PLATE = 5;

export function SharedHistoryLookup({ initial = '' }: { initial?: string }) {
  const [plate, setPlate] = useState(() => PlateFormatter.normalize(initial));
  const field = useTextController(PlateFormatter.display(plate));
  const container = useContainer();
  const lookUp = (text: string) => {
    const asked = PlateFormatter.normalize(text);
    setPlate(asked);
    // `plate` is still the value from the last render here, since `setPlate` does not change it
    // within this call. A different plate needs nothing more, because the new state renders its
    // records; the same one would leave the state as it was, so a failed look-up has to be
    // restarted by hand below.
    if (asked !== plate || asked.length < SHORTEST_PLATE) return;
    // What has been answered stays as it is: the server counts the look-ups.
    const source = sharedHistoryProvider(asked);
    if (container.read(source).error) container.invalidate(source);
  };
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
        onSubmitted={lookUp}
      />
      <p className={classes.note}>Yalnız kendi kayıtlı araçlarınız. Toplu sorgu ve kötüye kullanım engellenir.</p>
      {plate.length < SHORTEST_PLATE ? (
        <EmptyState
          icon={hub}
          title="Plaka sorgulayın"
          subtitle="İşletmenizde kayıtlı bir aracın plakasını girin; o aracın başka servislerdeki arındırılmış kayıtlarını görün. Kaydınız olmayan plakaya bakılamaz."
        />
      ) : (
        <SharedRecords
          compact
          plate={plate}
          emptyIcon={searchOff}
          emptyTitle="Kayıt bulunamadı"
          heading={(count) => (
            <h2 className={classes.found}>
              {count} kayıt bulundu — {PlateFormatter.display(plate)}
            </h2>
          )}
        />
      )}
    </>
  );
}
