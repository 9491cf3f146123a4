/*
 * Draws a sample plate between four corner brackets as a fixed SVG, which scales down with its
 * container and carries its advice as a label for screen readers.
 */
import { cornerBrackets } from './cornerBrackets';

/** Shows how to hold the phone: a plate that lies level and fills the frame. */
export function PlateFrameGuide() {
  // The brackets span 196 by 80 and are moved by 2, so they run from 2 to 198 and from 2 to 82.
  // That leaves room for half the stroke, 1.75, inside the 200 by 84 view box. The sample text is
  // 122 wide around x 109, so it runs from 48 to 170, clear of the blue band that ends at 41.5.
  return (
    <svg
      viewBox="0 0 200 84"
      style={{ width: 200, maxWidth: '100%', maxHeight: '100%' }}
      role="img"
      aria-label="Plakayı yatay ve çerçeveyi dolduracak kadar yakından çekin"
      data-key="plate-frame-guide"
    >
      <path
        d={cornerBrackets(196, 80, 22)}
        transform="translate(2 2)"
        fill="none"
        stroke="var(--rv-accent)"
        strokeWidth="3.5"
        strokeLinecap="round"
      />
      <rect x="22.75" y="21.75" width="154.5" height="40.5" rx="4" fill="#fff" stroke="#000" strokeOpacity="0.87" />
      <path d="M41.5 22.5v39h-15a3 3 0 0 1-3-3v-33a3 3 0 0 1 3-3z" fill="#1d4ed8" />
      <text
        x="109"
        y="49"
        textAnchor="middle"
        textLength="122"
        lengthAdjust="spacingAndGlyphs"
        fontSize="19"
        fontWeight="800"
        fillOpacity="0.35"
      >
        34 ABC 123
      </text>
    </svg>
  );
}
