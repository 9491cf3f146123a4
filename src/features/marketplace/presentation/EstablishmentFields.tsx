/*
 * Shows the optional fields for the founding year and the way to the door, together with the words
 * customers will read. The texts live in the draft, which the parent owns and the fields write to.
 * This component reads the same controllers to work out the badge, the year's error and the
 * address preview, so the previews follow the typing before anything is saved.
 */
import { useController } from '~/core/container';
import { digitsOf } from '~/core/utils/digitsOf';
import { addressDetailLine, draftFoundingBadge, foundedYearError } from '~/domain/entities/ShowcaseEstablishmentInput';
import { Note } from '~/ui/Note';
import type { ShowcaseDraft } from '../ShowcaseDraft';
import classes from './Showcase.module.css';
import { ShowcaseField } from './ShowcaseField';

/** Since when the workshop is there and how to find its door, with what customers will read of it. */
export function EstablishmentFields({ draft }: { draft: ShowcaseDraft }) {
  const year = useController(draft.foundedYear);
  const block = useController(draft.block);
  const unit = useController(draft.unit);
  const hint = useController(draft.hint);
  // A badge takes the place of the year's helper text; without one, the helper explains which year
  // is meant.
  const badge = draftFoundingBadge(year);
  // The hint goes second and the unit third, unlike the order of the fields below. Mixing them up
  // would put one text in the other's place.
  const line = addressDetailLine(block, hint, unit);
  // The field names are the keys the server uses, also when it refuses a value, so they must stay
  // as they are. The year keeps only its first four digits: "2004 yılı" becomes "2004", and
  // "20045" does too.
  return (
    <section className={classes.stack} aria-label="Kuruluş ve dükkânın yeri" data-key="marketplace-establishment">
      <div>
        <h3 className={classes.heading}>Kuruluş ve dükkânın yeri</h3>
        <Note>Hepsi isteğe bağlı ve sizin beyanınız. Boş bıraktığınız bilgi vitrinde hiç görünmez.</Note>
      </div>
      <ShowcaseField
        draft={draft}
        name="founded_year"
        controller={draft.foundedYear}
        label="Kuruluş yılı"
        hint="Ör. 2004"
        helper={badge ? `Vitrinde: ${badge}` : "İşletmenizin kurulduğu yıl; Ravelo'ya katıldığınız yıl değil."}
        error={foundedYearError(year)}
        inputMode="numeric"
        format={(typed) => digitsOf(typed).slice(0, 4)}
        dataKey="marketplace-founded-year"
      />
      <ShowcaseField
        draft={draft}
        name="address_block"
        controller={draft.block}
        label="Blok"
        hint="Ör. C Blok"
        maxLength={20}
        counter
        enterKeyHint="next"
        dataKey="marketplace-address-block"
      />
      <ShowcaseField
        draft={draft}
        name="address_unit"
        controller={draft.unit}
        label="Dükkân no"
        hint="Ör. No 14"
        maxLength={20}
        counter
        enterKeyHint="next"
        dataKey="marketplace-address-unit"
      />
      <Note>
        Doğrulanmış sanayi sitesi üyeliğinizdeki blok/kapı no vitrinde zaten görünür; burada tekrarlamanız gerekmez.
      </Note>
      <ShowcaseField
        draft={draft}
        name="address_hint"
        controller={draft.hint}
        label="Adres tarifi"
        hint="Ör. Benzinliğin arkası, 2. sıra"
        helper="Müşterinin dükkânı kolay bulması için kısa tarif. Telefon, e-posta ve site adresi yazılamaz; vitrin herkese açık."
        minLines={1}
        maxLines={3}
        maxLength={160}
        counter
        enterKeyHint="done"
        dataKey="marketplace-address-hint"
      />
      {line && (
        <p className={classes.preview} data-key="marketplace-address-preview">
          Vitrinde adresinizin altında: <b>{line}</b>
        </p>
      )}
    </section>
  );
}
