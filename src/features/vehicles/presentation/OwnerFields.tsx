/*
 * Lets a form take its customer in one of two ways, chosen from the registered ones or typed in as
 * a new one. Id, way and consent form one object that belongs to the parent and comes back as a
 * changed copy. Name and phone are kept apart from it, in controllers that the parent passes in.
 */
import call from 'icon:call';
import group from 'icon:group';
import person from 'icon:person';
import personAdd from 'icon:person_add';
import { requirePhone } from '~/features/customers/checkPhone';
import { atLeast } from '~/ui/form/atLeast';
import type { TextController } from '~/ui/form/TextController';
import { SegmentedButton } from '~/ui/SegmentedButton';
import { SwitchTile } from '~/ui/SwitchTile';
import { TextField } from '~/ui/TextField';
import { CustomerChoice } from './CustomerChoice';

/**
 * Changing the way touches isNew and nothing else. A customer with id 7 stays chosen while a new
 * one is typed in and is there again on the way back, so isNew has to be read before id.
 */
export interface Owner {
  /** Of the registered customer; empty for none. */
  readonly id: string;
  /** A customer who is typed in here and created with the next save. */
  readonly isNew: boolean;
  /**
   * Can be switched only for a new customer, and keeps its value when the way changes.
   */
  readonly kvkkConsent: boolean;
}

const WAYS = [
  { value: false, label: 'Kayıtlı Müşteri', icon: group },
  { value: true, label: 'Yeni Müşteri', icon: personAdd },
];

interface OwnerFieldsProps {
  owner: Owner;
  /**
   * Gets the whole owner, not just the changed part.
   */
  onChanged: (owner: Owner) => void;
  /** Of a new customer. */
  name: TextController;
  /**
   * As the controllers come from outside, the typed text outlives the fields, which are unmounted
   * when a registered customer is to be chosen.
   */
  phone: TextController;
}

export function OwnerFields({ owner, onChanged, name, phone }: OwnerFieldsProps) {
  return (
    <>
      <SegmentedButton
        label="Müşteri"
        segments={WAYS}
        value={owner.isNew}
        onChanged={(isNew) => onChanged({ ...owner, isNew })}
      />
      {owner.isNew ? (
        <>
          <TextField
            controller={name}
            label="Müşteri Adı Soyadı *"
            icon={person}
            autoCapitalize="words"
            validator={atLeast(3, 'Ad soyad girin')}
          />
          <TextField
            controller={phone}
            label="Müşteri Telefonu *"
            icon={call}
            inputMode="tel"
            validator={requirePhone}
          />
          <SwitchTile
            flush
            title="KVKK bilgilendirme onayı alındı"
            value={owner.kvkkConsent}
            onChanged={(kvkkConsent) => onChanged({ ...owner, kvkkConsent })}
          />
        </>
      ) : (
        <CustomerChoice id={owner.id} onChanged={(id) => onChanged({ ...owner, id })} />
      )}
    </>
  );
}
