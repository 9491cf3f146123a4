/*
 * Draws a free advert place: a dashed square with a drawing in it and a line of invitation. The
 * same content goes into a button or into a plain box, depending on the auth state and the
 * application. The showcase and the campaigns both fill their gaps with it, and the slot number
 * picks the drawing.
 */
import { useWatch } from '~/core/container';
import { useRouter } from '~/core/router';
import { AuthState } from '~/features/auth/AuthState';
import { authControllerProvider } from '~/features/auth/authControllerProvider';
import { businessApplicationProvider } from '../../business_application/businessApplicationProvider';
import { emptyArt } from './emptyArt';
import classes from './TileWrap.module.css';

/** A place that nobody has taken. It leads whoever has no workshop here yet to the application for one. */
export function EmptyAdTile({ slot }: { slot: number }) {
  const router = useRouter();
  const hasSession = useWatch(authControllerProvider, AuthState.isSignedIn);
  // Still undefined application data counts as not approved, so for someone without a session the
  // tile stays a button until an approval is known.
  const isApproved = useWatch(businessApplicationProvider, ({ value }) => value?.status === 'approved');
  // Shared by both forms below, so that they look alike and differ only in whether they can be
  // pressed.
  const content = (
    <>
      <svg viewBox="0 0 100 100" className={`rv-icon ${classes.art}`} aria-hidden="true">
        <rect
          x="0.75"
          y="0.75"
          width="98.5"
          height="98.5"
          rx="11"
          fill="currentColor"
          fillOpacity="0.1"
          stroke="currentColor"
          strokeOpacity="0.6"
          strokeWidth="1.5"
          strokeDasharray="5 4"
        />
        {emptyArt(slot)}
      </svg>
      <span className={classes.advert}>Bu alana işletmenizin reklamını verebilirsiniz</span>
    </>
  );
  const dataKey = `showcase-empty-${slot}`;
  // Either condition is enough: a session from the auth controller, or an approved application.
  // There is nothing left to apply for then, so the place is shown without leading anywhere.
  if (hasSession || isApproved) {
    return (
      <div className={classes.tile} data-key={dataKey}>
        {content}
      </div>
    );
  }
  return (
    <button
      type="button"
      className={classes.tile}
      onClick={() => void router.push('/m/isletme-hesabi')}
      data-key={dataKey}
    >
      {content}
    </button>
  );
}
