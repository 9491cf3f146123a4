/*
 * Offers the damage zones in named groups on a sheet, and a tap on a chip closes the sheet with
 * that zone's key, which settles the caller's promise. A suggested zone is pointed out above the
 * groups and on its chip, but it becomes the answer only when it is tapped.
 */
import starShine from 'icon:star_shine';
import { type AppContext, useLayer } from '~/core/router';
import { AppSheetBody } from '~/ui/AppSheetBody';
import { Icon } from '~/ui/Icon';
import { Row } from '~/ui/Row';
import { showAppSheet } from '~/ui/showAppSheet';
import { intakeZoneByKey } from '../IntakeDamageZone';
import { IntakeBigChip } from './IntakeBigChip';
import classes from './showIntakeZonePicker.module.css';

/**
 * Headings and chips appear in the order written here. Each key has to be known to
 * `intakeZoneByKey`, because the chips read its label without a check and an unknown key would
 * break the whole picker.
 */
const groups = {
  Ön: ['on_tampon', 'kaput', 'on_cam', 'sol_far', 'sag_far'],
  Sol: ['sol_on_camurluk', 'sol_on_kapi', 'sol_arka_kapi', 'sol_arka_camurluk', 'sol_marspiyel', 'sol_ayna'],
  Sağ: ['sag_on_camurluk', 'sag_on_kapi', 'sag_arka_kapi', 'sag_arka_camurluk', 'sag_marspiyel', 'sag_ayna'],
  Arka: ['arka_tampon', 'bagaj', 'arka_cam', 'sol_stop', 'sag_stop'],
  'Üst ve tekerlek': ['tavan', 'jant'],
};

interface ZoneKeys {
  current?: string;
  suggested?: string;
}

/** Asks which part is damaged. Answers with its key, or with none. */
export function showIntakeZonePicker(context: AppContext, keys: ZoneKeys): Promise<string | undefined> {
  return showAppSheet<string>(context, <ZonePicker {...keys} />);
}

function ZonePicker({ current, suggested }: ZoneKeys) {
  // The type argument has to agree with the one given to `showAppSheet`, since the compiler does
  // not compare the two calls.
  const { close } = useLayer<string>();
  const suggestion = intakeZoneByKey(suggested);
  return (
    <div className={classes.picker}>
      <AppSheetBody title="Hasar nerede?">
        <div className={classes.groups}>
          {suggestion && (
            <p className={classes.suggestion}>
              <Icon path={starShine} size={16} />
              <span>{`Öneri: ${suggestion.label} — doğruysa ona dokunun`}</span>
            </p>
          )}
          {Object.entries(groups).map(([title, zones]) => (
            <section key={title}>
              <h3 className={classes.title}>{title}</h3>
              <Row>
                {zones.map((key) => {
                  // The current choice outranks the suggestion: with both at "kaput" that chip is
                  // only selected, while with "tavan" current and "kaput" suggested the first is
                  // selected and the second gets the star.
                  const isSuggested = key === suggested && key !== current;
                  return (
                    <IntakeBigChip
                      key={key}
                      label={intakeZoneByKey(key)!.label}
                      icon={isSuggested ? starShine : undefined}
                      onTap={() => close(key)}
                      selected={key === current}
                      suggested={isSuggested}
                      size={15}
                      dataKey={`zone-${key}`}
                    />
                  );
                })}
              </Row>
            </section>
          ))}
        </div>
      </AppSheetBody>
    </div>
  );
}
