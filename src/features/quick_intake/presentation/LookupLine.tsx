import checkCircle from 'icon:check_circle';
import fiberNew from 'icon:fiber_new';
import info from 'icon:info';
import { useController } from '~/core/container';
import { accentText } from '~/core/theme/accentText';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { SignalColor } from '~/core/theme/SignalColor';
import { ErrorRetry } from '~/shared/widgets/ErrorRetry';
import { iconOf } from '~/ui/iconOf';
import { ProgressRing } from '~/ui/ProgressRing';
import type { PlateLookup } from '../PlateLookup';
import { UNCHECKED } from '../QuickIntakeService';
import classes from './LookupLine.module.css';

const HINTS = {
  idle: { icon: info, text: 'Plakayı yazın ya da okutun; araç kayıtlı değilse burada eklenir.' },
  searching: { icon: <ProgressRing size={16} stroke={2} />, text: 'Kayıtlı araç aranıyor…' },
  found: { icon: checkCircle, text: 'Kayıtlı araç bulundu; bilgiler dolduruldu.' },
  /** The card that leads to its order lies below the keyboard. */
  inWorkshop: { icon: info, text: 'Bu araç zaten serviste: açık iş emri aşağıda.' },
  notFound: { icon: fiberNew, text: 'Yeni plaka — araç ve müşteri birlikte kaydedilir.' },
};

/** What is known about the plate. */
export function LookupLine({ lookup }: { lookup: PlateLookup }) {
  const { phase, known, failure } = useController(lookup);
  if (failure !== undefined) {
    return <ErrorRetry compact title="Plaka denetlenemedi" error={failure} onRetry={() => void lookup.refresh()} />;
  }
  const isInWorkshop = known?.openOrderId && known.openOrderId !== UNCHECKED;
  const { icon, text } = HINTS[isInWorkshop ? 'inWorkshop' : phase];
  const foundColor = accentText(isInWorkshop ? SignalColor.orange : SignalColor.green);
  return (
    <p
      className={classes.line}
      style={{ color: phase === 'found' ? foundColor : rvTokens.textMuted }}
      role="status"
      data-key={phase === 'idle' ? 'intake-idle-hint' : undefined}
    >
      {iconOf(icon, 16)}
      <span>{text}</span>
    </p>
  );
}
