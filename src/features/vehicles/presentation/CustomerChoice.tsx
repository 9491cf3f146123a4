/*
 * Lets the user pick one registered customer or none, and hands the choice up as an id. Until the
 * list has a value, a placeholder or a retry takes the place of the field. The field gets just the
 * current choice as its items, while the whole list is sorted and labelled in the function passed
 * as offer.
 */
import person from 'icon:person';
import { useWatch } from '~/core/container';
import { useLongList } from '~/core/data/useLongList';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { joined } from '~/core/utils/joined';
import type { Customer } from '~/domain/entities/Customer';
import { customerProvider, customersProvider } from '~/features/providers/customers';
import { ErrorRetry } from '~/shared/widgets/ErrorRetry';
import { AppSelectField } from '~/ui/AppSelectField';
import { ComingField } from '~/ui/ComingField';
import { Text } from '~/ui/Text';

const NOBODY = { value: '', label: 'Müşteri bağlama' };

/** Worked out only of those that are drawn. */
const Label = ({ of: { fullName, phone } }: { of: Customer }) => (
  <Text maxLines={1}>{joined([fullName, FormatUtils.phone(phone)], ' — ')}</Text>
);

interface CustomerChoiceProps {
  /** Empty for none. */
  id: string;
  onChanged: (id: string) => void;
}

export function CustomerChoice({ id, onChanged }: CustomerChoiceProps) {
  const { value: customers, loading, error } = useLongList(customersProvider);
  if (!customers)
    return loading ? <ComingField label="Müşteri Seç" icon={person} /> : <ErrorRetry compact error={error} />;
  const listed = customers.find((customer) => customer.id === id);
  // The id may belong to a customer who is not in the list; the name is then watched on its own.
  // With an empty id this element is made but not drawn, as NOBODY is used instead.
  const chosen = { value: id, label: listed ? <Label of={listed} /> : <UnlistedCustomer id={id} /> };
  const offer = () => {
    const { compare } = new Intl.Collator('tr');
    // toSorted copies, so the provider's own list keeps its order. The Turkish collator puts Ç
    // after C and Ş after S.
    const byName = customers.toSorted((a, b) => compare(a.fullName, b.fullName));
    const items = byName.map((customer) => ({ value: customer.id, label: <Label of={customer} /> }));
    // A choice that the list lacks is added by hand, or the field would offer no item for its own
    // value.
    return [NOBODY, ...(id && !listed ? [chosen] : []), ...items];
  };
  return (
    <AppSelectField
      label="Müşteri Seç"
      icon={person}
      value={id}
      items={[id ? chosen : NOBODY]}
      offer={offer}
      onChanged={(chosen = '') => onChanged(chosen)}
    />
  );
}

function UnlistedCustomer({ id }: { id: string }) {
  const { value: customer } = useWatch(customerProvider(id));
  return customer ? <Label of={customer} /> : 'Kayıtlı müşteri';
}
