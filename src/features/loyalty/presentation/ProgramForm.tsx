import { useState } from 'react';
import { useController } from '~/core/container';
import { useAppContext } from '~/core/router';
import type { LoyaltyRewardType } from '~/domain/repositories/LoyaltyRepository';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { CheckboxTile } from '~/ui/CheckboxTile';
import { Form, useForm } from '~/ui/form/Form';
import { numbers } from '~/ui/form/numbers';
import { useTextController } from '~/ui/form/useTextController';
import { Note } from '~/ui/Note';
import { SegmentedButton } from '~/ui/SegmentedButton';
import { showAppSnack } from '~/ui/showAppSnack';
import { TextField } from '~/ui/TextField';
import { loyaltyRuleSentence } from '../loyaltyTexts';
import { newLoyaltyKey } from '../newLoyaltyKey';
import { checkLimit, readLoyaltyRule } from '../readLoyaltyRule';
import { useProgramWrite } from '../useProgramWrite';
import classes from './Loyalty.module.css';

const REWARDS: readonly { value: LoyaltyRewardType; label: string }[] = [
  { value: 'percent', label: 'Yüzde indirim' },
  { value: 'amount', label: 'Tutar indirimi' },
];

const VALUE_FIELDS = {
  percent: { label: 'İndirim (%)', helper: 'Ödül işinin işçilik + parça toplamına uygulanır.' },
  amount: { label: 'İndirim (TL, KDV dahil)', helper: 'Ödül işinden düşülür; iş tutarını aşamaz.' },
};

/** Sets the rule of a new programme. */
export function ProgramForm({ firstProgram }: { firstProgram: boolean }) {
  const context = useAppContext();
  const form = useForm();
  const threshold = useTextController('5');
  const value = useTextController('10');
  const cap = useTextController();
  const minimum = useTextController();
  const [rewardType, setRewardType] = useState<LoyaltyRewardType>('percent');
  const [showOnProfile, setShowOnProfile] = useState(true);
  const [key, setKey] = useState(newLoyaltyKey);
  const { saving, write } = useProgramWrite();
  const rule = readLoyaltyRule({
    rewardType,
    threshold: useController(threshold),
    value: useController(value),
    cap: useController(cap),
    minimum: useController(minimum),
  });

  const start = () => {
    if (!form.validate()) return;
    if (!rule) {
      showAppSnack(context, 'Kaçıncı serviste ödül (2-20) ve indirim değerini girin.', 'info');
      return;
    }
    write((loyalty) =>
      loyalty.start(key, { ...rule, showOnProfile }).catch((error) => {
        setKey(newLoyaltyKey());
        throw error;
      }),
    );
  };

  return (
    <Card padding={16}>
      {/* The keyboard's done key starts nothing: a programme can't be corrected, and customers see it at once. */}
      <Form form={form} className={classes.form}>
        <TextField
          controller={threshold}
          label="Kaçıncı serviste ödül?"
          helper="Aynı aracın kaçıncı servisinde indirim yapılacağı (2-20). Sayılan servis: teslim edilen iş emri."
          inputMode="numeric"
          enabled={!saving}
          dataKey="loyalty-threshold"
        />
        <SegmentedButton
          label="Ödül"
          segments={REWARDS}
          value={rewardType}
          onChanged={setRewardType}
          enabled={!saving}
        />
        <TextField
          {...VALUE_FIELDS[rewardType]}
          controller={value}
          number={numbers.asTyped}
          enabled={!saving}
          dataKey="loyalty-value"
        />
        {rewardType === 'percent' && (
          <TextField
            controller={cap}
            label="En fazla indirim (TL, isteğe bağlı)"
            helper="Yüzde indirim bu tutarı geçmez. Boş bırakırsanız üst sınır yok."
            validator={checkLimit}
            number={numbers.amount}
            enabled={!saving}
          />
        )}
        <TextField
          controller={minimum}
          label="Sayılacak en düşük iş tutarı (TL, isteğe bağlı)"
          helper="Bu tutarın altındaki işler sayıma girmez (indirim öncesi toplam)."
          validator={checkLimit}
          number={numbers.amount}
          enabled={!saving}
        />
        <CheckboxTile
          flush
          title="Vitrin profilimde göster"
          subtitle="Kural cümlesi müşteri sitesindeki vitrin profilinizde görünür."
          value={showOnProfile}
          onChanged={setShowOnProfile}
          enabled={!saving}
        />
        <p className={classes.box} aria-live="polite">
          {rule
            ? `Müşteriniz şunu görecek: ${loyaltyRuleSentence(rule)}`
            : 'Kural geçerli olunca müşterinizin göreceği cümle burada görünür.'}
        </p>
        <Note>
          {firstProgram
            ? 'Sayım bugün başlar; geçmiş servisler sayılmaz.'
            : 'Önceki programınızdan bu yana tamamlanan servisler sayılmaya devam eder.'}
        </Note>
        <Button enabled={!saving} onPressed={start} dataKey="loyalty-start">
          {saving ? 'Gönderiliyor…' : 'Programı başlat'}
        </Button>
        <Note>
          Sadakat programı sizin kampanyanızdır; koşullarını müşterinize siz taahhüt edersiniz. Ravelo yalnız hesaplar
          ve gösterir.
        </Note>
      </Form>
    </Card>
  );
}
