/** In pixels per millisecond to the right or down, over the last moment only: most flings begin slowly. */
export function speedAtEnd(moves: readonly PointerEvent[], end: PointerEvent, along: 'clientX' | 'clientY'): number {
  const before = moves.findLast(({ timeStamp }) => end.timeStamp - timeStamp > 50) ?? moves[0];
  return before ? (end[along] - before[along]) / (end.timeStamp - before.timeStamp) : 0;
}
