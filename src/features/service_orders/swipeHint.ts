/** What to say about the gestures in the list of orders, as far as the member's rights allow them. */
export function swipeHint(canCall: boolean, canAdvance: boolean): string {
  if (canAdvance && canCall) {
    return 'İpucu: satırı sağa kaydırın → sonraki aşama; sola kaydırın → müşteriyi ara. Uzun basınca hızlı menü açılır.';
  }
  if (canAdvance) return 'İpucu: satırı sağa kaydırınca iş sonraki aşamaya geçer. Uzun basınca hızlı menü açılır.';
  if (canCall) return 'İpucu: satırı sola kaydırın → müşteriyi ara. Uzun basınca hızlı menü açılır.';
  return 'İpucu: uzun basınca hızlı menü açılır.';
}
