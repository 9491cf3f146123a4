/*
 * Holds the form for the public profile and saves it as one unit. The fields read from and write
 * to a ShowcaseDraft owned by the parent: text goes through the draft's controllers, choices
 * through its change and setDays methods. Submitting first stops at a problem the draft already
 * knows of, then lets the draft save itself through the repository and puts the stored profile
 * into the shared provider. Both a known problem and field errors left after a save bring the user
 * to the first field marked invalid.
 */
import edit from 'icon:edit';
import saveIcon from 'icon:save';
import { type RefObject, useEffect, useRef } from 'react';
import { useController } from '~/core/container';
import { useKnown } from '~/core/data/useKnown';
import { useAppContext } from '~/core/router';
import { errorText } from '~/core/utils/errorText';
import { marketplaceRepositoryProvider } from '~/data/providers/marketplaceRepositoryProvider';
import type { MarketplaceProfile } from '~/domain/entities/MarketplaceProfile';
import { marketplaceProfileProvider } from '~/features/providers/marketplace';
import { TourKeys } from '~/shared/tours/TourKeys';
import { TourTarget } from '~/shared/tours/TourTarget';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { Button } from '~/ui/Button';
import { Divider } from '~/ui/Divider';
import { Form, useForm } from '~/ui/form/Form';
import { Note } from '~/ui/Note';
import { OneByOne } from '~/ui/OneByOne';
import { leadTo } from '~/ui/reveal';
import { SwitchTile } from '~/ui/SwitchTile';
import { useSave } from '~/ui/saving/useSave';
import { showAppSnack, showSaveSuccess } from '~/ui/showAppSnack';
import type { ShowcaseDraft } from '../ShowcaseDraft';
import { ChoiceChips } from './ChoiceChips';
import { EstablishmentFields } from './EstablishmentFields';
import { PriceFields } from './PriceFields';
import { ServiceChipsField } from './ServiceChipsField';
import { ShopLocationSection } from './ShopLocationSection';
import classes from './Showcase.module.css';
import { ShowcaseField } from './ShowcaseField';
import { ShowcaseTradesSection } from './ShowcaseTradesSection';
import { WorkingHoursEditor } from './WorkingHoursEditor';

const VEHICLE_TYPES = { binek: 'Binek', ticari: 'Ticari', motosiklet: 'Motosiklet', agir_vasita: 'Ağır vasıta' };
const PAYMENT_METHODS = { nakit: 'Nakit', kart: 'Kredi kartı', havale: 'Havale / EFT', taksit: 'Taksit' };

interface ProfileCardProps {
  /**
   * Supplies what the draft doesn't hold, such as service suggestions, and is undefined before the
   * first save.
   */
  profile: MarketplaceProfile | undefined;
  /**
   * Owned by Showcase, which refills it when the profile changes; this card edits it in place and
   * must not create its own.
   */
  draft: ShowcaseDraft;
}

/** What is wrong may stand far above the button. */
const leadToError = ({ current }: RefObject<HTMLElement | null>) =>
  leadTo(current?.querySelector('[aria-invalid="true"]'));

/** What customers read about the workshop. Saved as a whole. */
export function ProfileCard({ profile, draft }: ProfileCardProps) {
  const context = useAppContext();
  const { saving, save } = useSave();
  // Subscribes the card to the draft, so that chips and switches are drawn from its current state
  // after a change.
  const choices = useController(draft);
  // Passed as a function so that the edited flag is read when it is asked for, not frozen at the
  // time of the render.
  useKnown(draft.known, () => draft.edited);
  const form = useForm();
  // Wraps the form so that the search for an invalid field stays inside this card and can't land
  // on a field elsewhere on the page. The first match in document order wins; without a match
  // leadTo receives null.
  const fields = useRef<HTMLDivElement>(null);
  // Waits for saving to end because the fields are marked invalid in the DOM only after the errors
  // have been rendered. When saving turns true nothing happens; when it turns false with an error
  // for "about", the page leads there. The errors are deliberately not a dependency: reacting to
  // each change of them could pull the user away while typing. The run on mount does nothing as
  // long as the draft has no errors.
  useEffect(() => {
    if (!saving && Object.keys(draft.state.fieldErrors).length > 0) leadToError(fields);
  }, [saving, draft]);

  const submit = () => {
    // Read at the moment of submitting, so it reflects the latest input. A problem ends the submit
    // before anything is sent, and its text becomes the error message.
    const { problem } = draft;
    if (problem) {
      leadToError(fields);
      return showAppSnack(context, problem, 'error');
    }
    const { container } = context;
    // The order matters: the provider gets the profile that the repository stored, not the one
    // typed in. If the draft's save throws, answer is not reached and the page keeps the previous
    // profile. After success the new profile flows back through LoadedPage to Showcase, whose
    // effect loads it into the draft. The count of unread price lines is returned for the message
    // afterwards.
    const write = async () => {
      const { profile: saved, unreadPrices } = await draft.save(container.read(marketplaceRepositoryProvider));
      container.answer(marketplaceProfileProvider, saved);
      return unreadPrices;
    };
    // The promise is dropped because the outcome is reported through the options, with errorText
    // turning a failure into words.
    void save(write, {
      failed: errorText,
      about: 'Vitrin profili kaydedilmedi.',
      // Unread price lines don't undo the save: the rest is stored and the message becomes a
      // warning. With 0 the plain success shows; with 2 it says that 2 price lines were not saved.
      onSaved: (unreadPrices) =>
        unreadPrices === 0
          ? showSaveSuccess(context, 'Vitrin profili güncellendi.')
          : showAppSnack(
              context,
              `Vitrin profili güncellendi. ${unreadPrices} fiyat satırı okunamadığı için kaydedilmedi.`,
              'warning',
            ),
    });
  };

  // Each chip group and switch sends a patch with its single key, so one choice doesn't overwrite
  // another. The trades and shop location sections get no draft, so what they do is not routed
  // through this card's draft. Without a profile the service suggestions fall back to an empty
  // list. The save button is a submit button, which makes the form's onSubmit the one way into
  // submit.
  return (
    <SectionCard title="Profil Bilgileri" icon={edit}>
      <div ref={fields}>
        <Form form={form} onSubmit={submit} className={classes.form}>
          <OneByOne>
            <ShowcaseField
              draft={draft}
              name="about"
              controller={draft.about}
              label="Hakkında"
              hint="İşletmenizi müşterilere kısaca tanıtın"
              minLines={3}
              maxLines={3}
              dataKey="marketplace-about"
            />
            <ShowcaseTradesSection />
            <TourTarget tourKey={TourKeys.profileServices}>
              <ServiceChipsField
                services={choices.services}
                groups={profile?.serviceSuggestions ?? []}
                onChanged={(services) => draft.change({ services })}
                own={draft.ownService}
              />
            </TourTarget>
            <WorkingHoursEditor
              days={choices.days}
              unresolved={choices.unresolvedHours}
              onChanged={(days) => draft.setDays(days)}
            />
            <ShowcaseField
              draft={draft}
              name="whatsapp_phone"
              controller={draft.whatsapp}
              label="WhatsApp numarası"
              hint="0532 111 11 11"
              inputMode="tel"
              dataKey="marketplace-whatsapp"
            />
            <Divider />
            <div>
              <h3 className={classes.heading}>MÜŞTERİNİN MERAK ETTİKLERİ</h3>
              <Note>Hepsi isteğe bağlı. Boş bıraktığınız satır profilde hiç görünmez.</Note>
            </div>
            <ShowcaseField
              draft={draft}
              name="brands_served"
              controller={draft.brands}
              label="Baktığınız markalar (virgülle)"
              hint="Ford, Renault, Fiat"
              dataKey="marketplace-brands"
            />
            <ChoiceChips
              title="Araç tipleri"
              options={VEHICLE_TYPES}
              chosen={choices.vehicleTypes}
              onChanged={(vehicleTypes) => draft.change({ vehicleTypes })}
              dataKey="marketplace-vt"
            />
            <ChoiceChips
              title="Ödeme yöntemleri"
              options={PAYMENT_METHODS}
              chosen={choices.paymentMethods}
              onChanged={(paymentMethods) => draft.change({ paymentMethods })}
              dataKey="marketplace-pm"
            />
            <PriceFields profile={profile} draft={draft.prices} />
            <ShowcaseField
              draft={draft}
              name="warranty_text"
              controller={draft.warranty}
              label="Garanti"
              hint="İşçilikte 6 ay garanti"
              maxLength={120}
              counter
              dataKey="marketplace-warranty"
            />
            <SwitchTile
              flush
              title="Ücretsiz ekspertiz / keşif"
              value={choices.freeInspection}
              onChanged={(freeInspection) => draft.change({ freeInspection })}
              dataKey="marketplace-inspection"
            />
            <EstablishmentFields draft={draft} />
            <ShopLocationSection profile={profile} />
            <SwitchTile
              flush
              title="Teslim sayım profilde görünsün"
              subtitle="Ona yuvarlanarak gösterilir (ör. 120+)."
              value={choices.showDeliveryCount}
              onChanged={(showDeliveryCount) => draft.change({ showDeliveryCount })}
              dataKey="marketplace-delivery-count"
            />
            <SwitchTile
              flush
              title="Telefon numaram vitrinde görünsün"
              subtitle="İstediğiniz zaman kapatabilirsiniz. Kapalıyken WhatsApp numarası da görünmez."
              value={choices.phonePublic}
              onChanged={(phonePublic) => draft.change({ phonePublic })}
              dataKey="marketplace-phone-public"
            />
            <Button type="submit" wide icon={saveIcon} busy={saving} dataKey="marketplace-save">
              Profili Kaydet
            </Button>
          </OneByOne>
        </Form>
      </div>
    </SectionCard>
  );
}
