import { numbers } from '~/ui/form/numbers';
import { useTextController } from '~/ui/form/useTextController';
import { TextField } from '~/ui/TextField';
import { MoneyCalcButton } from './MoneyCalcButton';

interface AmountFieldProps {
  label: string;
  /** What the order has. The field shows it in whole lira, and it counts to the kuruş until somebody changes it. */
  stored: number;
  /** None until then. */
  typed: number | undefined;
  enabled: boolean;
  helper?: string;
  onChanged: (amount: number) => void;
}

export function AmountField({ label, stored, typed, enabled, helper, onChanged }: AmountFieldProps) {
  const shown = stored === 0 ? '' : String(Math.round(stored));
  const controller = useTextController(shown, { follows: typed === undefined });
  const change = (text: string) => {
    // What comes back after the phone has ended the app may have been stored before: then nobody has changed it.
    if (typed !== undefined || text !== shown) onChanged(numbers.amount.read(text) ?? 0);
  };
  return (
    <TextField
      controller={controller}
      label={`${label} (₺)`}
      number={numbers.amount}
      overtypes={false}
      enabled={enabled}
      helper={helper}
      onChanged={change}
      trailing={
        enabled && (
          <MoneyCalcButton label={label} controller={controller} amount={typed ?? stored} onCalculated={onChanged} />
        )
      }
    />
  );
}
