/** Turns the share of time that has passed into the share of the way that is done. */
export type Easing = (part: number) => number;

const { PI, cos, pow, sin, sqrt } = Math;

/**
 * Plays an easing backwards, from its end: cubic gives 0.125 at 0.5, its counterpart 0.875. Doing
 * it twice leads back to the first easing.
 */
const out =
  (easeIn: Easing): Easing =>
  (part) =>
    1 - easeIn(1 - part);

/**
 * Squeezes the easing into the first half and its mirror image into the second. They meet at 0.5
 * because the easing reaches 1 at its end.
 */
const inOut =
  (easeIn: Easing): Easing =>
  (part) =>
    part < 0.5 ? easeIn(part * 2) / 2 : 1 - easeIn(2 - part * 2) / 2;

const sine: Easing = (part) => 1 - cos((part * PI) / 2);
const cubic: Easing = (part) => part * part * part;
const quart: Easing = (part) => part * part * part * part;
/**
 * Needs a part from -1 to 1; beyond that the root is NaN.
 */
const circ: Easing = (part) => 1 - sqrt(1 - part * part);
/** Swings a tenth of the way back before it sets out. */
const back: Easing = (part) => part * part * (2.70158 * part - 1.70158);
/**
 * The ends are answered directly, since the formula gives about -0.0005 at 0.
 */
const elastic: Easing = (part) =>
  part === 0 || part === 1 ? part : -pow(2, 10 * (part - 1)) * sin(((part - 1.075) * 2 * PI) / 0.3);

/**
 * Four parabolas, each touching 1 where it meets the next. At 0.5 the second applies: its lowest
 * point is 0.75 at 1.5 / 2.75, which gives 0.765625.
 */
const bounceOut: Easing = (part) => {
  if (part < 1 / 2.75) return 7.5625 * part * part;
  const [middle, height] = part < 2 / 2.75 ? [1.5, 0.75] : part < 2.5 / 2.75 ? [2.25, 0.9375] : [2.625, 0.984375];
  const rest = part - middle / 2.75;
  return 7.5625 * rest * rest + height;
};
const bounce = out(bounceOut);

export const Ease = {
  linear: (part: number): number => part,
  sineIn: sine,
  sineOut: out(sine),
  sineInOut: inOut(sine),
  cubicIn: cubic,
  cubicOut: out(cubic),
  cubicInOut: inOut(cubic),
  quartIn: quart,
  quartOut: out(quart),
  quartInOut: inOut(quart),
  circIn: circ,
  circOut: out(circ),
  circInOut: inOut(circ),
  backIn: back,
  backOut: out(back),
  backInOut: inOut(back),
  bounceIn: bounce,
  bounceOut,
  bounceInOut: inOut(bounce),
  elasticIn: elastic,
  elasticOut: out(elastic),
  elasticInOut: inOut(elastic),
} satisfies Record<string, Easing>;
