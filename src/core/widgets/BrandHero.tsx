import drawing from './brandHero.svg';

/** A car on the lift, under the lamp of the hall. Made for dark grounds. */
export function BrandHero({ size }: { size: number }) {
  return <img src={drawing} width={size} height={(size * 150) / 320} alt="" decoding="sync" />;
}
