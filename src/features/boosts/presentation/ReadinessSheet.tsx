import { useLayer } from '~/core/router';
import type { BoostReadiness } from '~/domain/entities/BoostReadiness';
import { AppSheetBody } from '~/ui/AppSheetBody';
import { Button } from '~/ui/Button';
import classes from './AdSheets.module.css';
import { ReadinessRows } from './ReadinessRows';

/** Comes in place of an order that would spend points on an ad that nobody could see. */
export function ReadinessSheet({ readiness }: { readiness: BoostReadiness }) {
  const { dismiss } = useLayer();
  return (
    <AppSheetBody title="Reklamınızın görünmesi için">
      <div className={classes.sheet} data-key="boost-readiness-sheet">
        <p>Önce şu eksikleri tamamlayın; puanınız harcanmaz.</p>
        <ReadinessRows readiness={readiness} />
        <Button variant="text" onPressed={dismiss}>
          Kapat
        </Button>
      </div>
    </AppSheetBody>
  );
}
