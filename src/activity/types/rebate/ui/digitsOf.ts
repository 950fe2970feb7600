/** What the wheels show of a factor in hundredths: its ones and its rounded tenths, at most 9.9. */
export function digitsOf(factor: number): [ones: number, tenths: number] {
  const tenths = Math.min(99, Math.round(factor / 10));
  return [Math.floor(tenths / 10), tenths % 10];
}
