import { AppMotion } from '~/core/theme/AppMotion';

/** Flashes like a camera, over everything and out of the way of every tap. */
export function flashShutter(): void {
  if (AppMotion.reduceMotion()) return;
  const flash = document.createElement('div');
  flash.style.cssText = 'position: fixed; inset: 0; z-index: 10; background: #fff; pointer-events: none';
  document.body.append(flash);
  const run = flash.animate({ opacity: [0.65, 0] }, { duration: 180, easing: AppMotion.easing.standardAccelerate });
  run.onfinish = () => flash.remove();
}
