import { Rect } from '~/core/utils/Rect';
import classes from './CameraView.module.css';
import { cornerBrackets } from './cornerBrackets';

interface AimingGuideProps {
  guide: Rect;
  /** How dark the rest of the picture is, from 0 to 1. */
  dimmed: number;
}

/** The frame to bring the plate into. */
export function AimingGuide({ guide, dimmed }: AimingGuideProps) {
  const [width, height] = [Rect.width(guide), Rect.height(guide)];
  return (
    <svg
      className={classes.guide}
      style={{ left: guide.left, top: guide.top, width, height, boxShadow: `0 0 0 100vmax rgb(0 0 0 / ${dimmed})` }}
      aria-hidden
    >
      <path d={cornerBrackets(width, height, 26)} />
    </svg>
  );
}
