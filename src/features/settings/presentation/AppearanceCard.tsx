/*
 * Offers the theme, motion, glove mode, haptics and notification sound as controls that take
 * effect without a save button. Values are watched from their providers, and a change goes to the
 * matching provider's controller, whose new state then redraws the control. No copy is held in the
 * components, so what is shown follows the provider.
 */
import brightnessAuto from 'icon:brightness_auto';
import darkMode from 'icon:dark_mode';
import lightMode from 'icon:light_mode';
import { useContainer, useWatch } from '~/core/container';
import type { ThemeMode } from '~/core/theme/ThemeRoot';
import { gloveModeProvider, hapticsPrefProvider, motionPrefProvider } from '~/platform/displayPreferences';
import { soundPrefProvider } from '~/platform/soundPrefProvider';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { Divider } from '~/ui/Divider';
import { SegmentedButton } from '~/ui/SegmentedButton';
import { SwitchTile } from '~/ui/SwitchTile';
import { themeModeProvider } from '../themeMode';
import classes from './settings.module.css';

/**
 * The values are what is handed to setMode, so they must stay valid theme modes. "as const" keeps
 * them as literal types; as plain strings they would no longer fit the type that choose takes.
 */
const THEME_MODES = [
  { value: 'system', label: 'Sistem', icon: brightnessAuto },
  { value: 'light', label: 'Açık', icon: lightMode },
  { value: 'dark', label: 'Koyu', icon: darkMode },
] as const;

/** How the app looks, feels and sounds. */
export function AppearanceCard() {
  // Gives the handlers access to the controllers. They read the controller at the moment of the
  // change, while useWatch subscribes the card to the values.
  const container = useContainer();
  return (
    <Card>
      <ThemeChoice />
      <Divider height={1} />
      <SwitchTile
        title={<b>Hareket her zaman açık</b>}
        subtitle='Telefonun "animasyonları kaldır" ayarı pil için açılıp unutuluyor ve uygulama ölü hissettiriyor. Bunu açarsanız Ravelo o ayarı yok sayar.'
        value={useWatch(motionPrefProvider)}
        onChanged={(forced) => void container.read(motionPrefProvider.controller).setForceMotion(forced)}
        dataKey="settings-motion-pref"
      />
      <Divider height={1} />
      <SwitchTile
        title="Eldiven Modu"
        subtitle="Daha büyük dokunma hedefleri ve boşluklar"
        value={useWatch(gloveModeProvider)}
        onChanged={(enabled) => void container.read(gloveModeProvider.controller).setEnabled(enabled)}
        dataKey="settings-glove-mode"
      />
      <Divider height={1} />
      <SwitchTile
        title="Titreşim"
        subtitle="Kayıt tamamlanınca kısa tık, hata olunca belirgin titreşim"
        value={useWatch(hapticsPrefProvider)}
        onChanged={(enabled) => void container.read(hapticsPrefProvider.controller).setEnabled(enabled)}
        dataKey="settings-haptics"
      />
      <SwitchTile
        title="Bildirim sesi (uygulama açıkken)"
        subtitle="Uygulama kapalıyken sesi telefonunuzun bildirim ayarı belirler."
        value={useWatch(soundPrefProvider)}
        onChanged={(enabled) => void container.read(soundPrefProvider.controller).setEnabled(enabled)}
        dataKey="settings-push-sound"
      />
    </Card>
  );
}

/**
 * Offers the three modes, and below them a shortcut to the dark one, which is left out once dark
 * is chosen. With "system" chosen the shortcut stays, even if the device itself is dark at the
 * time, because the stored mode is compared and not the resulting look.
 */
function ThemeChoice() {
  const container = useContainer();
  const mode = useWatch(themeModeProvider);
  // Shared by the segments and the shortcut, so both take the same path. The result of setMode is
  // not waited for.
  const choose = (next: ThemeMode) => void container.read(themeModeProvider.controller).setMode(next);
  return (
    <div className={classes.theme}>
      <SegmentedButton
        label="Tema"
        segments={THEME_MODES}
        value={mode}
        onChanged={choose}
        dataKey="settings-theme-mode"
      />
      <p className={classes.note}>Sistem seçiliyken tema cihaz ayarını takip eder.</p>
      {mode !== 'dark' && (
        <Button variant="text" icon={darkMode} onPressed={() => choose('dark')} dataKey="settings-workshop-dark">
          Atölye için koyu temayı kullan
        </Button>
      )}
    </div>
  );
}
