/*
 * Shows the app's name and version in one line. The paragraph is there but empty until the version
 * is known.
 */
import { useWatch } from '~/core/container';
import { appVersionProvider } from '~/features/providers/appVersion';
import { versionLabel } from '../versionLabel';
import classes from './CustomerAccountScreen.module.css';

export function AppVersionLine() {
  const { value: version } = useWatch(appVersionProvider);
  return (
    <p className={classes.version} data-key="account-app-version">
      {version && `Ravelo · ${versionLabel(version)}`}
    </p>
  );
}
