/*
 * Draws an ad's run as a track with a start, labelled spans and an end, and adds the discount when
 * there is one. All texts come ready-made in the timeline.
 */
import play from 'icon:play_arrow-fill';
import { SignalColor } from '~/core/theme/SignalColor';
import { Icon } from '~/ui/Icon';
import { AdTimeline } from '../adTimeline';
import classes from './AdVisual.module.css';

/** From the moment an ad goes live to the one in which it ends by itself. */
export function AdTimelineStrip({ timeline }: { timeline: AdTimeline }) {
  // The labels in middle double as React keys, so they have to differ from each other. The strip
  // has the role of an image, so assistive technology gets the text of AdTimeline.text instead of
  // the separate labels.
  const { start, middle, end, discount } = timeline;
  return (
    <div
      className={classes.timeline}
      role="img"
      aria-label={`Süre: ${AdTimeline.text(timeline)}`}
      data-key="ad-visual-timeline"
    >
      <div className={classes.track}>
        <span className={classes.start} />
        {middle.map((label) => (
          <span key={label} className={classes.span}>
            {label}
          </span>
        ))}
        <span className={classes.end} />
      </div>
      <div className={classes.ends}>
        <Icon path={play} size={16} color={SignalColor.orange} />
        <span className="rv-label">{start}</span>
        <span className="rv-label">{end}</span>
      </div>
      {discount && (
        <p className={classes.discount} data-key="ad-visual-week-discount">
          {discount}
        </p>
      )}
    </div>
  );
}
