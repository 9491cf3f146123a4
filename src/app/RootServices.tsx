import { useEffect } from 'react';
import { useContainer } from '~/core/container';
import { WindowTitle } from '~/core/router/WindowTitle';
import { scrollByKeys } from '~/ui/scrollByKeys';
import { TouchTooltip } from '~/ui/TouchTooltip';
import { startRootServices } from './startRootServices';

/** They run for as long as the app does. */
export function RootServices() {
  const container = useContainer();
  useEffect(() => startRootServices(container), [container]);
  useEffect(scrollByKeys, []);
  return (
    <>
      <WindowTitle />
      <TouchTooltip />
    </>
  );
}
