/** A car's plate, large enough for a scanner, as a picture for the film that the camera sees. */
export async function drawPlate(plate: string): Promise<number[]> {
  const canvas = new OffscreenCanvas(720, 1280);
  const pen = canvas.getContext('2d')!;
  pen.fillStyle = '#7a3030';
  pen.fillRect(0, 0, 720, 1280);
  pen.fillStyle = '#fff';
  pen.fillRect(100, 482, 520, 116);
  pen.fillStyle = '#000';
  pen.font = 'bold 84px sans-serif';
  pen.textAlign = 'center';
  pen.textBaseline = 'middle';
  pen.fillText(plate, 360, 544, 480);
  const picture = await canvas.convertToBlob({ type: 'image/jpeg', quality: 0.9 });
  return Array.from(new Uint8Array(await picture.arrayBuffer()));
}
