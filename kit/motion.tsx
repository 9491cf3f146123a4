/*
 * Shows the animated wrappers around simple content, in one exported Group. Entrances go through
 * the replayed helper, which keeps a counter in Live and uses it as the key of the div around the
 * view. A press raises the counter from 0 to 1, React sees a new key, discards the old div and
 * mounts a fresh one, and the entrance starts over. The button stands outside that div and so
 * survives the change.
 */
import home from 'icon:home-fill';
import type { ReactNode } from 'react';
import { BadgePulse } from '~/core/theme/motion/BadgePulse';
import { BreathingIdle } from '~/core/theme/motion/BreathingIdle';
import { HighlightEntrance } from '~/core/theme/motion/HighlightEntrance';
import { PlateSettle } from '~/core/theme/motion/PlateSettle';
import { SkeletonBox } from '~/core/theme/motion/SkeletonBox';
import { SlideInEntrance } from '~/core/theme/motion/SlideInEntrance';
import { StaggeredListItem } from '~/core/theme/motion/StaggeredListItem';
import { StampEntrance } from '~/core/theme/motion/StampEntrance';
import { TabIconPop } from '~/core/theme/motion/TabIconPop';
import { Badge } from '~/ui/Badge';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import { PressableScale } from '~/ui/PressableScale';
import { type Group, Live } from './Exhibit';

const tap = () => {};
/**
 * The same element is the content of nearly all the samples, and of all five staggered items. Each
 * use is mounted separately, so their animations do not affect one another.
 */
const card = <Card padding={16}>34 ABC 123</Card>;

/** An entrance plays once; the button brings it in anew. */
const replayed = (view: ReactNode) => (
  <Live initial={0}>
    {(run, set) => (
      <>
        <Button variant="tonal" onPressed={() => set(run + 1)}>
          Oynat
        </Button>
        <div key={run}>{view}</div>
      </>
    )}
  </Live>
);

/**
 * BadgePulse is left out of the replayed helper on purpose of its input: it takes a count, so its
 * button raises that number from 1 to 2 and so on while the component stays mounted. Giving it a
 * changing key would remount it and lose the previous count. The staggered sample passes index 0
 * to 4 both as the key and as the position of the item.
 */
export const motion: Group = {
  title: 'Hareket',
  exhibits: [
    {
      name: 'Entrance',
      states: {
        StampEntrance: replayed(<StampEntrance>{card}</StampEntrance>),
        HighlightEntrance: replayed(
          <HighlightEntrance highlight onCompleted={tap}>
            {card}
          </HighlightEntrance>,
        ),
        SlideInEntrance: replayed(<SlideInEntrance animate>{card}</SlideInEntrance>),
        PlateSettle: replayed(<PlateSettle>{card}</PlateSettle>),
        StaggeredListItem: replayed(
          [0, 1, 2, 3, 4].map((index) => (
            <StaggeredListItem key={index} index={index}>
              {card}
            </StaggeredListItem>
          )),
        ),
        TabIconPop: replayed(
          <TabIconPop>
            <Icon path={home} />
          </TabIconPop>,
        ),
        BadgePulse: (
          <Live initial={1}>
            {(count, set) => (
              <>
                <Button variant="tonal" onPressed={() => set(count + 1)}>
                  Artır
                </Button>
                <BadgePulse count={count}>
                  <Badge label={count} />
                </BadgePulse>
              </>
            )}
          </Live>
        ),
      },
    },
    {
      name: 'PressableScale, BreathingIdle, SkeletonBox',
      states: {
        PressableScale: <PressableScale onTap={tap}>{card}</PressableScale>,
        BreathingIdle: <BreathingIdle>{card}</BreathingIdle>,
        SkeletonBox: <SkeletonBox width={200} height={24} />,
      },
    },
  ],
};
