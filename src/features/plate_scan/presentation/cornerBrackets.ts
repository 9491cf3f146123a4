/** The outline of four brackets that point into a frame of this size, for a `<path>`. */
export function cornerBrackets(width: number, height: number, length: number): string {
  const corner = (x: number, y: number, inwardX: number, inwardY: number) => `M${x + inwardX} ${y}H${x}V${y + inwardY}`;
  return [
    corner(0, 0, length, length),
    corner(width, 0, -length, length),
    corner(width, height, -length, -length),
    corner(0, height, length, -length),
  ].join('');
}
