/*
 * Asks for a reason and an optional note in a sheet, and closes it with both as the result.
 * Nothing is sent from here: whoever opened the sheet receives the LeadReport and acts on it.
 */
import { useState } from 'react';
import { useLayer } from '~/core/router';
import { AppSheetBody } from '~/ui/AppSheetBody';
import { Button } from '~/ui/Button';
import { useTextController } from '~/ui/form/useTextController';
import { Note } from '~/ui/Note';
import { RadioGroup } from '~/ui/RadioGroup';
import { RadioTile } from '~/ui/RadioTile';
import { TextField } from '~/ui/TextField';
import { leadReportReasons } from '../leadOptions';
import classes from './JobPool.module.css';

export interface LeadReport {
  /**
   * Holds a key of leadReportReasons, not the Turkish label shown beside the radio button.
   */
  readonly reason: string;
  readonly note: string;
}

export function ReportSheet() {
  const { close } = useLayer<LeadReport>();
  // Preselected, so a report always carries a reason and the submit button needs no check. The
  // value must remain a key of leadReportReasons, or no radio button would start out selected.
  const [reason, setReason] = useState<string>('iletisim_bilgisi');
  const note = useTextController();
  // The note is read from its controller when the button is pressed, so typing need not render the
  // sheet again. It may be empty, and its input is limited to 255 characters.
  return (
    <AppSheetBody title="İlanı şikayet et">
      <div className={classes.form}>
        <Note>Şikayetiniz platform tarafından incelenir; kimliğiniz ilan sahibiyle paylaşılmaz.</Note>
        <RadioGroup label="Şikayet nedeni" value={reason} onChanged={setReason}>
          {Object.entries(leadReportReasons).map(([key, label]) => (
            <RadioTile key={key} dense flush value={key} title={label} dataKey={`pool-report-${key}`} />
          ))}
        </RadioGroup>
        <TextField
          controller={note}
          label="Not (isteğe bağlı)"
          helper="İletişim bilgisi yazmayın; not yalnız platforma gider."
          maxLength={255}
          autoCapitalize="sentences"
          dataKey="pool-report-note"
        />
        <Button wide onPressed={() => close({ reason, note: note.text })} dataKey="pool-report-submit">
          Şikayeti Gönder
        </Button>
      </div>
    </AppSheetBody>
  );
}
