/*
 * Shows what is on record after an appointment: the workshop's report that the customer did not
 * come, and any record against the workshop. Reporting and objecting both ask for text in a dialog
 * first, then send it through the change handler that the page shares. The card holds no state of
 * its own, so what it offers follows from the strikes it is given.
 */
import eventBusy from 'icon:event_busy';
import gavel from 'icon:gavel';
import personOff from 'icon:person_off';
import { useAppContext } from '~/core/router';
import { quoteRequestRepositoryProvider } from '~/data/providers/quoteRequestRepositoryProvider';
import type { QuoteStrikeInfo } from '~/domain/entities/quote_center/QuoteStrikeInfo';
import type { QuoteStrikes } from '~/domain/entities/quote_center/QuoteStrikes';
import { InfoRow } from '~/shared/widgets/InfoRow';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { Button } from '~/ui/Button';
import type { useChange } from '~/ui/saving/useChange';
import { showSaveSuccess } from '~/ui/showAppSnack';
import { quoteSlotLabel } from '../quoteLabels';
import { askText } from './askText';
import classes from './QuoteRequestParts.module.css';

interface QuoteStrikesCardProps {
  requestId: string;
  strikes: QuoteStrikes;
  /**
   * Comes from the page instead of being made here, so both buttons are also disabled while
   * another card is saving.
   */
  changer: ReturnType<typeof useChange>;
}

/** Who did not keep the appointment, as one side says, and what the other says to it. */
export function QuoteStrikesCard({ requestId, strikes, changer: { saving, change } }: QuoteStrikesCardProps) {
  const context = useAppContext();
  const quotes = context.container.read(quoteRequestRepositoryProvider);
  const { noShow, canReportNoShow, noShowAvailableAt, againstMe } = strikes;
  // Shared by both changes: the message handed over after a save is shown as a success snack.
  const onSaved = (message: string) => showSaveSuccess(context, message);

  // Asks for an optional note. There is no minimum length, so the dialog can be confirmed without
  // one.
  const reportNoShow = () => {
    const question = {
      title: 'Müşteri gelmedi',
      hint: 'Kısa not (isteğe bağlı): ör. randevuya gelmedi, aradık açmadı.',
      confirmLabel: 'Bildir',
      keyPrefix: 'quote-no-show',
    };
    // The change runs as the dialog's accept step and its result is returned to the dialog. An
    // empty note is sent as undefined, not as an empty text.
    askText(context, question, (note) => change(() => quotes.reportNoShow(requestId, note || undefined), { onSaved }));
  };
  // Needs the strike's id besides the request's, because the objection is made to that one record.
  const object = ({ id }: QuoteStrikeInfo) => {
    // The minimum of 10 is also spelled out in the hint, so the two have to change together.
    const question = {
      title: 'Kayda itiraz et',
      hint: 'Ne oldu? En az 10 karakterle anlatın; yönetici inceler.',
      confirmLabel: 'İtiraz et',
      keyPrefix: 'quote-object',
      minLength: 10,
    };
    askText(context, question, (objection) => change(() => quotes.objectStrike(requestId, id, objection), { onSaved }));
  };

  // The first three blocks exclude one another. An existing report shows its status, otherwise the
  // button appears if reporting is allowed, otherwise the time from which it will be, if that is
  // known. The record against the workshop is independent of them. Its objection button depends on
  // canObject alone, and objectionUntil merely adds the last date to the label.
  return (
    <SectionCard title="Randevu sonrası" icon={eventBusy} dataKey="quote-strikes">
      {noShow && (
        <div data-key="quote-no-show-status">
          <InfoRow label="Müşteri gelmedi bildirimi" value={noShow.statusLabel ?? noShow.status} />
        </div>
      )}
      {!noShow && canReportNoShow && (
        <Button variant="outlined" icon={personOff} enabled={!saving} onPressed={reportNoShow} dataKey="quote-no-show">
          Müşteri gelmedi
        </Button>
      )}
      {!noShow && !canReportNoShow && noShowAvailableAt && (
        <p className={classes.muted}>
          {`"Müşteri gelmedi" bildirimi randevu saatinden sonra (${quoteSlotLabel(noShowAvailableAt)}) yapılabilir.`}
        </p>
      )}
      {againstMe && (
        <div data-key="quote-against-me">
          <InfoRow
            label={againstMe.kindLabel ?? 'Aleyhinize kayıt'}
            value={againstMe.statusLabel ?? againstMe.status}
          />
        </div>
      )}
      {againstMe?.canObject && (
        <Button
          variant="text"
          icon={gavel}
          enabled={!saving}
          onPressed={() => object(againstMe)}
          dataKey="quote-object"
        >
          {againstMe.objectionUntil ? `İtiraz et (son: ${quoteSlotLabel(againstMe.objectionUntil)})` : 'İtiraz et'}
        </Button>
      )}
      <p className={classes.muted}>
        Karşı taraf kayda 48 saat içinde itiraz edebilir. İlk kesin kayıt uyarıdır; ikincisinde hesap kapatma yönetici
        onayına düşer.
      </p>
    </SectionCard>
  );
}
