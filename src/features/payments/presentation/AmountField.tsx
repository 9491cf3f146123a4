import { numbers } from '~/ui/form/numbers';
import { useTextController } from '~/ui/form/useTextController';
import { TextField } from '~/ui/TextField';
import { MoneyCalcButton } from './MoneyCalcButton';

interface AmountFieldProps {
  label: string;
  /** What the order has. The field shows it in whole lira, and it counts to the kuruş until somebody changes it. */
  stored: number;
  /** What counts now. */
  amount: number;
  enabled: boolean;
  helper?: string;
  onChanged: (amount: number) => void;
}

export function AmountField({ label, stored, amount, enabled, helper, onChanged }: AmountFieldProps) {
  const controller = useTextController(stored === 0 ? '' : String(Math.round(stored)));
  return (
    <TextField
      controller={controller}
      label={`${label} (₺)`}
      number={numbers.amount}
      enabled={enabled}
      helper={helper}
      onChanged={(text) => onChanged(numbers.amount.read(text) ?? 0)}
      trailing={
        enabled && <MoneyCalcButton label={label} controller={controller} amount={amount} onCalculated={onChanged} />
      }
    />
  );
}
