/*
 * Draws a decorative picture as an inline SVG, with a caller's icon path in its badge.
 */
import { rvTokens } from '~/core/theme/RaveloTokens';

/** Two sheets of paper with a badge. */
export function EmptyArt({ icon }: { icon: string }) {
  // Shared by both sheets. The fill lets the front sheet cover the tilted one behind it.
  const sheet = { rx: 8, fill: rvTokens.surface, stroke: rvTokens.borderStrong, strokeWidth: 1.6 };
  // Later shapes lie on top, so the badge comes last.
  return (
    <svg width={112} height={72} aria-hidden>
      <rect x={17} y={5} width={62} height={62} {...sheet} strokeOpacity={0.55} transform="rotate(-5.73 56 36)" />
      <rect x={30} y={4} width={58} height={64} {...sheet} strokeOpacity={0.8} />
      <path d="M40 18h34M40 29h26M40 40h18" stroke={rvTokens.border} strokeWidth={3} strokeLinecap="round" />
      <circle cx={85} cy={55} r={16} fill={rvTokens.surface} stroke={rvTokens.accent} strokeWidth={2} />
      <path d={icon} fill={rvTokens.accent} transform="translate(76 64) scale(0.01875)" />
    </svg>
  );
}
