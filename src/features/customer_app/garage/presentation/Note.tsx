import type { ReactNode } from 'react';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { Text } from '~/ui/Text';

/** A line beside the matter; `faint` for what is only good to know. */
export function Note({ children, faint = false }: { children: ReactNode; faint?: boolean }) {
  return (
    <Text size={13} color={faint ? rvTokens.textMuted : rvTokens.textSecondary}>
      {children}
    </Text>
  );
}
