import { AppHaptics } from '~/platform/AppHaptics';
import { type DamageMapPanel, damageMapPanels } from '../damageMap';
import classes from './DamageMap.module.css';

interface DamageMapProps {
  /** By the codes of the panels that are offered. */
  labels: ReadonlyMap<string, string>;
  selected: ReadonlySet<string>;
  onToggle: (code: string) => void;
  keyPrefix: string;
}

/** A car seen from above, on which panels are marked by a tap. */
export function DamageMap({ labels, selected, onToggle, keyPrefix }: DamageMapProps) {
  const toggle = (code: string) => {
    void AppHaptics.selection();
    onToggle(code);
  };
  return (
    <div className={classes.map}>
      <svg className={classes.car} viewBox="0 0 120 220" aria-hidden>
        <rect className={classes.body} x={6} y={4} width={108} height={212} rx={26} />
        <rect x={30} y={70} width={60} height={24} rx={6} />
        <rect x={32} y={152} width={56} height={16} rx={6} />
      </svg>
      {damageMapPanels
        .filter(({ code }) => labels.has(code))
        .map(({ code, rect }) => (
          <button
            key={code}
            type="button"
            className={classes.panel}
            style={placeOf(rect)}
            aria-label={labels.get(code)}
            aria-pressed={selected.has(code)}
            onClick={() => toggle(code)}
            data-key={`damage-${keyPrefix}-${code}`}
          />
        ))}
    </div>
  );
}

const placeOf = ([left, top, right, bottom]: DamageMapPanel['rect']) => ({
  left: `${left / 1.2}%`,
  top: `${top / 2.2}%`,
  width: `${(right - left) / 1.2}%`,
  height: `${(bottom - top) / 2.2}%`,
});
