/*
 * Shows the customers as a searchable list under letter headings, with ways to add one. The screen
 * owns the text field and the scrolling box; Register takes the loaded customers and the trimmed
 * text, and works out what to draw. Vehicle counts come from a separate provider and are joined to
 * the cards by customer id, so the list need not wait for them.
 */
import close from 'icon:close';
import group from 'icon:group';
import personAdd from 'icon:person_add';
import search from 'icon:search';
import { useDeferredValue, useMemo, useRef } from 'react';
import { useController, useWatch } from '~/core/container';
import { useLongList } from '~/core/data/useLongList';
import { useRouter } from '~/core/router';
import { AppInsets } from '~/core/theme/AppInsets';
import type { Customer } from '~/domain/entities/Customer';
import { customersProvider } from '~/features/providers/customers';
import { vehiclesProvider } from '~/features/providers/vehicles';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { ErrorRetry } from '~/shared/widgets/ErrorRetry';
import { Fab } from '~/ui/Fab';
import { useTextController } from '~/ui/form/useTextController';
import { IconButton } from '~/ui/IconButton';
import { Scaffold } from '~/ui/Scaffold';
import { SkeletonList } from '~/ui/SkeletonList';
import { TextField } from '~/ui/TextField';
import { useListenReloadError } from '~/ui/useListenReloadError';
import { VirtualList } from '~/ui/VirtualList';
import { customerRegister } from '../customerRegister';
import { initialLetter } from '../initials';
import { CustomerCard } from './CustomerCard';
import classes from './CustomersListScreen.module.css';

export function CustomersListScreen() {
  const router = useRouter();
  const { value: customers, loading, error } = useLongList(customersProvider);
  // Covers a reload that fails while customers are already shown; the ErrorRetry below appears
  // just when there are none.
  useListenReloadError(customersProvider);
  const field = useTextController();
  const text = useController(field).trim();
  const results = useRef<HTMLDivElement>(null);
  /** Somebody who searches far down the list would see only the end of what is found. */
  const showFirst = () => results.current?.scrollTo({ top: 0 });

  const addCustomer = () => void router.push('/customers/new');
  // Scrolls up itself, since the text is set through the controller here and not typed into the
  // field.
  const clear = () => {
    field.text = '';
    showFirst();
  };

  // Customers that are there win over loading and error, so a failed reload doesn't take the list
  // away. The skeleton or the retry button appears when there is no value at all.
  return (
    <Scaffold
      title="Müşteriler"
      fab={<Fab icon={personAdd} label="Yeni Müşteri" onPressed={addCustomer} dataKey="customers-new-fab" />}
    >
      <div className={classes.page}>
        <div className={classes.search}>
          <TextField
            controller={field}
            hint="Ad soyad veya telefon ara"
            icon={search}
            trailing={text && <IconButton icon={close} tooltip="Aramayı temizle" onPressed={clear} />}
            suggestions={false}
            enterKeyHint="search"
            onChanged={showFirst}
          />
        </div>
        <div ref={results} className={classes.results}>
          {customers && <Register customers={customers} text={text} onAdd={addCustomer} />}
          {!customers && (loading ? <SkeletonList count={5} itemHeight={88} /> : <ErrorRetry error={error} />)}
        </div>
      </div>
    </Scaffold>
  );
}

interface RegisterProps {
  customers: readonly Customer[];
  text: string;
  onAdd: () => void;
}

function Register({ customers, text, onAdd }: RegisterProps) {
  // React may draw first with the previous text and filter in a later, less urgent render, so
  // typing stays fluid in a long list.
  const searched = useDeferredValue(text);
  // The search function is prepared once per customers array. A new letter in the field reruns the
  // search below, not this preparation.
  const search = useMemo(() => customerRegister(customers), [customers]);
  const found = useMemo(() => search(searched), [search, searched]);
  const vehicleCounts = useVehicleCounts();

  // The title quotes the deferred text, the one these results belong to, and not what was typed
  // since. With no text the list itself is empty, and the title says so. The hooks stand above
  // this return because React needs them in every render.
  if (found.length === 0) {
    return (
      <EmptyState
        icon={group}
        title={searched ? `"${searched}" için müşteri bulunamadı` : 'Kayıtlı müşteri bulunamadı'}
        subtitle="Yeni müşteri ekleyip araçlarını kaydedebilirsiniz."
        actionLabel="Yeni Müşteri Ekle"
        onAction={onAdd}
      />
    );
  }
  // For the first row found[-1] is undefined, so it always gets a heading. The neighbour is taken
  // from the found customers, so headings fit the filtered list too.
  return (
    <div className="rv-snack-room" style={{ padding: AppInsets.page({ fab: true }) }}>
      <VirtualList items={found} keyOf={({ id }) => id} itemHeight={84} label="Müşteriler">
        {(customer, i) => (
          <>
            <Heading of={customer} after={found[i - 1]} />
            <CustomerCard customer={customer} vehicleCount={vehicleCounts.get(customer.id) ?? 0} />
          </>
        )}
      </VirtualList>
    </div>
  );
}

/** The letter of a run of names, above the first of them. */
function Heading({ of, after }: { of: Customer; after?: Customer }) {
  const letter = initialLetter(of.fullName);
  if (after && initialLetter(after.fullName) === letter) return null;
  return (
    <h2 className={classes.letter} data-key={`customer-letter-${letter}`}>
      {letter}
    </h2>
  );
}

/**
 * Counts vehicles per customer in one pass, so that a card needs a single lookup. Owners a, b, a
 * give a = 2 and b = 1. Until the vehicles have loaded the map is empty and the cards get 0, as
 * does a customer without vehicles.
 */
function useVehicleCounts(): ReadonlyMap<string, number> {
  const vehicles = useWatch(vehiclesProvider(), ({ value }) => value);
  return useMemo(() => {
    const counts = new Map<string, number>();
    for (const { customerId } of vehicles ?? []) counts.set(customerId, (counts.get(customerId) ?? 0) + 1);
    return counts;
  }, [vehicles]);
}
