/*
 * Lets a workshop choose the districts whose leads it wants to see, and saves the choice on top of
 * what the server holds by then. Edits change a local list through enter, which also calls touch.
 * On saving, the local list, the last known one and a freshly read one are merged, and the stored
 * result becomes the new starting point.
 */
import { useState } from 'react';
import { useContainer } from '~/core/container';
import { isSame } from '~/core/data/merge';
import { useKnown } from '~/core/data/useKnown';
import { writeOnTop } from '~/core/data/writeOnTop';
import { jobPoolRepositoryProvider } from '~/data/providers/jobPoolRepositoryProvider';
import type { JobPoolDistrictOptions } from '~/domain/entities/JobPoolDistrictOptions';
import { Button } from '~/ui/Button';
import { Chip } from '~/ui/Chip';
import { Chips } from '~/ui/Chips';
import { useEntry } from '~/ui/form/useEntry';
import { useSave } from '~/ui/saving/useSave';
import { poolFailure } from '../poolFailure';
import { withColleaguesChoice } from '../withColleaguesChoice';
import { DistrictNames } from './DistrictNames';
import classes from './JobPool.module.css';

const failed = poolFailure('Kaydedilemedi. Lütfen tekrar deneyin.');

export function ServiceDistrictsForm({ options }: { options: JobPoolDistrictOptions }) {
  const pool = useContainer().read(jobPoolRepositoryProvider);
  const [chosen, setChosen] = useState(options.serviceDistricts);
  // Entry 0 is the server's list that the edits started from. The merge needs it to tell the
  // user's own changes from those made elsewhere.
  const known = useKnown([options.serviceDistricts], () => chosen);
  // Sorted, because removing a district and adding it again moves it to the end. Ataşehir,
  // Ümraniye becomes Ümraniye, Ataşehir if Ataşehir is tapped twice, and that must not look like a
  // change.
  const touch = useEntry({ name: 'districts', read: () => [...chosen].sort(), put: setChosen });
  const { saving, save } = useSave();
  const { city = 'şehir', catalog } = options;

  // Every edit by the user passes through here. The update after a save calls setChosen directly,
  // since it is not an edit.
  const enter = (names: readonly string[]) => {
    touch();
    setChosen(names);
  };
  const remove = (name: string) => enter(chosen.filter((other) => other !== name));
  // Filtering first keeps the name from appearing twice, whoever calls this.
  const add = (name: string) => enter([...chosen.filter((other) => other !== name), name]);
  // Reads the current options before it writes, so a change made elsewhere since the form opened
  // enters the merge rather than being overwritten unseen.
  const store = () =>
    writeOnTop(
      () => pool.districtOptions(),
      (now) => {
        const wanted = withColleaguesChoice(chosen, known[0], now.serviceDistricts);
        // Their order means nothing.
        const isThere = isSame(wanted.toSorted(), now.serviceDistricts.toSorted());
        // Returning the options themselves means there is nothing to write; returning a function
        // hands over the update to be made.
        return isThere ? now : () => pool.updateServiceDistricts(wanted);
      },
    );
  const submit = () =>
    void save(store, {
      done: 'Hizmet bölgeleriniz güncellendi.',
      savesPage: true,
      failed,
      // Both lists take over what the save returned, which may differ from what was chosen after a
      // merge. If known[0] kept its old value, the next save would compare against an outdated
      // list.
      onSaved({ serviceDistricts }) {
        known[0] = serviceDistricts;
        setChosen(serviceDistricts);
      },
    });

  // Without a catalog, names are typed in DistrictNames, and one that is already chosen is
  // ignored. With a catalog, each chip toggles its name. An empty choice can be saved too, and the
  // text explains its effect.
  return (
    <>
      <p>
        Havuzda hangi ilçelerdeki ilanları görmek istiyorsunuz? Seçtiğiniz ilçeler ve komşuları eşleşir; BOŞ
        bırakırsanız tüm {city} ilanları gelir.
      </p>
      <div className={classes.picker}>
        {catalog.length === 0 ? (
          <DistrictNames names={chosen} onAdded={(name) => chosen.includes(name) || add(name)} onRemoved={remove} />
        ) : (
          <Chips>
            {catalog.map((name) => (
              <Chip
                key={name}
                label={name}
                selected={chosen.includes(name)}
                onTap={() => (chosen.includes(name) ? remove(name) : add(name))}
                dataKey={`district-${name}`}
              />
            ))}
          </Chips>
        )}
      </div>
      <Button wide enabled={!saving} onPressed={submit} dataKey="service-districts-save">
        {saving ? 'Kaydediliyor…' : 'Kaydet'}
      </Button>
    </>
  );
}
