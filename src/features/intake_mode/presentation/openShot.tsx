/*
 * Puts one photo of an intake session on a sheet and passes the layer's `dismiss` to the panel,
 * which can close the sheet when it is done.
 */
import { useController } from '~/core/container';
import { type AppContext, useLayer } from '~/core/router';
import { Sheet } from '~/ui/Sheet';
import type { IntakeSessionController } from '../IntakeSessionController';
import { IntakeShotPanel } from './IntakeShotPanel';
import classes from './openShot.module.css';

/** Lets the user say what the photo shows, or delete it. */
export function openShot({ router }: AppContext, session: IntakeSessionController, id: string): Promise<unknown> {
  return router.show(
    <Sheet dragHandle label="Fotoğraf">
      <OpenShot session={session} id={id} />
    </Sheet>,
  );
}

function OpenShot({ session, id }: { session: IntakeSessionController; id: string }) {
  useController(session);
  const { dismiss } = useLayer();
  // Found anew by id on each render, so the sheet stays empty rather than failing when the session
  // has no such photo.
  const shot = session.shotById(id);
  return (
    <div className={classes.content}>{shot && <IntakeShotPanel session={session} shot={shot} onDone={dismiss} />}</div>
  );
}
