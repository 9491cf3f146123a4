interface IconProps {
  /** From `import build from 'icon:build'`. */
  path: string;
  size?: number;
  color?: string;
  /** Only for an icon that stands alone; beside a text it would be read twice. */
  label?: string;
  className?: string;
}

export function Icon({ path, size = 24, color = 'currentColor', label, className }: IconProps) {
  // Grows half as fast as the text, which needs the room.
  const side = `calc(${size / 2}px + ${size / 32}rem)`;
  return (
    <svg
      viewBox="0 -960 960 960"
      style={{ width: side, height: side, flexShrink: 0 }}
      fill={color}
      className={className ? `rv-icon ${className}` : 'rv-icon'}
      role={label ? 'img' : undefined}
      aria-label={label}
      aria-hidden={!label}
    >
      <path d={path} />
    </svg>
  );
}
