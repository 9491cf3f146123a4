export interface ReleaseNote {
  readonly text: string;
  /** Only members who hold it can do what the note tells of. */
  readonly permission?: string;
}

/** What is new, by version. */
export const releaseNotes: ReadonlyMap<string, readonly ReleaseNote[]> = new Map([
  [
    '1.0.0',
    [
      { text: 'İş emrine uzun basın: hızlı menü (aç, durum, ara, plaka kopyala).' },
      {
        text: 'İş emrini sağa kaydırınca sonraki aşamaya geçer; yanlışsa "Geri al".',
        permission: 'orders.status',
      },
      { text: 'Kaporta formunda hasarlı paneli araç çiziminde işaretleyin.' },
      { text: 'Ödeme tutarlarında hesap makinesi düğmesi.' },
      { text: 'Ayarlar > Görünüm: titreşim ve bildirim sesi tercihi.' },
    ],
  ],
]);
