/*
 * Collects the tax and invoice details, the photo for the public page and whether the phone is
 * shown there. Two switches decide what is rendered: noTaxPlate takes away the tax number, the
 * plate's photo and the tax office, and invoiceAtShop takes away the invoice address. Photos and
 * switches report through draft.choose, while typed text goes straight into the draft's text
 * controllers by way of DraftField.
 */
import { useController } from '~/core/container';
import { digitsOf } from '~/core/utils/digitsOf';
import { Divider } from '~/ui/Divider';
import { atLeast } from '~/ui/form/atLeast';
import { SwitchTile } from '~/ui/SwitchTile';
import type { ApplicationDraft } from '../ApplicationDraft';
import classes from './application.module.css';
import { DraftField } from './DraftField';
import { PhotoField } from './PhotoField';

/**
 * Spaces are dropped before counting, so "123 456 7890" passes as 10 digits. Eleven digits pass
 * too, in line with the field's maxLength, while 9 digits or an empty text are refused. Only the
 * length is checked, not whether the number exists.
 */
const taxNoError = (text: string) =>
  /^\d{10,11}$/.test(text.replace(/\s/g, '')) ? undefined : 'Vergi numaranı yaz (10 hane).';

export function PapersStep({ draft }: { draft: ApplicationDraft }) {
  // The second argument of draft.choose is a server field name, the same kind of key that
  // fieldErrors uses. The plate's photo and the switch for having none both pass tax_plate, as
  // they answer the same question. phonePublic passes no name.
  const { noTaxPlate, taxPlate, photo, invoiceAtShop, phonePublic, fieldErrors } = useController(draft);
  // A field that a switch hides is unmounted together with its validator. Its text is held by the
  // draft's controller and not by the field.
  return (
    <>
      {!noTaxPlate && (
        <>
          <DraftField
            draft={draft}
            name="tax_no"
            label="Vergi no"
            inputMode="numeric"
            suggestions={false}
            format={digitsOf}
            maxLength={11}
            validator={taxNoError}
            dataKey="app-tax-no"
          />
          <PhotoField
            title="Vergi levhası"
            note="Yalnız ekibimiz görür; vitrinde yayımlanmaz."
            path={taxPlate}
            onChanged={(path) => draft.choose({ taxPlate: path }, 'tax_plate')}
            error={fieldErrors.tax_plate}
            dataKey="app-tax-plate"
          />
        </>
      )}
      <SwitchTile
        flush
        title="Vergi levham yok"
        subtitle="Yalnız TC kimlikle başvurursun."
        value={noTaxPlate}
        onChanged={(value) => draft.choose({ noTaxPlate: value }, 'tax_plate')}
        dataKey="app-no-tax-plate"
      />
      <Divider />
      <h3 className={classes.heading}>Fatura bilgileri</h3>
      <DraftField
        draft={draft}
        name="invoice_title"
        label="Fatura ünvanı"
        helper="Şirketse şirket ünvanı. Boş bırakırsan adın soyadın yazılır."
        autoCapitalize="words"
        maxLength={150}
        dataKey="app-invoice-title"
      />
      {!noTaxPlate && (
        <DraftField
          draft={draft}
          name="tax_office"
          label="Vergi dairesi"
          autoCapitalize="words"
          maxLength={80}
          validator={atLeast(2, 'Vergi daireni yaz.')}
          dataKey="app-tax-office"
        />
      )}
      <SwitchTile
        flush
        title="Fatura dükkân adresine kesilsin"
        value={invoiceAtShop}
        onChanged={(value) => draft.choose({ invoiceAtShop: value }, 'invoice_address')}
        dataKey="app-invoice-at-shop"
      />
      {!invoiceAtShop && (
        <DraftField
          draft={draft}
          name="invoice_address"
          label="Fatura adresi"
          autoCapitalize="words"
          maxLines={2}
          maxLength={255}
          validator={atLeast(8, 'Fatura adresini yaz.')}
          dataKey="app-invoice-address"
        />
      )}
      <Divider />
      <PhotoField
        title="Vitrinde görünecek fotoğraf"
        note="İsteğe bağlı: tabela, dükkân önü ya da yaptığın bir iş."
        path={photo}
        onChanged={(path) => draft.choose({ photo: path }, 'photo')}
        error={fieldErrors.photo}
        dataKey="app-photo"
      />
      <SwitchTile
        flush
        title="Telefonum vitrinde görünsün"
        subtitle="Kapalıyken müşteriler numaranı göremez."
        value={phonePublic}
        onChanged={(value) => draft.choose({ phonePublic: value })}
        dataKey="app-phone-public"
      />
    </>
  );
}
