import calculate from 'icon:calculate';
import { useAppContext } from '~/core/router';
import { MoneyCalc } from '~/core/utils/MoneyCalc';
import { numbers } from '~/ui/form/numbers';
import type { TextController } from '~/ui/form/TextController';
import { IconButton } from '~/ui/IconButton';
import { MoneyCalculatorSheet } from '~/ui/MoneyCalculatorSheet';
import { Sheet } from '~/ui/Sheet';

interface MoneyCalcButtonProps {
  /** What is being calculated. */
  label: string;
  /** Of the field that the result is written into. */
  controller: TextController;
  /** What the field's text stands for. */
  amount: number;
  onCalculated: (amount: number) => void;
}

/** Calculates the amount of the field that it stands in. */
export function MoneyCalcButton({ label, controller, amount, onCalculated }: MoneyCalcButtonProps) {
  const context = useAppContext();
  const open = async () => {
    // Not the text itself: to a calculator, "1.250" is one and a quarter.
    const initial = numbers.amount.read(controller.text) === undefined ? controller.text : MoneyCalc.toField(amount);
    const result = await context.router.show<number>(
      <Sheet dragHandle>
        <MoneyCalculatorSheet title={label} initial={initial} />
      </Sheet>,
    );
    if (result === undefined || !context.mounted) return;
    controller.enter(MoneyCalc.toField(result));
    onCalculated(result);
  };
  return <IconButton icon={calculate} tooltip="Hesap makinesi" onPressed={() => void open()} />;
}
