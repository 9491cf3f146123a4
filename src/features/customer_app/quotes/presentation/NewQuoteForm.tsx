/*
 * Lays out the fields of a request, which share the one NewQuote, and passes it to the sender on
 * submit. The rules decide what is asked: nothing but a spinner is drawn until they have come, and
 * a trade's own questions appear only if the rules hold some for it. During sending the fieldset
 * disables the controls inside it. Once sending is over, an effect leads to the first place marked
 * data-wrong if the quote counts failures.
 */
import { useEffect, useRef } from 'react';
import { useController } from '~/core/container';
import { useRouter } from '~/core/router';
import { Button } from '~/ui/Button';
import { CentredProgress } from '~/ui/CentredProgress';
import { Note } from '~/ui/Note';
import { leadTo } from '~/ui/reveal';
import { NewTermsCard } from '../../shell/presentation/NewTermsCard';
import type { NewQuote } from '../NewQuote';
import { QUOTES_PATH } from '../quotePaths';
import { reachesNobody } from '../quoteRules';
import { useQuoteRules } from '../useQuoteRules';
import type { QuoteSender } from '../useSendQuote';
import classes from './newQuote.module.css';
import { QuoteDurationField } from './QuoteDurationField';
import { QuoteOwnerFields } from './QuoteOwnerFields';
import { QuotePhotosField } from './QuotePhotosField';
import { QuotePlaceFields } from './QuotePlaceFields';
import { QuoteSlotBox } from './QuoteSlotBox';
import { QuoteTargetCard } from './QuoteTargetCard';
import { QuoteTextField } from './QuoteTextField';
import { QuoteTradeFields } from './QuoteTradeFields';
import { QuoteVehicleFields } from './QuoteVehicleFields';
import { QuoteVideoField } from './QuoteVideoField';
import { TradeField } from './TradeField';

/** What a vehicle owner tells the workshops that are asked. */
export function NewQuoteForm({ quote, sender }: { quote: NewQuote; sender: QuoteSender }) {
  const { trade, answers, failures, picking, error, showsQuotes, status } = useController(quote);
  const { rules, haveCome } = useQuoteRules(quote);
  // Undefined when no trade is chosen or the rules hold nothing for it. The question box is then
  // left out and the photo field gets no guide.
  const questions = rules.questions?.get(trade ?? '');
  const { isSending } = sender;
  const router = useRouter();
  const form = useRef<HTMLDivElement>(null);
  // Depends on the count and not on a flag, so a second failure, from 1 to 2, leads to the fault
  // again even if the same field is wrong. It waits for isSending to end, when the fieldset is
  // enabled again. querySelector takes the first match in document order, so a marked field comes
  // before the error paragraph, which carries the mark too.
  useEffect(() => {
    if (failures > 0 && !isSending) leadTo(form.current?.querySelector('[data-wrong]'));
  }, [failures, isSending]);

  // Has to stay below the hooks: React needs the same hooks in the same order on each render, and
  // returning earlier would add some once the rules come.
  if (!haveCome) return <CentredProgress />;
  // Missing fields don't disable the submit button; only a running pick or a request that reaches
  // nobody does. The terms card and both buttons stand outside the fieldset, so sending doesn't
  // disable them through it.
  return (
    <div ref={form} className={classes.form}>
      <fieldset className={classes.form} disabled={isSending}>
        <QuoteTargetCard quote={quote} />
        <TradeField quote={quote} />
        {trade && questions && (
          <QuoteSlotBox quote={quote} slot="trade_details">
            <QuoteTradeFields
              tradeKey={trade}
              form={questions}
              values={answers}
              onAnswer={(code, answer) => quote.answer(code, answer)}
            />
          </QuoteSlotBox>
        )}
        <QuoteTextField
          quote={quote}
          slot="description"
          label="Derdini anlat"
          hint="Ör. Sağ ön çamurlukta göçük var, boya da atmış."
          helper="En az 20 karakter. Telefon, e-posta ya da plaka yazma; iletişim bilgilerin teklif kabul edilince açılır."
          minLines={3}
          maxLines={6}
          maxLength={1_000}
          autoCapitalize="sentences"
        />
        <QuotePhotosField quote={quote} rules={rules} guide={questions?.photoGuide} />
        <QuoteVideoField quote={quote} />
        <QuoteVehicleFields quote={quote} rules={rules} />
        <QuotePlaceFields quote={quote} rules={rules} />
        <QuoteDurationField quote={quote} rules={rules} />
        <QuoteOwnerFields quote={quote} rules={rules} />
      </fieldset>
      {error && (
        <p className={classes.problem} role="alert" data-key="quote-error" data-wrong="">
          {error}
        </p>
      )}
      <NewTermsCard />
      {showsQuotes && (
        <Button variant="text" onPressed={() => void router.push(QUOTES_PATH)}>
          Tekliflerim'i aç
        </Button>
      )}
      <Button
        wide
        enabled={!picking && !reachesNobody(quote, rules)}
        busy={isSending}
        onPressed={() => sender.send(quote, rules)}
        dataKey="quote-submit"
      >
        Talebi gönder
      </Button>
      <div role="status">{status && <Note align="center">{status}</Note>}</div>
    </div>
  );
}
