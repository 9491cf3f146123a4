/** "2 fotoğraf eklendi, 1 yüklenemedi" */
export function showcaseUploadSummary(uploaded: number, failed: number): string {
  if (uploaded === 0) {
    if (failed === 0) return '';
    return failed === 1 ? 'Fotoğraf yüklenemedi.' : `${failed} fotoğraf yüklenemedi.`;
  }
  const added = uploaded === 1 ? 'Fotoğraf eklendi' : `${uploaded} fotoğraf eklendi`;
  return failed === 0 ? added : `${added}, ${failed} yüklenemedi`;
}
