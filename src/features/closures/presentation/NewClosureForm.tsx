import { useState } from 'react';
import { createOrReplace } from '~/core/data/createOrReplace';
import { useAppContext } from '~/core/router';
import type { DateRange } from '~/core/utils/DateRange';
import { enumValues } from '~/core/utils/enums';
import { errorText } from '~/core/utils/errorText';
import { closuresRepositoryProvider } from '~/data/providers/closuresRepositoryProvider';
import { ClosureItem } from '~/domain/entities/ClosureItem';
import { ClosureReason } from '~/domain/enums/ClosureReason';
import type { NewClosure } from '~/domain/repositories/ClosuresRepository';
import { ErrorLine } from '~/shared/widgets/ErrorLine';
import { AppSelectField } from '~/ui/AppSelectField';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { emptyLater } from '~/ui/form/emptyLater';
import { Form, useForm } from '~/ui/form/Form';
import { useEntered } from '~/ui/form/useEntered';
import { useTextController } from '~/ui/form/useTextController';
import { useSave } from '~/ui/saving/useSave';
import { showAppSnack, showSaveSuccess } from '~/ui/showAppSnack';
import { Text } from '~/ui/Text';
import { TextField } from '~/ui/TextField';
import { closureRequestsWarning } from '../closureTexts';
import { ClosureDaysButton } from './ClosureDaysButton';

const USUAL: ClosureReason = 'holiday';
const REASONS = enumValues(ClosureReason).map((value) => ({
  value,
  label: ClosureReason[value].label,
}));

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
  const [days, enterDays, setDays] = useEntered<DateRange | undefined>('days', undefined);
  const [publicReason, setPublicReason] = useState(USUAL);
  const note = useTextController();
  const { saving, save } = useSave();
  const [failure, setFailure] = useState<string>();

  const submit = () => {
    setFailure(days ? undefined : 'Başlangıç ve bitiş tarihini seçin.');
    if (!days) return;
    const empty = emptyLater(note, [days, setDays], [publicReason, setPublicReason, USUAL]);
    const closure = { startsOn: days.from, endsOn: days.to, publicReason, reason: note.text };
    void save(() => create(closure), {
      failed: errorText,
      about: 'Kapalı gün eklenemedi.',
      onFailed: setFailure,
      onSaved({ item }) {
        const warning = closureRequestsWarning(item?.appointmentRequests);
        if (warning) showAppSnack(context, warning, 'warning');
        else showSaveSuccess(context, 'Kapalı gün eklendi.');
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
        <ClosureDaysButton days={days} enabled={!saving} onPicked={enterDays} dataKey="closures-pick-range" />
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
