/*
 * Asks where the workshop is: its location, province, district, industrial site and address. The
 * province drives the rest, as the districts and the sites offered are both looked up by it.
 */
import { districtsOf, trProvinceNames } from '~/core/constants/turkishLocations';
import { useController } from '~/core/container';
import { AppSelectField } from '~/ui/AppSelectField';
import { atLeast } from '~/ui/form/atLeast';
import type { ApplicationDraft } from '../ApplicationDraft';
import { DraftField } from './DraftField';
import { LocationCard } from './LocationCard';
import { SiteFields } from './SiteFields';

const option = (name: string) => ({ value: name, label: name });
const PROVINCES = trProvinceNames.map(option);

export function PlaceStep({ draft }: { draft: ApplicationDraft }) {
  // The empty default lets city serve as a key and as the argument of districtsOf before a
  // province is chosen. The province select turns it back into undefined, so that it counts as
  // unanswered.
  const { city = '', district, fieldErrors } = useController(draft);
  // Keying the district select by city mounts a new one for another province, so no inner state of
  // the old list carries over.
  return (
    <>
      <LocationCard draft={draft} />
      <AppSelectField
        label="İl"
        value={city || undefined}
        items={PROVINCES}
        onChanged={(chosen) => draft.chooseCity(chosen)}
        validator={(value) => (value ? undefined : 'İlini seç.')}
        error={fieldErrors.city}
        dataKey={`app-city-${city}`}
      />
      <AppSelectField
        key={city}
        label="İlçe"
        value={district}
        items={districtsOf(city).map(option)}
        onChanged={(chosen) => draft.choose({ district: chosen }, 'district')}
        validator={(value) => (value ? undefined : 'İlçeni seç.')}
        error={fieldErrors.district}
        dataKey={`app-district-${city}`}
      />
      <SiteFields draft={draft} city={city} />
      <DraftField
        draft={draft}
        name="address"
        label="Açık adres"
        autoCapitalize="words"
        minLines={2}
        maxLines={3}
        maxLength={255}
        validator={atLeast(8, 'Açık adresini yaz.')}
        dataKey="app-address"
      />
    </>
  );
}
