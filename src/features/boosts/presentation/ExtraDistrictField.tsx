/*
 * A select field for the district in which the ad is shown, with a note on what an extra district
 * costs and does. The first item stands for the workshop's own district and has a blank value, and
 * a value that is not among the choices is shown as that item too.
 */
import { AppSelectField } from '~/ui/AppSelectField';
import { Note } from '~/ui/Note';
import classes from './AdSheets.module.css';

interface ExtraDistrictFieldProps {
  ownDistrict: string;
  choices: readonly string[];
  /** Blank: the workshop's own. */
  value: string;
  /** Without it the field cannot be used. */
  onChanged?: (district: string) => void;
}

/** Has the ad shown in another district of the province. */
export function ExtraDistrictField({ ownDistrict, choices, value, onChanged }: ExtraDistrictFieldProps) {
  // Trimmed so that a district made of spaces counts as missing: the first item then reads "Kendi
  // ilçem" without empty brackets.
  const own = ownDistrict.trim();
  return (
    <div className={classes.group}>
      <AppSelectField
        label="Hangi ilçede öne çıkalım?"
        value={choices.includes(value) ? value : ''}
        items={[
          { value: '', label: own ? `Kendi ilçem (${own})` : 'Kendi ilçem' },
          ...choices.map((district) => ({ value: district, label: `${district} (ek ilçe)` })),
        ]}
        onChanged={onChanged && ((district?: string) => onChanged(district ?? ''))}
        dataKey="purchase-extra-district"
      />
      <Note dataKey="purchase-extra-district-note">
        Her ek ilçe ayrı bir İlçe Öne Çıkarma reklamıdır ve fiyatı aynıdır (hafta ve paket indirimleri aynen uygulanır).
        Seçtiğiniz ilçenin listesinde "Bu ilçede öne çıkan" bölümünde görünürsünüz; kartınızda kendi ilçeniz yazar.
      </Note>
    </div>
  );
}
