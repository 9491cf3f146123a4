import { useEffect } from 'react';
import { useContainer } from '~/core/container';
import { useRouter } from '~/core/router';
import { PlateSettle } from '~/core/theme/motion/PlateSettle';
import { SignalColor } from '~/core/theme/SignalColor';
import { debugLog } from '~/core/utils/log';
import { appModeProvider } from '~/features/customer_app/app_mode/appModeProvider';
import { customerModeEnabledProvider } from '~/features/customer_app/app_mode/customerModeEnabledProvider';
import { BrandHero } from '~/ui/BrandHero';
import { BrandWordmark } from '~/ui/BrandWordmark';
import { ProgressRing } from '~/ui/ProgressRing';
import { BrandPage, TAGLINE } from './BrandPage';
import classes from './SplashScreen.module.css';

/** As in `index.html`, where it begins with the first picture. */
const MOVES_AFTER_MS = 400;

/** However long this page took to draw, it moves on from where `index.html` is. */
function goOnMoving(view: HTMLElement | null): void {
  const [firstPaint] = performance.getEntriesByType('paint');
  if (!view || !firstPaint) return;
  for (const animation of view.getAnimations({ subtree: true })) {
    animation.startTime = firstPaint.startTime + MOVES_AFTER_MS;
  }
}

const CHECK_MS = 3_000;
const LAST_CHECK = 5;

/**
 * Stands until session and app mode are known and the router moves on. `index.html` draws the same until this code is
 * there.
 */
export function SplashScreen() {
  useWayOut();
  return (
    <BrandPage>
      <div ref={goOnMoving} className={classes.column}>
        <PlateSettle>
          <BrandHero size={280} />
        </PlateSettle>
        <BrandWordmark size={34} letterSpacing={0.5} />
        <p className={classes.tagline}>{TAGLINE}</p>
        <ProgressRing size={28} stroke={3} color={SignalColor.orange} />
      </div>
    </BrandPage>
  );
}

/** Nobody stays here for good, whatever never finishes loading. */
function useWayOut(): void {
  const container = useContainer();
  const router = useRouter();
  useEffect(() => {
    let checks = 0;
    const check = () => {
      if (router.current?.path !== '/splash') return;
      if (!container.read(customerModeEnabledProvider)) {
        debugLog('[Splash] 3sn doldu, fallback -> /login');
        router.go('/login');
        return;
      }
      checks++;
      if (checks < LAST_CHECK) {
        router.refresh();
        timer = setTimeout(check, CHECK_MS);
        return;
      }
      debugLog('[Splash] 15sn doldu, fallback -> /m');
      // The router leads back here for as long as the mode of the last run is awaited.
      const appMode = container.read(appModeProvider.controller);
      appMode.state = { ...appMode.state, ready: true };
      router.go('/m');
    };
    let timer = setTimeout(check, CHECK_MS);
    return () => clearTimeout(timer);
  }, [container, router]);
}
