/** The text of what a skin adds, with the numbers in square brackets multiplied. */
export function skinBonus(text: string | undefined, factor: number): string {
  return (text ?? '').replace(/\[(\d+(?:\.\d+)?)\]/g, (_, number) =>
    String(Number((Number(number) * factor).toPrecision(12))),
  );
}
