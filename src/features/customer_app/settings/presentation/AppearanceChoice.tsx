/*
 * Lets the user choose a light or dark appearance or follow the system. The choice goes to the
 * theme controller, and the watched mode comes back as the selected segment, so the component
 * keeps no state of its own.
 */
import brightnessAuto from 'icon:brightness_auto';
import darkMode from 'icon:dark_mode';
import lightMode from 'icon:light_mode';
import { useContainer, useWatch } from '~/core/container';
import { themeModeProvider } from '~/features/settings/themeMode';
import { SegmentedButton } from '~/ui/SegmentedButton';
import classes from './CustomerSettingsScreen.module.css';

/**
 * `as const` keeps the type of each value a literal such as 'light' instead of widening it to
 * string.
 */
const MODES = [
  { value: 'light', label: 'Açık', icon: lightMode },
  { value: 'dark', label: 'Koyu', icon: darkMode },
  { value: 'system', label: 'Sistem', icon: brightnessAuto },
] as const;

export function AppearanceChoice() {
  const container = useContainer();
  return (
    <>
      <div className={classes.appearance}>
        <SegmentedButton
          label="Görünüm"
          segments={MODES}
          value={useWatch(themeModeProvider)}
          onChanged={(mode) => void container.read(themeModeProvider.controller).setMode(mode)}
          dataKey="customer-theme-mode"
        />
      </div>
      <p className={classes.note}>Seçimin yalnız bu hesapta geçerli. Sistem seçiliyken telefonun ayarını takip eder.</p>
    </>
  );
}
