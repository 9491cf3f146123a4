import classes from './ProgressRing.module.css';

interface ProgressRingProps {
  /** From 0 to 1; none while nobody knows how long it takes. */
  value?: number;
  size?: number;
  stroke?: number;
  color?: string;
  /** The colour of the part that is still to come. */
  track?: string;
  label?: string;
  dataKey?: string;
}

export function ProgressRing({
  value,
  size = 36,
  stroke = 4,
  color = 'var(--rv-accent)',
  track = 'none',
  label = 'Yükleniyor',
  dataKey,
}: ProgressRingProps) {
  const circle = { cx: size / 2, cy: size / 2, r: (size - stroke) / 2, pathLength: 100 };
  return (
    <svg
      width={size}
      height={size}
      strokeWidth={stroke}
      className={`rv-icon ${classes.ring} ${value === undefined ? classes.turning : ''}`}
      role="progressbar"
      aria-label={label}
      aria-valuenow={value === undefined ? undefined : Math.round(value * 100)}
      data-key={dataKey}
    >
      <circle {...circle} stroke={track} />
      <circle {...circle} stroke={color} strokeDasharray={`${(value ?? 0.7) * 100} 100`} />
    </svg>
  );
}
