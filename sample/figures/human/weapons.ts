/*
 * Draws the weapon a person holds and the trails that quick blades leave. The weapons are a table
 * of painters that take a pen and hand it back, so that calls can be chained and drawWeapon
 * finishes the drawing in one place. Shapes are laid from the back forward, with shaft or blade
 * first and fittings over the joints. Negative y is above the grip and positive y below it.
 */
import { colors, tone } from '../../pictures/ink';
import { type Drawing, Pen } from '../drawing';
import { TRAIL_SCALE } from '../rig';
import type { HumanLook } from './look';

const { bronze, gold, ink, jade, parchment, snow, vermilion, wood } = colors;
const steel = '#b9c4c4';

/**
 * The ink line of 7 under the bronze one of 3 leaves a rim of 2 on both sides. The pen is returned
 * so that the head can be drawn on, over the upper end of the pole.
 */
const pole = (pen: Pen, from: number, to: number): Pen =>
  pen.line(`M0 ${from}V${to}`, ink, 7).line(`M0 ${from}V${to}`, bronze, 3);

/** The grip is at 0, 0, the blade points up. */
const weapons: Record<HumanLook['weapon'], (pen: Pen, accent: string) => Pen> = {
  // The light strip covers the right half of the blade, from 0 to 4, and makes a ridge down the
  // middle. The guard comes afterwards and hides the foot of the blade.
  sword: (pen, accent) =>
    pen
      .fill('M-4-6L-4-62 0-71 4-62 4-6z', steel)
      .fill('M0-6V-69L4-62V-6z', snow, 0)
      .fill('M-10-9c6 3 14 3 20 0l-2 6H-8z', gold)
      .fill('M-2.500-3h5v13h-5z', wood, 1.8)
      .disc(0, 12, 3.6, jade, 1.8)
      .line('M0 15c2 5-2 8 1 14', accent, 2.6),
  sabre: (pen, accent) =>
    pen
      .fill('M-4-6C-6-26-5-44 2-66 9-52 10-28 5-6z', steel)
      .fill('M5-6C10-28 9-52 2-66 4-46 3-26 1-6z', snow, 0)
      .fill('M-9-8h18l-2 6H-7z', gold)
      .fill('M-2.500-3h5v14h-5z', wood, 1.8)
      .line('M0 13c3 4-2 8 1 13M0 13c-3 5-1 8-4 11', accent, 2.4),
  // The pole runs from 74 above the grip to 62 below, and the point goes on to 108. The tassel is
  // drawn before the point, and the gold cap closes the lower end.
  spear: (pen, accent) =>
    pole(pen, -74, 62)
      .fill('M-5-74c-6 6-7 12-5 18 6 1 14 1 20 0 2-6 1-12-5-18z', accent)
      .fill('M0-108c6 10 9 18 5 32h-10c-4-14-1-22 5-32z', steel)
      .line('M0-102v24', snow, 2)
      .fill('M-4 60h8l-4 9z', gold, 1.8),
  halberd: (pen, accent) =>
    pole(pen, -78, 60)
      .fill('M3-90c16 4 20 16 18 32-6-8-11-10-18-10z', steel)
      .line('M7-86c8 4 12 12 12 20', snow, 2)
      .fill('M0-112c5 9 7 16 4 30h-8c-3-14-1-21 4-30z', steel)
      .fill('M-5-64h10v6H-5z', gold, 1.8)
      .fill('M-5-58c-4 6-3 12-1 16h12c2-5 2-11-1-16z', accent),
  // The edge faces right, which is forward, with a small spike behind. The gold band comes after
  // both, covering where they meet the pole and the pole's end at -54.
  axe: (pen, accent) =>
    pole(pen, -54, 34)
      .fill('M2-58c14-8 24-6 30 0-4 10-4 20 0 30-8 6-20 6-30-2z', steel)
      .fill('M32-58c-4 10-4 20 0 30l-7 3c-4-12-4-24 0-36z', snow, 0)
      .fill('M-4-58c-8-2-12 2-14 8 4 4 9 6 14 4z', steel)
      .fill('M-4-62h8v36h-8z', gold, 1.8)
      .line('M0 30c3 5-3 8 0 14', accent, 2.6),
  // The ribs spread from one point at 0, -6, and the coloured piece drawn next hides where they
  // meet. These are not the final measures, as drawWeapon shrinks the fan.
  fan: (pen, accent) =>
    pen
      .fill('M0-4C-12-10-24-22-26-36c6-4 10-6 14-5C-9-50-5-54 0-54s9 4 12 13c4-1 8 1 14 5C24-22 12-10 0-4z', snow)
      .line('M0-6L-18-36M0-6L-9-44M0-6V-50M0-6L9-44M0-6L18-36', tone(parchment, -0.25), 1.8)
      .fill('M0-2c-6-3-9-8-9-13 5-3 13-3 18 0 0 5-3 10-9 13z', accent)
      .fill('M-2-4h4v16h-4z', wood, 1.6)
      .line('M0 12c3 4-2 7 1 12', vermilion, 2.2),
  staff: (pen, accent) =>
    pole(pen, -62, 54)
      .fill('M0-62c-13-1-17-10-13-20 3 7 7 9 11 9-5-8-3-16 4-21-1 8 2 11 6 13 5 3 5 8 4 12-2 5-7 7-12 7z', gold)
      .disc(0, -70, 5, jade, 1.8)
      .line('M0-58c5 6 3 14 6 20M0-58c-5 6-2 14-6 20', accent, 2.4),
  glaive: (pen, accent) =>
    pole(pen, -60, 62)
      .fill('M-3-60C-8-74-6-92 6-112 8-104 20-96 20-80 20-68 14-60 5-58z', steel)
      .fill('M5-58C14-62 20-70 20-80 20-90 14-96 9-103 14-84 12-70 3-60z', snow, 0)
      .fill('M-6-64h12v8H-6z', gold, 1.8)
      .fill('M-5-56c-5 7-3 13-1 18h12c2-5 3-11-1-18z', accent),
  // Both edges sway to the same side at the same height, which makes the blade wind instead of
  // swelling and thinning.
  serpent: (pen, accent) =>
    pole(pen, -72, 62)
      .fill('M-5-70C-10-78 4-82-1-90-6-98 6-102 0-116 14-104 6-98 10-90 14-82 4-78 6-70z', steel)
      .line('M1-74c-4-6 6-10 2-17-3-6 4-8 2-14', snow, 2)
      .fill('M-6-72h12v6H-6z', gold, 1.8)
      .fill('M-5-66c-4 6-3 12-1 16h12c2-5 2-11-1-16z', accent),
  // The prongs are strokes, not filled shapes: ink 9 wide with steel of 4.6 over it. Their ends
  // are blunt, so three triangles are set on top as points.
  trident: (pen, accent) =>
    pole(pen, -70, 60)
      .line('M-15-98C-16-76-8-72 0-72S16-76 15-98M0-72V-104', ink, 9)
      .line('M-15-98C-16-76-8-72 0-72S16-76 15-98M0-72V-104', steel, 4.6)
      .fill('M-20-94l5-14 5 14zM10-94l5-14 5 14zM-5-102l5-14 5 14z', steel, 2)
      .fill('M-5-70h10v6H-5z', gold, 1.8)
      .line('M0-62c5 6 3 12 6 18M0-62c-5 6-2 12-6 18', accent, 2.6),
  // The string is straight at x -12, behind the hand, and is drawn first so that the limbs cover
  // its ends. The limbs bend forward and meet at 6, 0, under the gold grip.
  bow: (pen, accent) =>
    pen
      .line('M-12-50L-12 50', parchment, 1.4)
      .line('M-12-50C2-44 14-24 6 0 14 24 2 44-12 50', ink, 9)
      .line('M-12-50C2-44 14-24 6 0 14 24 2 44-12 50', accent, 5)
      .fill('M2-8h9v16H2z', gold, 1.8)
      .line('M-12-50l-6-5M-12 50l-6 5', gold, 3),
  // The head is 46 wide and reaches from -70 to -40. The band is taller, from -72 to -38, so it
  // wraps the head and hides the end of the pole inside.
  hammer: (pen, accent) =>
    pole(pen, -50, 26)
      .fill('M-18-70h36l5 8v14l-5 8h-36l-5-8v-14z', steel)
      .fill('M-18-70h36l5 8H-23z', snow, 0)
      .fill('M-8-72H8v34H-8z', gold, 1.8)
      .line('M0 22c3 5-3 8 0 14', accent, 2.6),
  // Has no pole: the wood itself widens from 8 at the lower end to 18 near the top. The spikes are
  // short ink strokes that start at the edge of the wood or just outside it.
  club: (pen, accent) =>
    pen
      .fill('M-4 14L-9-50c2-9 16-9 18 0L4 14z', wood)
      .fill('M-9-46h18v6H-9zM-8-28H8v6H-8z', tone(gold, -0.1), 1.8)
      .line('M-10-54l-4-4M10-54l4-4M-10-36l-5-1M10-36l5-1M0-58v-6', ink, 4)
      .fill('M-5 6h10v8H-5z', accent, 1.8),
};

export function drawWeapon({ accent, weapon }: HumanLook): Drawing {
  const drawing = weapons[weapon](new Pen(), accent).done();
  // A finished drawing is scaled by putting it into a second pen. At 0.8 the fan's top comes down
  // from 54 above the grip to 43.2; other weapons keep the size they were drawn at.
  return weapon === 'fan' ? new Pen().put(drawing, 0, 0, { scale: 0.8 }).done() : drawing;
}

/** What a quick blade leaves in the air: an arc about 0, 0 from overhead to the feet, or a straight streak forward. */
export function drawTrail(kind: 'arc' | 'streak'): Drawing {
  const pen = new Pen();
  if (kind === 'streak') {
    pen.fill('M-6-7C30-12 78-9 118 0 78 9 30 12-6 7-16 3-16-3-6-7z', tone(gold, 0.55), 0);
    pen.fill('M10-3C46-6 80-5 112 0 80 5 46 6 10 3z', snow, 0);
  } else {
    // Two crescents, a wide tinted one and a narrower white one over it, give the arc a bright
    // core. The streak is layered in the same way.
    pen.fill('M-30-84C38-102 104-52 100 14 98 44 84 66 62 82 78 40 72-2 44-32 22-58-2-74-30-84z', tone(gold, 0.55), 0);
    pen.fill('M-8-84C48-88 96-44 93 14 92 38 82 58 70 70 82 36 78-6 50-38 32-60 12-76-8-84z', snow, 0);
  }
  // The paths above are in full measures, but the picture is stored smaller by TRAIL_SCALE.
  // Whoever shows it has to enlarge it by the same factor to get the reach drawn here.
  return new Pen().put(pen.done(), 0, 0, { scale: 1 / TRAIL_SCALE }).done();
}
