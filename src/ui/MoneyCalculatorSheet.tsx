import { use, useState } from 'react';
import { useLayer } from '~/core/router';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { MoneyCalc } from '~/core/utils/MoneyCalc';
import { AppHaptics } from '~/platform/AppHaptics';
import { Button } from '~/ui/Button';
import { SheetTitleId } from '~/ui/Sheet';
import classes from './MoneyCalculatorSheet.module.css';

const KEYS = ['7', '8', '9', '÷', '4', '5', '6', '×', '1', '2', '3', '-', ',', '0', '⌫', '+'];

interface MoneyCalculatorSheetProps {
  title: string;
  /** What stands in the amount field: the start of the calculation. */
  initial: string;
}

/** The content of a sheet whose result is the amount. */
export function MoneyCalculatorSheet({ title, initial }: MoneyCalculatorSheetProps) {
  const { close } = useLayer<number>();
  const [expression, setExpression] = useState(() => initial.trim());
  const result = MoneyCalc.evaluate(expression);
  const change = (next: string) => {
    AppHaptics.selection();
    setExpression(next);
  };
  return (
    <div className={classes.sheet}>
      <h2 id={use(SheetTitleId)} className={classes.title}>
        {title}
      </h2>
      <div className={classes.display}>
        <div className={classes.expression} data-key="calc-expr">
          <span>{expression || '0'}</span>
        </div>
        <output className={classes.result} data-key="calc-result">
          {result === undefined ? '—' : FormatUtils.tl(result)}
        </output>
      </div>
      <div className={classes.keys}>
        {KEYS.map((key) => (
          <button
            key={key}
            type="button"
            className={classes.key}
            aria-label={key === '⌫' ? 'Sil' : undefined}
            onClick={() => change(key === '⌫' ? expression.slice(0, -1) : expression + key)}
            data-key={`calc-key-${key}`}
          >
            {key}
          </button>
        ))}
      </div>
      <div className={classes.actions}>
        <Button variant="text" onPressed={() => change('')} dataKey="calc-clear">
          Temizle
        </Button>
        <Button enabled={result !== undefined && result >= 0} onPressed={() => close(result)} dataKey="calc-use">
          Tutarı yaz
        </Button>
      </div>
    </div>
  );
}
