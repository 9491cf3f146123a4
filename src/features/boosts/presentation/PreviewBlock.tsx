/*
 * Watches the showcase preview and draws it as a card with a note on rotation.
 */
import { useWatch } from '~/core/container';
import { BoostRotation } from '~/domain/entities/BoostRotation';
import { CentredProgress } from '~/ui/CentredProgress';
import { showcasePreviewProvider } from '../showcasePreviewProvider';
import { ShowcaseCardPreview } from './ShowcaseCardPreview';

/** The workshop on the customers' home page. `rotation` is the package's own. */
export function PreviewBlock({ rotation }: { rotation: BoostRotation | undefined }) {
  const { value: preview, loading } = useWatch(showcasePreviewProvider);
  // The spinner is only for the time before there is a preview; one that is present stays visible
  // even while loading is true.
  if (!preview) return loading ? <CentredProgress /> : null;
  // The package's rotation takes precedence over the one that came with the preview; with neither,
  // no note is passed.
  const shared = rotation ?? preview.rotation;
  return <ShowcaseCardPreview card={preview.card} note={shared && BoostRotation.noteText(shared)} />;
}
