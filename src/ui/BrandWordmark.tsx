interface BrandWordmarkProps {
  size: number;
  letterSpacing?: number;
}

/** The app's name, for dark grounds. */
export function BrandWordmark({ size, letterSpacing }: BrandWordmarkProps) {
  const style = { color: '#FFFFFF', fontSize: `${size / 16}rem`, fontWeight: 800, letterSpacing, lineHeight: 1.2 };
  return (
    <span role="img" aria-label="Ravelo" style={style}>
      Rave<span style={{ color: '#F97316' }}>lo</span>
    </span>
  );
}
