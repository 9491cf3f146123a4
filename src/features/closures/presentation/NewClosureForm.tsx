import dateRange from 'icon:date_range';
import { useState } from 'react';
import { createOrReplace } from '~/core/data/createOrReplace';
import { useSave } from '~/core/data/useSave';
import { useAppContext } from '~/core/router';
import { useEntered } from '~/core/router/useEntered';
import type { DateRange } from '~/core/utils/DateRange';
import { enumValues } from '~/core/utils/enums';
import { errorText } from '~/core/utils/errorText';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { AppSelectField } from '~/core/widgets/AppSelectField';
import { pickDateRange } from '~/core/widgets/pickDateRange';
import { showAppSnack, showSaveSuccess } from '~/core/widgets/showAppSnack';
import { closuresRepositoryProvider } from '~/data/providers/closuresRepositoryProvider';
import { ClosureItem } from '~/domain/entities/ClosureItem';
import { ClosureReason } from '~/domain/enums/ClosureReason';
import type { NewClosure } from '~/domain/repositories/ClosuresRepository';
import { ErrorLine } from '~/shared/widgets/ErrorLine';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { emptyLater } from '~/ui/form/emptyLater';
import { Form, useForm } from '~/ui/form/Form';
import { useTextController } from '~/ui/form/useTextController';
import { Text } from '~/ui/Text';
import { TextField } from '~/ui/TextField';
import { closureRangeLabel, closureRequestsWarning } from '../closureTexts';

const USUAL: ClosureReason = 'holiday';
const REASONS = enumValues(ClosureReason).map((value) => ({
  value,
  label: ClosureReason[value].label,
}));

/** How far ahead days can be closed. */
const REACH = { days: 365 };

export function NewClosureForm() {
  const context = useAppContext();
  const closures = context.container.read(closuresRepositoryProvider);
  const [create] = useState(() =>
    createOrReplace({
      create: async (closure: NewClosure, idempotencyKey) => ({
        item: await closures.add(closure, { idempotencyKey }),
      }),
      takeBack: async ({ item }) => item && closures.remove(item.id),
      isOther: ClosureItem.areApart,
    }),
  );
  const form = useForm();
  const [days, enterDays, setDays] = useEntered<DateRange | undefined>(undefined, undefined);
  const [publicReason, setPublicReason] = useState(USUAL);
  const note = useTextController();
  const { saving, save } = useSave();
  const [failure, setFailure] = useState<string>();

  const pick = async () => {
    const today = IstanbulTime.today();
    const picked = await pickDateRange(context, {
      title: 'Başlangıç ve bitiş (tek gün için aynı tarih)',
      confirm: 'Seç',
      first: today,
      last: today.add(REACH),
      initial: days,
      opensAt: today,
    });
    if (picked) enterDays(picked);
  };

  const submit = () => {
    setFailure(days ? undefined : 'Başlangıç ve bitiş tarihini seçin.');
    if (!days) return;
    const empty = emptyLater(note);
    const closure = { startsOn: days.from, endsOn: days.to, publicReason, reason: note.text };
    void save(() => create(closure), {
      failed: errorText,
      about: 'Kapalı gün eklenemedi.',
      onFailed: setFailure,
      onSaved({ item }) {
        const warning = closureRequestsWarning(item?.appointmentRequests);
        if (warning) showAppSnack(context, warning, 'warning');
        else showSaveSuccess(context, 'Kapalı gün eklendi.');
        setDays(undefined);
        setPublicReason(USUAL);
        empty();
      },
    });
  };

  return (
    <Card padding={16}>
      <Form form={form} onSubmit={submit}>
        <Text heading size={16} weight={700}>
          Kapalı gün ekle
        </Text>
        <Button
          variant="outlined"
          icon={dateRange}
          enabled={!saving}
          onPressed={() => void pick()}
          dataKey="closures-pick-range"
        >
          {days ? closureRangeLabel(days.from, days.to) : 'Tarih seç'}
        </Button>
        <AppSelectField
          label="Sebep"
          value={publicReason}
          items={REASONS}
          onChanged={saving ? undefined : (reason = USUAL) => setPublicReason(reason)}
          dataKey="closures-reason"
        />
        <TextField
          controller={note}
          label="Not (isteğe bağlı, yalnız siz görürsünüz)"
          maxLength={80}
          counter
          autoCapitalize="sentences"
        />
        <ErrorLine text={failure} dataKey="closures-error" />
        <Button type="submit" enabled={!saving} dataKey="closures-add">
          Ekle
        </Button>
      </Form>
    </Card>
  );
}
