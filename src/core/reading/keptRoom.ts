/** Room for numbers that is used again for each picture: what is thrown away takes memory for a while. */
export function keptRoom(): (length: number) => Float32Array<ArrayBuffer> {
  let room = new Float32Array(0);
  return (length) => {
    if (room.length < length) room = new Float32Array(length);
    return room.subarray(0, length);
  };
}
