import { useState } from 'react';
import { useLayer } from '~/core/router';
import { SupportLine } from '~/shared/widgets/SupportLine';
import { AppSheetBody } from '~/ui/AppSheetBody';
import { Button } from '~/ui/Button';
import { useTextController } from '~/ui/form/useTextController';
import { RadioGroup } from '~/ui/RadioGroup';
import { RadioTile } from '~/ui/RadioTile';
import { TextField } from '~/ui/TextField';
import { type ReportReason, type ReviewReport, reportReasons } from '../reportReasons';
import classes from './Reviews.module.css';

/** Asks what is wrong with a review. */
export function ReviewReportSheet() {
  const { close } = useLayer<ReviewReport>();
  const [reason, setReason] = useState<ReportReason>();
  const note = useTextController();
  return (
    <AppSheetBody title="Yorumu şikâyet et">
      <div className={classes.sheet}>
        <p>Ravelo inceler; karar verilene dek yorum yayında kalır.</p>
        <RadioGroup label="Şikâyet nedeni" value={reason} onChanged={setReason}>
          {Object.entries(reportReasons).map(([key, label]) => (
            <RadioTile key={key} flush value={key} title={label} dataKey={`review-report-${key}`} />
          ))}
        </RadioGroup>
        <TextField
          controller={note}
          label="Not (isteğe bağlı)"
          maxLines={3}
          maxLength={1000}
          counter
          autoCapitalize="sentences"
          dataKey="review-report-note"
        />
        <SupportLine />
        <Button
          wide
          enabled={reason !== undefined}
          onPressed={() => reason && close({ reason, note: note.text })}
          dataKey="review-report-send"
        >
          Şikâyeti gönder
        </Button>
      </div>
    </AppSheetBody>
  );
}
