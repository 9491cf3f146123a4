/** A face that the face detector takes for one; `size` is its height, from the hair to the chin. */
export function drawFace(context: OffscreenCanvasRenderingContext2D, x: number, y: number, size: number): void {
  const oval = (color: string, left: number, top: number, width: number, height: number) => {
    context.fillStyle = color;
    context.beginPath();
    context.ellipse(left, top, width, height, 0, 0, 2 * Math.PI);
    context.fill();
  };
  context.save();
  context.translate(x, y);
  context.scale(size / 120, size / 120);
  oval('#3a2a20', 0, -12, 46, 56);
  oval('#c99a7a', 0, 50, 16, 22);
  oval('#e0b090', 0, 4, 38, 48);
  for (const eye of [-15, 15]) {
    oval('white', eye, -4, 8, 4.5);
    oval('#2a1a10', eye, -4, 4, 4);
    context.fillRect(eye - 10, -16, 20, 3.5);
  }
  oval('#b07858', 0, 14, 5, 4);
  oval('#a04848', 0, 29, 13, 4);
  context.restore();
}
