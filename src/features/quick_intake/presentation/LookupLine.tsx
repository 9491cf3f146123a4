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
import classes from './LookupLine.module.css';

const HINTS = {
  idle: { icon: info, text: 'Plakayı yazın ya da okutun; araç kayıtlı değilse burada eklenir.' },
  searching: { icon: <ProgressRing size={16} stroke={2} />, text: 'Kayıtlı araç aranıyor…' },
  found: { icon: checkCircle, text: 'Kayıtlı araç bulundu; bilgiler dolduruldu.' },
  notFound: { icon: fiberNew, text: 'Yeni plaka — araç ve müşteri birlikte kaydedilir.' },
};

/** What is known about the plate. */
export function LookupLine({ lookup }: { lookup: PlateLookup }) {
  const { phase, failure } = useController(lookup);
  if (failure !== undefined) {
    return <ErrorRetry compact title="Plaka denetlenemedi" error={failure} onRetry={() => void lookup.refresh()} />;
  }
  const { icon, text } = HINTS[phase];
  return (
    <p
      className={classes.line}
      style={{ color: phase === 'found' ? accentText(SignalColor.green) : rvTokens.textMuted }}
      role="status"
      data-key={phase === 'idle' ? 'intake-idle-hint' : undefined}
    >
      {iconOf(icon, 16)}
      <span>{text}</span>
    </p>
  );
}
