import { useWatch } from '~/core/container';
import { AppSheetBody } from '~/core/widgets/AppSheetBody';
import { BoostRotation } from '~/domain/entities/BoostRotation';
import { showcasePreviewProvider } from '~/features/providers/marketplace';
import { CentredProgress } from '~/ui/CentredProgress';
import classes from './Boosts.module.css';
import { ShowcaseCardPreview } from './ShowcaseCardPreview';

/** The workshop as customers see it on their home page. `rotation` is the package's own. */
export function HomePreviewSheet({ rotation }: { rotation: BoostRotation | undefined }) {
  return (
    <AppSheetBody title="Ana sayfada nasıl görünür?">
      <div className={classes.sheet}>
        <PreviewBlock rotation={rotation} />
      </div>
    </AppSheetBody>
  );
}

function PreviewBlock({ rotation }: { rotation: BoostRotation | undefined }) {
  const { value: preview, loading } = useWatch(showcasePreviewProvider);
  if (!preview) return loading ? <CentredProgress /> : null;
  const shared = rotation ?? preview.rotation;
  return <ShowcaseCardPreview card={preview.card} note={shared && BoostRotation.noteText(shared)} />;
}
