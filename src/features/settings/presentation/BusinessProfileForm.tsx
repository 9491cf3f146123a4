/*
 * Edits a workshop's profile in a sheet. The fields start from the business passed in; submitting
 * builds a full Business from them, sends it to the repository together with the version the edit
 * began with, and puts the answer into the session. The sheet closes after a successful save and
 * stays open with the typed text after a failed one.
 */
import { useState } from 'react';
import { useContainer } from '~/core/container';
import type { KnownVersions } from '~/core/data/KnownVersions';
import { useLayer } from '~/core/router';
import { errorText } from '~/core/utils/errorText';
import { businessRepositoryProvider } from '~/data/providers/businessRepositoryProvider';
import type { Business } from '~/domain/entities/Business';
import { authControllerProvider } from '~/features/auth/authControllerProvider';
import { TrLocationFields } from '~/shared/widgets/TrLocationFields';
import { AppSheetBody } from '~/ui/AppSheetBody';
import { Button } from '~/ui/Button';
import { Form, useForm } from '~/ui/form/Form';
import { useTextController } from '~/ui/form/useTextController';
import { useSave } from '~/ui/saving/useSave';
import { TextField } from '~/ui/TextField';
import classes from './settings.module.css';

/** The content of a sheet in which the workshop's name and address are put right. It closes once they are saved. */
export function BusinessProfileForm({ business }: { business: Business }) {
  const container = useContainer();
  const { close } = useLayer();
  const form = useForm();
  // State keeps the business of the first render. Should a newer one arrive through the props
  // while the sheet is open, the repository is still told which version the member started from.
  const [known] = useState<KnownVersions<Business>>([business]);
  const name = useTextController(business.name);
  const phone = useTextController(business.phone);
  const address = useTextController(business.address);
  // City and district change together through one callback, so they share one state and can't
  // drift apart.
  const [place, setPlace] = useState({ city: business.city, district: business.district });
  const { saving, save } = useSave();

  const submit = () => {
    // The spread carries along the fields that the form doesn't show. Spaces around the typed
    // values are cut here, at submit, so they don't disturb typing: " Kaya Garaj " is sent as
    // "Kaya Garaj".
    const edited: Business = {
      ...business,
      name: name.text.trim(),
      phone: phone.text.trim(),
      city: place.city.trim(),
      district: place.district.trim(),
      address: address.text.trim(),
    };
    const write = async () => {
      const saved = await container.read(businessRepositoryProvider).updateBusiness(edited, known);
      // Runs after the update has succeeded, and with the repository's answer instead of the typed
      // values. A failed update throws before this line and leaves the session's business as it
      // was.
      container.read(authControllerProvider.controller).setBusiness(saved);
    };
    void save(write, {
      failed: (error) => `İşletme bilgisi kaydedilemedi. ${errorText(error)}`,
      onSaved: () => close(),
    });
  };

  return (
    <AppSheetBody title="İşletme Bilgileri" busy={saving}>
      <Form form={form} onSubmit={submit} className={classes.profile}>
        <TextField controller={name} label="İşletme Adı" autoCapitalize="words" />
        <TextField controller={phone} label="Telefon" inputMode="tel" />
        <TrLocationFields
          city={business.city}
          district={business.district}
          onChanged={(city, district) => setPlace({ city, district })}
        />
        <TextField controller={address} label="Adres" maxLines={2} autoCapitalize="words" />
        <Button type="submit" wide>
          Kaydet
        </Button>
      </Form>
    </AppSheetBody>
  );
}
