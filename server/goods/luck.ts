/** Draws one of several things, each as likely as its weight says. */
export function drawFrom<T>(lots: readonly (readonly [thing: T, weight: number])[]): T {
  let luck = Math.random() * lots.reduce((sum, [, weight]) => sum + weight, 0);
  return (lots.find(([, weight]) => (luck -= weight) < 0) ?? lots.at(-1)!)[0];
}

/** Any of the things, each as likely as the others. */
export const anyOf = <T>(things: readonly T[]): T => things[Math.floor(Math.random() * things.length)]!;

/** So many different ones of them. */
export function someOf<T>(things: readonly T[], count: number): T[] {
  const left = [...things];
  return Array.from({ length: count }, () => left.splice(Math.floor(Math.random() * left.length), 1)[0]!);
}
