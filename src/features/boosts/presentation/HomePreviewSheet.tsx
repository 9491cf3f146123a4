import type { BoostRotation } from '~/domain/entities/BoostRotation';
import { AppSheetBody } from '~/ui/AppSheetBody';
import classes from './AdSheets.module.css';
import { PreviewBlock } from './PreviewBlock';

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
