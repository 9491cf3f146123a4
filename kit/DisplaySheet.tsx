/*
 * Lets the viewer of the kit change how its pages look. The sheet holds no state of its own: it
 * reads the shared `display` controller and writes each choice straight back to it. `Display`
 * subscribes to the same controller and applies the new values to the document.
 */
import { useController } from '~/core/container';
import type { ThemeMode } from '~/core/theme/ThemeRoot';
import { AppSheetBody } from '~/ui/AppSheetBody';
import { SegmentedButton } from '~/ui/SegmentedButton';
import { SwitchTile } from '~/ui/SwitchTile';
import { Text } from '~/ui/Text';
import { display } from './Display';
import classes from './kit.module.css';

const THEMES: readonly { value: ThemeMode; label: string }[] = [
  { value: 'light', label: 'Açık' },
  { value: 'dark', label: 'Koyu' },
  { value: 'system', label: 'Sistem' },
];
/**
 * Percentages of the root font size, with the sign in front as Turkish writes it: 150 is labelled
 * "%150".
 */
const TEXT_SIZES = [100, 150, 200].map((value) => ({ value, label: `%${value}` }));

export function DisplaySheet() {
  const { theme, gloveMode, reduceMotion, textSize } = useController(display);
  // Assigns a new object that keeps the other settings: `set({ textSize: 150 })` leaves theme,
  // glove mode and motion as they were.
  const set = (change: Partial<typeof display.state>) => {
    display.state = { ...display.state, ...change };
  };
  return (
    <AppSheetBody title="Görünüm">
      <div className={classes.settings}>
        <SegmentedButton label="Tema" segments={THEMES} value={theme} onChanged={(theme) => set({ theme })} />
        <SwitchTile flush title="Eldiven modu" value={gloveMode} onChanged={(gloveMode) => set({ gloveMode })} />
        <SwitchTile
          flush
          title="Azaltılmış hareket"
          value={reduceMotion}
          onChanged={(reduceMotion) => set({ reduceMotion })}
        />
        <Text>Yazı boyutu</Text>
        <SegmentedButton
          label="Yazı boyutu"
          segments={TEXT_SIZES}
          value={textSize}
          onChanged={(textSize) => set({ textSize })}
        />
      </div>
    </AppSheetBody>
  );
}
