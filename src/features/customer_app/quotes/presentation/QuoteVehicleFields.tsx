/*
 * Asks which vehicle the request is about, with a garage picker as a shortcut above the typed
 * fields. Choosing a vehicle hands the whole garage entry to quote.fillFrom, and the neutral item
 * hands over undefined because no vehicle matches it. The text fields are bound to the quote by
 * slot name, so this component keeps no state of its own. The plate is asked for only where the
 * rules require one.
 */
import { useController, useWatch } from '~/core/container';
import { AppSelectField } from '~/ui/AppSelectField';
import { garageProvider } from '../../garage/garageProviders';
import type { NewQuote } from '../NewQuote';
import { needsPlate, type QuoteRules } from '../quoteRules';
import { QuoteTextField } from './QuoteTextField';

/**
 * Keeps at most four digits: "2015 model" becomes "2015". Whether the year is plausible is not
 * checked here.
 */
const yearDigits = (typed: string) => typed.replace(/[^0-9]/g, '').slice(0, 4);

export function QuoteVehicleFields({ quote, rules }: { quote: NewQuote; rules: QuoteRules }) {
  const { vehicleId } = useController(quote);
  // While the garage has no value the list counts as empty, which hides the picker but leaves the
  // typed fields usable.
  const { value: vehicles = [] } = useWatch(garageProvider);
  // The plate stands in only for a nickname that is null or undefined; an empty nickname would be
  // shown as it is.
  const choices = vehicles.map(({ id, nickname, plateDisplay }) => ({ value: id, label: nickname ?? plateDisplay }));
  return (
    <>
      {vehicles.length > 0 && (
        <AppSelectField<number | undefined>
          label="Garajından doldur (isteğe bağlı)"
          value={vehicleId}
          items={[{ value: undefined, label: 'Seçme' }, ...choices]}
          onChanged={(chosen) => quote.fillFrom(vehicles.find(({ id }) => id === chosen))}
        />
      )}
      {needsPlate(rules) && (
        <QuoteTextField
          quote={quote}
          slot="plate"
          label="Plaka"
          hint="34 ABC 123"
          helper="Plakanın tamamını yalnız teklifini kabul ettiğin işletme görür; diğerleri yalnız il kodunu görür."
          maxLength={20}
          autoCapitalize="characters"
          suggestions={false}
        />
      )}
      <QuoteTextField quote={quote} slot="brand" label="Marka (isteğe bağlı)" maxLength={40} autoCapitalize="words" />
      <QuoteTextField quote={quote} slot="model" label="Model (isteğe bağlı)" maxLength={60} autoCapitalize="words" />
      <QuoteTextField
        quote={quote}
        slot="year"
        label="Model yılı (isteğe bağlı)"
        inputMode="numeric"
        format={yearDigits}
      />
    </>
  );
}
