import type { ReactNode } from 'react';
import { useWatch } from '~/core/container';
import { cardProgramEnabledProvider } from '~/features/providers/cards';
import { CardProgramClosedScreen } from './CardProgramClosedScreen';

/** Shows a page about cards only while the workshop has them. */
export function CardProgramGate({ children }: { children: ReactNode }) {
  return useWatch(cardProgramEnabledProvider) ? children : <CardProgramClosedScreen />;
}
