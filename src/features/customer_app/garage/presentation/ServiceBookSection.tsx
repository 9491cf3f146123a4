/*
 * Shows what a vehicle's service book holds. AccountPart loads the book for this vehicle and hands
 * it to a render function, which spreads it over the odometer and upcoming cards, History and
 * YearTotals. The last two only lay out what they are given. The way to add to the book is
 * History's button, which opens a dialog for a workshop's tracking link.
 */
import link from 'icon:link';
import { useAppContext } from '~/core/router';
import type { ServiceBook } from '~/domain/entities/ServiceBook';
import { Button } from '~/ui/Button';
import { CentredProgress } from '~/ui/CentredProgress';
import { Note } from '~/ui/Note';
import { AccountPart } from '../../session/AccountPart';
import { bookAmount } from '../bookTexts';
import { serviceBookProvider } from '../garageProviders';
import { BookEntryCard } from './BookEntryCard';
import { GarageSection } from './GarageSection';
import classes from './garage.module.css';
import { OdometerCard } from './OdometerCard';
import { TrackingLinkDialog } from './TrackingLinkDialog';
import { UpcomingCard } from './UpcomingCard';

/**
 * The id travels beside the book because the dialog that History opens must know which vehicle the
 * link is for.
 */
interface BookPartProps {
  vehicleId: number;
  book: ServiceBook;
}

/** How far a vehicle has come, and what workshops have done to it. */
export function ServiceBookSection({ vehicleId }: { vehicleId: number }) {
  return (
    <AccountPart
      source={serviceBookProvider(vehicleId)}
      failure="Servis defteri yüklenemedi"
      placeholder={
        <div className={classes.progress}>
          <CentredProgress />
        </div>
      }
    >
      {(book) => (
        <>
          <GarageSection title="Km">
            <OdometerCard vehicleId={vehicleId} odometer={book.odometer} />
            {book.upcoming && <UpcomingCard {...book.upcoming} />}
          </GarageSection>
          <History vehicleId={vehicleId} book={book} />
          {book.totals.length > 0 && <YearTotals totals={book.totals} />}
        </>
      )}
    </AccountPart>
  );
}

/**
 * Entries that can be shown and stale ones come as two lists, and the note about an empty history
 * needs both to be empty: with no entries and one stale name, only the stale line stands. The
 * count of unassigned records concerns the account and not this vehicle, so its note can appear
 * beside a full history as well as an empty one. A stale record without a name is called "Bir
 * servis".
 */
function History({ vehicleId, book: { entries, stale, unassignedCount } }: BookPartProps) {
  const { router } = useAppContext();
  return (
    <GarageSection title="Servis geçmişi">
      <Note>Servisin gönderdiği takip bağlantısını eklersen yapılan işler, parçalar ve ödeme burada durur.</Note>
      {entries.length === 0 && stale.length === 0 && <Note faint>Bu araç için henüz servis kaydı yok.</Note>}
      {unassignedCount > 0 && (
        <Note>
          Hesabında hiçbir araca bağlanmamış {unassignedCount} servis kaydı var. Takip bağlantısını buraya eklersen bu
          araca bağlanır.
        </Note>
      )}
      {entries.map((entry, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: an entry has no id, and keeps nothing
        <BookEntryCard key={place} entry={entry} />
      ))}
      {stale.map((name, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a workshop may be there twice
        <Note key={place} faint>
          {name ?? 'Bir servis'} kaydı artık açılamıyor (servis kaydı kaldırmış olabilir).
        </Note>
      ))}
      <Button
        variant="outlined"
        icon={link}
        onPressed={() => void router.show(<TrackingLinkDialog vehicleId={vehicleId} />)}
        dataKey="book-add-link"
      >
        Takip bağlantısıyla kayıt ekle
      </Button>
    </GarageSection>
  );
}

/**
 * The section is left out by its caller when there are no totals, so the closing note never stands
 * alone. The year is the key, which means that each year may occur only once in the list.
 */
function YearTotals({ totals }: Pick<ServiceBook, 'totals'>) {
  return (
    <GarageSection title="Yıllık toplam">
      {totals.map(({ year, count, amount }) => (
        <p key={year}>
          {year}: {count} iş · {bookAmount(amount)}
        </p>
      ))}
      <Note faint>Tutarlar servislerin kaydıdır; iptal edilen işler sayılmaz.</Note>
    </GarageSection>
  );
}
