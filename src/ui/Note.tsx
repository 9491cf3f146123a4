import type { ComponentProps } from 'react';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { Text } from './Text';

interface NoteProps extends Omit<ComponentProps<typeof Text>, 'size' | 'color'> {
  /** Only good to know. */
  faint?: boolean;
}

/** Small text beside the matter. */
export const Note = ({ faint = false, ...text }: NoteProps) => (
  <Text size={13} color={faint ? rvTokens.textMuted : rvTokens.textSecondary} {...text} />
);
