import classes from './motion.module.css';

interface SkeletonBoxProps {
  height: number | string;
  width?: number | string;
  radius?: number;
}

/** A grey place for what is still loading. */
export function SkeletonBox({ height, width = '100%', radius = 8 }: SkeletonBoxProps) {
  return <div className={classes.skeleton} style={{ height, width, borderRadius: radius }} />;
}
