import { useState } from 'react';
import { districtsOf, trProvinceNames } from '~/core/constants/turkishLocations';
import { AppSelectField } from '~/ui/AppSelectField';
import classes from './TrLocationFields.module.css';

interface TrLocationFieldsProps {
  /** Where the fields begin; what they are given later changes nothing. */
  city: string;
  district: string;
  onChanged: (city: string, district: string) => void;
}

/** A province and one of its districts. */
export function TrLocationFields({ city, district, onChanged }: TrLocationFieldsProps) {
  const [place, setPlace] = useState({ city: city.trim(), district: district.trim() });
  const choose = (city: string, district: string) => {
    setPlace({ city, district });
    onChanged(city, district);
  };
  return (
    <div className={classes.fields}>
      <AppSelectField
        label="İl"
        value={place.city || undefined}
        items={placeOptions(place.city, trProvinceNames)}
        onChanged={(city = '') => choose(city, '')}
        dataKey="location-city"
      />
      <AppSelectField
        key={place.city}
        label="İlçe"
        hint={place.city ? 'İlçe seçin' : 'Önce il seçin'}
        value={place.district || undefined}
        items={placeOptions(place.district, districtsOf(place.city))}
        onChanged={place.city ? (district = '') => choose(place.city, district) : undefined}
        dataKey={`location-district-${place.city}`}
      />
    </div>
  );
}

/** A stored name that is not, or no longer, on the official list stays selectable, before all others. */
export function placeOptions(stored: string | undefined, official: readonly string[]) {
  const names = !stored || official.includes(stored) ? official : [stored, ...official];
  return names.map((name) => ({ value: name, label: name }));
}
