import error from 'icon:error';
import { use } from 'react';
import { Icon } from '~/ui/Icon';
import { AppHostContext } from '../router/AppContext';
import classes from './ProductionErrorWidget.module.css';

/** Stands in for a view that could not be drawn. Relies on nothing around it. */
export function ProductionErrorWidget() {
  const router = use(AppHostContext)?.router;
  return (
    <div className={classes.view} dir="ltr">
      <Icon path={error} size={48} color="var(--rv-error)" />
      <strong className={classes.title}>Bir şeyler ters gitti</strong>
      <p className={classes.text}>Bu bölüm açılamadı. Geri dönüp yeniden deneyin.</p>
      {router?.canPop && (
        <button type="button" className={classes.back} onClick={() => router.back()}>
          Geri dön
        </button>
      )}
    </div>
  );
}
