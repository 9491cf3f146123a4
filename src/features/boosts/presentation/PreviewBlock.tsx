import { useWatch } from '~/core/container';
import { BoostRotation } from '~/domain/entities/BoostRotation';
import { showcasePreviewProvider } from '~/features/providers/marketplace';
import { CentredProgress } from '~/ui/CentredProgress';
import { ShowcaseCardPreview } from './ShowcaseCardPreview';

/** The workshop on the customers' home page. `rotation` is the package's own. */
export function PreviewBlock({ rotation }: { rotation: BoostRotation | undefined }) {
  const { value: preview, loading } = useWatch(showcasePreviewProvider);
  if (!preview) return loading ? <CentredProgress /> : null;
  const shared = rotation ?? preview.rotation;
  return <ShowcaseCardPreview card={preview.card} note={shared && BoostRotation.noteText(shared)} />;
}
