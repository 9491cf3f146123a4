/*
 * Shows a suggested category with its confidence and reason in a confirm dialog and closes the
 * layer with true on confirmation. It writes nothing itself: the caller that opened it applies the
 * category, and must treat a result other than true as a refusal.
 */
import { useLayer } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import type { PhotoTagSuggestion } from '~/domain/entities/PhotoTagSuggestion';
import { PhotoCategory } from '~/domain/enums/PhotoCategory';
import { ConfirmDialog } from '~/ui/ConfirmDialog';
import { Text } from '~/ui/Text';

/** Says what the server takes a photo for. Ends with true when it is to be filed there. */
export function TagSuggestion({ suggestion }: { suggestion: PhotoTagSuggestion }) {
  const { close } = useLayer<boolean>();
  // The confidence is a fraction: 0.874 is shown as %87. Without a current category its line is
  // left out.
  const { category, confidence, reason, currentCategory } = suggestion;
  return (
    <ConfirmDialog
      title="AI Etiket Önerisi"
      confirmLabel="Uygula"
      onConfirmed={() => close(true)}
      confirmKey="ai-tag-apply"
    >
      <Text weight={700}>Önerilen kategori: {PhotoCategory[category].label}</Text>
      <p>Güven: %{Math.round(confidence * 100)}</p>
      <p>{reason}</p>
      {currentCategory && <Text color={rvTokens.textSecondary}>Mevcut: {PhotoCategory[currentCategory].label}</Text>}
    </ConfirmDialog>
  );
}
