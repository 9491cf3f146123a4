import { useEffect, useState } from 'react';
import { AppMotion } from '../theme/AppMotion';
import { whenIdle } from '../utils/idle';

const LEAVE_MS = 150;

/** What has just ended, for as long as it takes to fade out: what comes in its place is not seen at once. */
export function useLeaving<T>(items: readonly T[], keyOf: (item: T) => unknown): readonly T[] {
  const [state, setState] = useState({ items, leaving: [] as readonly T[] });
  if (state.items !== items) {
    const keys = new Set(items.map(keyOf));
    const isGone = (item: T) => !AppMotion.isTestMode && !keys.has(keyOf(item));
    // Where one page leads on to another at once, people still see the one before.
    setState({ items, leaving: [...state.leaving, ...state.items.filter(isGone).slice(-1)].filter(isGone) });
  }
  useEffect(() => {
    if (state.leaving.length === 0) return;
    const end = () => setState((now) => (now.leaving === state.leaving ? { ...now, leaving: [] } : now));
    // The page that takes its place may still be drawn, and would have to begin again.
    const timer = setTimeout(() => whenIdle(end), LEAVE_MS);
    return () => clearTimeout(timer);
  }, [state.leaving]);
  return state.leaving;
}
