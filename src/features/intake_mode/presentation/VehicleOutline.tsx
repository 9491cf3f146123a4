import type { ReactNode } from 'react';
import classes from './VehicleOutline.module.css';

/**
 * Drawings of vehicles from above, their nose to the left and their right side up. Places and sizes are parts of the
 * area that a drawing fills. Only lines and rounded corners have the same measure in every area.
 */
const percent = (part: number) => `${part * 100}%`;

interface ShapeProps {
  /** How it is painted. */
  look: string | undefined;
  x: number;
  y: number;
  width: number;
  height: number;
}

/** Around its centre. */
function Box({ look, x, y, width, height, radius }: ShapeProps & { radius: number }) {
  return (
    <rect
      className={look}
      x={percent(x - width / 2)}
      y={percent(y - height / 2)}
      width={percent(width)}
      height={percent(height)}
      rx={radius}
    />
  );
}

function Oval({ look, x, y, width, height }: ShapeProps) {
  return <ellipse className={look} cx={percent(x)} cy={percent(y)} rx={percent(width / 2)} ry={percent(height / 2)} />;
}

function Path({ look, d }: { look: string | undefined; d: string }) {
  return (
    <svg viewBox="0 0 1 1" preserveAspectRatio="none" aria-hidden>
      <path className={look} d={d} vectorEffect="non-scaling-stroke" />
    </svg>
  );
}

const frontMarker = <Path look={classes.detail} d="M.045 .44 .075 .5 .045 .56" />;

const car = (
  <>
    {[0.24, 0.78].flatMap((x) =>
      [0.1, 0.9].map((y) => (
        <Box key={`${x} ${y}`} look={classes.wheel} x={x} y={y} width={0.11} height={0.1} radius={5} />
      )),
    )}
    <Path
      look={classes.body}
      d="M.1 .32Q.1 .14 .22 .145L.8 .13Q.93 .13 .93 .5Q.93 .87 .8 .87L.22 .855Q.1 .86 .1 .68Z"
    />
    {[0.075, 0.925].map((y) => (
      <Box key={y} look={classes.mirror} x={0.365} y={y} width={0.035} height={0.09} radius={3} />
    ))}
    <Path look={classes.glass} d="M.335 .2 .415 .255V.745L.335 .8Z" />
    <Path look={classes.glass} d="M.7 .255 .775 .21V.79L.7 .745Z" />
    <Path look={classes.detail} d="M.2 .24V.76M.86 .22V.78M.415 .255H.7M.415 .745H.7" />
    {[0.24, 0.76].map((y) => (
      <g key={y}>
        <Oval look={classes.headlight} x={0.115} y={y} width={0.028} height={0.1} />
        <Oval look={classes.tailLight} x={0.915} y={y} width={0.022} height={0.09} />
      </g>
    ))}
    {frontMarker}
  </>
);

const motorcycle = (
  <>
    <Box look={classes.wheel} x={0.16} y={0.5} width={0.2} height={0.11} radius={8} />
    <Box look={classes.wheel} x={0.82} y={0.5} width={0.22} height={0.11} radius={8} />
    <Path
      look={classes.body}
      d="M.24 .5Q.27 .38 .36 .33Q.46 .29 .54 .36L.74 .4Q.8 .42 .8 .5Q.8 .58 .74 .6L.54 .64Q.46 .71 .36 .67Q.27 .62 .24 .5Z"
    />
    <Path look={classes.detail} d="M.54 .36V.64" />
    <Path look={classes.outline} d="M.3 .12V.88" />
    {[0.1, 0.9].map((y) => (
      <Box key={y} look={classes.grip} x={0.3} y={y} width={0.03} height={0.08} radius={3} />
    ))}
    {[0.18, 0.82].map((y) => (
      <Oval key={y} look={classes.detail} x={0.34} y={y} width={0.035} height={0.08} />
    ))}
    <Box look={classes.exhaust} x={0.72} y={0.7} width={0.28} height={0.08} radius={6} />
    <Path look={classes.detail} d="M.5 .3V.22M.5 .7V.78" />
    <Oval look={classes.headlight} x={0.255} y={0.5} width={0.025} height={0.12} />
    <Oval look={classes.tailLight} x={0.79} y={0.5} width={0.02} height={0.1} />
    {frontMarker}
  </>
);

const outline = (shapes: ReactNode, dataKey: string) => (
  <svg className={classes.drawing} aria-hidden data-key={dataKey}>
    {shapes}
  </svg>
);

/** Drawn in the colour of the text around it. */
export const CarOutlinePainter = () => outline(car, 'sketch-car');
export const MotorcycleOutlinePainter = () => outline(motorcycle, 'sketch-motorcycle');
