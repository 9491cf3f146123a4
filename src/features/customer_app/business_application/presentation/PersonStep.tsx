/*
 * Asks who is applying and for which shop: name, identity number, phone, shop name and trade. The
 * typed fields are bound to the draft's text controllers through DraftField, the trade is handed
 * over by draft.choose, and proving the phone is left to PhoneFields.
 */
import { useController } from '~/core/container';
import { digitsOf } from '~/core/utils/digitsOf';
import { businessCategories } from '~/domain/enums/businessCategories';
import { AppSelectField } from '~/ui/AppSelectField';
import { atLeast } from '~/ui/form/atLeast';
import type { ApplicationDraft } from '../ApplicationDraft';
import { isTcNo } from '../isTcNo';
import { DraftField } from './DraftField';
import { PhoneFields } from './PhoneFields';

/**
 * Built once when the module loads, since the categories don't depend on the draft.
 */
const CATEGORIES = businessCategories.map(({ key, label }) => ({ value: key, label }));

/** The name and the surname at least. */
const fullNameError = (text: string) => (text.trim().split(/\s+/).length < 2 ? 'Adını ve soyadını yaz.' : undefined);

/**
 * The name check counts words after trimming: one word gives 1 and is refused, two words pass. An
 * empty text also counts as 1, because splitting it yields one empty part, so it needs no check of
 * its own.
 */
export function PersonStep({ draft }: { draft: ApplicationDraft }) {
  // The draft holds a single category, but the server's name for the field is the plural
  // categories, so errors are looked up under that key.
  const { category, fieldErrors } = useController(draft);
  return (
    <>
      <DraftField
        draft={draft}
        name="full_name"
        label="Ad soyad"
        autoComplete="name"
        autoCapitalize="words"
        validator={fullNameError}
        dataKey="app-full-name"
      />
      <DraftField
        draft={draft}
        name="tc_no"
        label="TC kimlik no"
        inputMode="numeric"
        suggestions={false}
        format={digitsOf}
        maxLength={11}
        validator={(text) => (isTcNo(text) ? undefined : 'Geçerli bir TC kimlik no yaz.')}
        dataKey="app-tc"
      />
      <PhoneFields draft={draft} />
      <DraftField
        draft={draft}
        name="name"
        label="Dükkân adı"
        hint="Tabeladaki adı"
        autoCapitalize="words"
        maxLength={120}
        validator={atLeast(2, 'Dükkânının adını yaz.')}
        dataKey="app-shop-name"
      />
      <AppSelectField
        label="Meslek"
        value={category}
        items={CATEGORIES}
        onChanged={(category) => draft.choose({ category }, 'categories')}
        validator={(value) => (value ? undefined : 'Mesleğini seç.')}
        error={fieldErrors.categories}
        dataKey="app-category"
      />
    </>
  );
}
