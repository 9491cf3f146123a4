import photoLibrary from 'icon:photo_library';
import warning from 'icon:warning';
import { useController } from '~/core/container';
import { useAppContext } from '~/core/router';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { Divider } from '~/ui/Divider';
import { Icon } from '~/ui/Icon';
import { Row } from '~/ui/Row';
import type { IntakeSessionController } from '../IntakeSessionController';
import { IntakeShot } from '../IntakeShot';
import { IntakeSideGroup } from '../IntakeSideGroup';
import { IntakeThumbnail } from './IntakeThumbnail';
import { openShot } from './openShot';
import classes from './SummaryPhotos.module.css';

/** The photos by what they show. A tap opens one to be put right. */
export function SummaryPhotos({ session }: { session: IntakeSessionController }) {
  const { shots } = useController(session);
  const unlabeled = shots.filter(({ view }) => !view);
  return (
    <SectionCard title={`Fotoğraflar (${shots.length})`} icon={photoLibrary}>
      {unlabeled.length > 0 && (
        <>
          <p className={classes.unlabeled} data-key="summary-unlabeled">
            <Icon path={warning} size={18} />
            <span>Taraf seçilmedi — dokunup seçin</span>
          </p>
          <Thumbnails session={session} shots={unlabeled} />
          <Divider />
        </>
      )}
      <Row gap="12px 20px">
        {[...session.grouped].map(([group, shown]) => (
          <section key={group} className={classes.group}>
            <h3 className={classes.title} data-key={`summary-group-${group}`}>
              {IntakeSideGroup[group].label + (shown.length > 1 ? ` (${shown.length})` : '')}
            </h3>
            <Thumbnails session={session} shots={shown} group={group} />
          </section>
        ))}
      </Row>
    </SectionCard>
  );
}

interface ThumbnailsProps {
  session: IntakeSessionController;
  shots: readonly IntakeShot[];
  group?: IntakeSideGroup;
}

function Thumbnails({ session, shots, group }: ThumbnailsProps) {
  const context = useAppContext();
  return (
    <Row>
      {shots.map((shot) => {
        const label = group && shortLabel(shot, group);
        return (
          <button
            key={shot.id}
            type="button"
            className={classes.shot}
            aria-label={IntakeShot.label(shot)}
            onClick={() => openShot(context, session, shot.id)}
            data-key={`summary-shot-${shot.id}`}
          >
            <IntakeThumbnail path={shot.path} size={64} />
            {label && <span className={classes.label}>{label}</span>}
          </button>
        );
      })}
    </Row>
  );
}

/** What the title of its group does not say already. */
function shortLabel(shot: IntakeShot, group: IntakeSideGroup): string | undefined {
  const { label: title } = IntakeSideGroup[group];
  const label = IntakeShot.label(shot);
  if (label === title) return undefined;
  return label.startsWith(`${title}: `) ? label.slice(title.length + 2) : label;
}
