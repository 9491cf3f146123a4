/*
 * Draws an error view from its own markup and fixed texts, with up to two ways out: back, if the
 * router can pop, and another try, if the caller hands in `onRetry`. With neither, only the
 * message is left.
 */
import error from 'icon:error';
import { use } from 'react';
import { AppHostContext } from '~/core/router/AppContext';
import { Icon } from '~/ui/Icon';
import type { Fault } from './Fault';
import classes from './ProductionErrorWidget.module.css';

/** Stands in for a view that could not be drawn. Relies on nothing around it. */
export function ProductionErrorWidget({ onRetry }: Partial<Fault>) {
  // Both steps are optional, so where the context holds no host the view still draws, just without
  // its back button.
  const router = use(AppHostContext)?.router;
  return (
    <div className={classes.view} dir="ltr">
      <Icon path={error} size={48} color="var(--rv-error)" />
      <strong className={classes.title}>Bir şeyler ters gitti</strong>
      <p className={classes.text}>Bu bölüm açılamadı. Geri dönüp yeniden deneyin.</p>
      <div className={classes.buttons}>
        {router?.canPop && (
          <button type="button" className={classes.button} onClick={() => router.back()}>
            Geri dön
          </button>
        )}
        {onRetry && (
          <button type="button" className={classes.button} onClick={onRetry}>
            Tekrar dene
          </button>
        )}
      </div>
    </div>
  );
}
