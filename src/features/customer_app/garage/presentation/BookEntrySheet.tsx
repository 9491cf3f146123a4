/*
 * Lays out one service book entry in a bottom sheet: its day and state, then jobs, parts, note,
 * payment, stages and photos. `BookEntrySheet` turns the plain lists into lines and leaves it to
 * `Lines` to drop a section that has none, while payment and photos are checked before they are
 * drawn.
 */
import type { ReactNode } from 'react';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { joined } from '~/core/utils/joined';
import type { BookEntry, BookPayment } from '~/domain/entities/ServiceBook';
import { Picture } from '~/shared/widgets/Picture';
import { AppSheetBody } from '~/ui/AppSheetBody';
import { Text } from '~/ui/Text';
import { bookAmount, bookDayLine, timeAnd } from '../bookTexts';
import classes from './garage.module.css';

/** All that a workshop has written down about one job. */
export function BookEntrySheet({ entry }: { entry: BookEntry }) {
  // A part's quantity is written only above one: two filters read "• Filtre × 2", a single one "•
  // Filtre".
  const { business, items, parts, note, payment, stages, photos } = entry;
  return (
    <AppSheetBody title={business.name ?? 'Servis'}>
      <div className={classes.entry}>
        <Text color={rvTokens.textSecondary}>{bookDayLine(entry)}</Text>
        <Lines title="Yapılan işler" lines={items.map((item) => `• ${item}`)} />
        <Lines
          title="Takılan parçalar"
          lines={parts.map(({ name, quantity }) => `• ${joined([name, quantity > 1 && quantity], ' × ')}`)}
        />
        <Lines title="Servisin notu" lines={note ? [note] : []} />
        {payment?.totalAmount && <Payment payment={payment} total={payment.totalAmount} />}
        <Lines title="Aşamalar" lines={stages.map(({ at, label }) => timeAnd(at, label))} />
        {photos.length > 0 && (
          <>
            <h3>Fotoğraflar</h3>
            <div className={classes.photos}>
              {photos.map(({ url, thumbUrl }) => (
                <Picture key={url} src={thumbUrl ?? url} style={{ width: 96, height: 96, borderRadius: 8 }} />
              ))}
            </div>
          </>
        )}
      </div>
    </AppSheetBody>
  );
}

/**
 * Draws nothing for an empty list, heading included, so callers can pass their lists unchecked.
 */
function Lines({ title, lines }: { title: string; lines: readonly ReactNode[] }) {
  if (lines.length === 0) return undefined;
  return (
    <>
      <h3>{title}</h3>
      {lines.map((line, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the same may have been done twice
        <p key={place}>{line}</p>
      ))}
    </>
  );
}

/**
 * `total` comes separately because the caller has already made sure that it is there, which the
 * type of `payment` doesn't say. `settled` decides the last line whatever `remainingAmount` holds;
 * an unsettled payment without that amount shows "-".
 */
function Payment({
  payment: { paidAmount, remainingAmount, settled },
  total,
}: {
  payment: BookPayment;
  total: string;
}) {
  return (
    <>
      <h3>Ödeme</h3>
      <p>Toplam: {bookAmount(total)}</p>
      {paidAmount && <p>Ödenen: {bookAmount(paidAmount)}</p>}
      {settled ? (
        <Text color={rvTokens.successText}>Ödeme tamamlandı</Text>
      ) : (
        <Text color={rvTokens.warningText}>Kalan: {bookAmount(remainingAmount ?? '-')}</Text>
      )}
    </>
  );
}
