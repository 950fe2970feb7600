/** Draws one of several things, each as likely as its weight says. */
export function drawFrom<T>(lots: readonly (readonly [thing: T, weight: number])[]): T {
  let luck = Math.random() * lots.reduce((sum, [, weight]) => sum + weight, 0);
  return (lots.find(([, weight]) => (luck -= weight) < 0) ?? lots.at(-1)!)[0];
}
