/*
 * Shows the customer's name, phone and e-mail, each with a way to change it. Name and phone are
 * edited in a dialog that saves through `changeProfile`; the e-mail has a page of its own, because
 * its change needs codes. The tiles keep no copy of the values: they draw the `account` they are
 * given, so a change shows once the session passes down a new one.
 */
import call from 'icon:call';
import chevronRight from 'icon:chevron_right';
import edit from 'icon:edit';
import mail from 'icon:mail';
import person from 'icon:person';
import { useAppContext } from '~/core/router';
import { FormatUtils } from '~/core/utils/FormatUtils';
import type { CustomerAccount } from '~/domain/entities/CustomerAccount';
import { Icon } from '~/ui/Icon';
import { ListTile } from '~/ui/ListTile';
import { showSaveSuccess } from '~/ui/showAppSnack';
import { changeProfile } from '../accountSettings';
import { customerPhoneError } from '../customerPhoneError';
import { ask } from './ask';

/**
 * Expects text that is already trimmed, as `ask` delivers it. Lengths from 2 to 100 pass, both
 * ends included: " Z " arrives as "Z" and is refused.
 */
function nameError(name: string): string | undefined {
  if (name.length < 2) return 'Adını yaz.';
  return name.length > 100 ? 'Ad en çok 100 karakter olabilir.' : undefined;
}

export function ProfileTiles({ account }: { account: CustomerAccount }) {
  const context = useAppContext();
  const { container, router } = context;
  // Shared by both dialogs, which return the sentence to show as their outcome.
  const onDone = (outcome: string) => showSaveSuccess(context, outcome);

  const askName = () =>
    ask(context, {
      title: 'Ad soyad',
      answers: [{ label: 'Ad soyad', initial: account.name, autoComplete: 'name', validator: nameError }],
      label: 'Kaydet',
      async send(name = '') {
        // Only the changed field is passed on, so saving a name does not send the phone along.
        await changeProfile(container, { name });
        return 'Adın güncellendi.';
      },
      onDone,
    });
  const askPhone = () =>
    ask(context, {
      title: 'Telefon',
      message: 'Telefonun yalnız randevu aldığın ya da teklifini seçtiğin işletmeye açılır.',
      answers: [
        {
          label: 'Telefon',
          initial: account.phone,
          inputMode: 'tel',
          autoComplete: 'tel',
          validator: customerPhoneError,
        },
      ],
      label: 'Kaydet',
      async send(phone = '') {
        await changeProfile(container, { phone });
        // An empty phone is a valid answer and means removal. The text was trimmed before it got
        // here, so a field with nothing but blanks counts as empty too.
        return phone ? 'Telefonun güncellendi.' : 'Telefonun kaldırıldı.';
      },
      onDone,
    });

  // The phone line uses `||`, so that an empty formatted number also gives way to the hint, not
  // just a missing one.
  return (
    <>
      <ListTile
        icon={person}
        title="Ad soyad"
        subtitle={account.name}
        trailing={<Icon path={edit} />}
        onTap={() => void askName()}
      />
      <ListTile
        icon={call}
        title="Telefon"
        subtitle={FormatUtils.phone(account.phone) || 'Eklenmedi (randevu ve tekliflerde doldurulur)'}
        trailing={<Icon path={edit} />}
        onTap={() => void askPhone()}
      />
      <ListTile
        icon={mail}
        title="E-posta"
        subtitle={account.email}
        trailing={<Icon path={chevronRight} />}
        onTap={() => void router.push('/m/hesap/e-posta')}
      />
    </>
  );
}
