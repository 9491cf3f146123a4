import key from 'icon:key';
import { useState } from 'react';
import { useWatch } from '~/core/container';
import { useAppContext } from '~/core/router';
import { referralRepositoryProvider } from '~/data/providers/referralRepositoryProvider';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { Button } from '~/ui/Button';
import { useTextController } from '~/ui/form/useTextController';
import { Stack } from '~/ui/Stack';
import { useChange } from '~/ui/saving/useChange';
import { showSaveSuccess } from '~/ui/showAppSnack';
import { Text } from '~/ui/Text';
import { TextField } from '~/ui/TextField';
import { referralOverviewProvider } from '../referralProviders';

const SAVED = 'Davet kodu kaydedildi. Puan, davet koşulları tamamlanınca yazılır.';

/** There as long as the workshop may still say who invited it. */
export function ApplyCodeCard() {
  const canApply = useWatch(referralOverviewProvider, ({ value }) => value?.canApplyCode);
  // The page hears a moment later that it may not any more.
  const [hasApplied, setHasApplied] = useState(false);
  return canApply && !hasApplied ? <CodeForm onApplied={() => setHasApplied(true)} /> : null;
}

function CodeForm({ onApplied }: { onApplied: () => void }) {
  const context = useAppContext();
  const code = useTextController();
  const [error, setError] = useState<string>();
  const { saving, change } = useChange();

  const submit = () => {
    // Codes have no "İ", but Turkish keyboards write one for "i".
    const typed = code.text.replace(/\s+/g, '').replaceAll('İ', 'I');
    setError(typed ? undefined : 'Davet kodunu yazın.');
    if (!typed) return;
    change(() => context.container.read(referralRepositoryProvider).applyReferralCode(typed), {
      onSaved(message) {
        onApplied();
        showSaveSuccess(context, message || SAVED);
      },
      onFailed: setError,
    });
  };
  return (
    <SectionCard title="Davet Kodunuz Var mı?" icon={key} dataKey="referral-apply-code">
      <Stack>
        <Text>
          Sizi Ravelo'ya davet eden işletmenin kodunu yazın. Kod yalnız bir kez girilir; puan, davet koşulları
          tamamlanınca ikinize de yazılır.
        </Text>
        <TextField
          controller={code}
          label="Davet (referans) kodu"
          hint="ör. ALEVOTO1234"
          error={error}
          autoCapitalize="characters"
          suggestions={false}
          maxLength={20}
          enterKeyHint="done"
          enabled={!saving}
          onSubmitted={submit}
          dataKey="referral-apply-code-field"
        />
        <Button wide enabled={!saving} onPressed={submit} dataKey="referral-apply-code-submit">
          {saving ? 'Kaydediliyor…' : 'Kodu kaydet'}
        </Button>
      </Stack>
    </SectionCard>
  );
}
