import { accents, box, colors, disc, moved, oval, shape, stroke, tone } from './ink';
import type { NameRandom } from './random';
import { things } from './things';

const { gold, ink, skin, wood } = colors;
const hairColors = [ink, '#33241b', '#4a3526', '#8f8a80'] as const;

interface Look {
  isWoman: boolean;
  cloth: string;
  hair: string;
  skin: string;
  hat: 'helmet' | 'crown' | 'cloth' | 'bun';
  beard: number;
  brow: number;
}

export function chooseLook(random: NameRandom, isWoman = random.next() < 0.3): Look {
  const hat = random.pick(
    isWoman ? (['bun', 'crown'] as const) : (['helmet', 'helmet', 'crown', 'cloth', 'bun'] as const),
  );
  return {
    isWoman,
    cloth: random.pick(accents),
    hair: isWoman ? ink : random.pick(hairColors),
    skin: tone(skin, random.between(-18, 12) / 100),
    hat,
    beard: isWoman ? 0 : random.between(0, 4),
    brow: random.between(0, isWoman ? 1 : 4),
  };
}

const beards = [
  () => '',
  (hair: string) => stroke('M42 62c3-3 5-3 8-1 3-2 5-2 8 1', hair, 3),
  (hair: string) => shape('M40 60c5-3 15-3 20 0l-3 12-7 8-7-8z', hair, 0),
  (hair: string) => shape('M30 50c3 8 8 8 12 9 5-2 11-2 16 0 4-1 9-1 12-9 0 18-6 30-20 34-14-4-20-16-20-34z', hair, 0),
  (hair: string) => stroke('M41 61c-4 2-5 8-5 16M59 61c4 2 5 8 5 16', hair, 3) + shape('M46 70h8l-4 20z', hair, 0),
];

function hat({ hat, cloth, hair }: Look): string {
  if (hat === 'helmet') {
    return (
      shape('M28 42c-2-22 8-32 22-32s24 10 22 32c-12-8-32-8-44 0z', tone(cloth, -0.1)) +
      shape('M27 42c14-8 32-8 46 0l-1-9c-12-6-32-6-44 0z', gold, 2) +
      shape('M47 11c-3-6 1-9 3-13 2 4 6 7 3 13z', colors.vermilion, 2) +
      shape('M27 40l-3 20 8 6 0-22zM73 40l3 20-8 6 0-22z', tone(cloth, -0.2), 2.5)
    );
  }
  const top = shape('M28 44c-4-24 8-34 22-34s26 10 22 34c-4-10-8-14-14-16-10 4-22 4-24 4-4 4-5 8-6 12z', hair, 2);
  if (hat === 'crown') {
    return `${top}${shape('M37 14l3-11 7 6 3-9 3 9 7-6 3 11z', gold, 2.5)}${disc(50, 11, 2.5, colors.vermilion, 1)}`;
  }
  if (hat === 'cloth') {
    return (
      top +
      shape('M27 34c0-22 10-30 23-30s23 8 23 30c-14-7-32-7-46 0z', cloth) +
      stroke('M27 34c14-7 32-7 46 0', gold, 3)
    );
  }
  return disc(50, 6, 8, hair, 2) + top + stroke('M38 8l24-5', gold, 3.5);
}

/** A face of 100 x 100 with its hair and hat, no neck. */
function face(look: Look): string {
  const { brow, hair, isWoman } = look;
  const chin = isWoman
    ? 'M31 40c0 24 9 36 19 38 10-2 19-14 19-38-4-18-34-18-38 0z'
    : 'M30 38c0 26 6 38 20 42 14-4 20-16 20-42-4-18-36-18-40 0z';
  return (
    (isWoman ? shape('M26 40c-4 26-2 40-8 50 14 2 50 2 64 0-6-10-4-24-8-50-6-22-42-22-48 0z', hair, 2) : '') +
    shape(chin, look.skin, 2.5) +
    stroke(`M36 ${43 - brow / 2}l9 ${brow}M64 ${43 - brow / 2}l-9 ${brow}`, hair, isWoman ? 1.8 : 3) +
    oval(41, 49, 2.8, isWoman ? 2.8 : 2, ink) +
    oval(59, 49, 2.8, isWoman ? 2.8 : 2, ink) +
    stroke('M50 50l-2 8h3', tone(look.skin, -0.3), 1.8) +
    stroke('M45 66c3 2 7 2 10 0', isWoman ? colors.vermilion : tone(look.skin, -0.5), isWoman ? 3 : 2) +
    beards[look.beard]!(hair) +
    hat(look)
  );
}

/** Head and shoulders before a plain ground, 100 x 100. */
export function portrait(random: NameRandom, isWoman?: boolean): string {
  const look = chooseLook(random, isWoman);
  const ground = tone(random.pick([colors.river, colors.jade, colors.bronze, colors.stone, colors.plum]), -0.35);
  return (
    `<rect width="100" height="100" fill="${ground}"/>` +
    disc(50, 44, 40, tone(ground, 0.12), 0) +
    shape('M8 104c2-22 16-30 32-33h20c16 3 30 11 32 33z', look.cloth) +
    shape('M40 70h20l-4 14-6 8-6-8z', tone(look.skin, -0.12), 2) +
    stroke('M36 72l14 24 14-24', gold, 4) +
    moved(9, 8, 0.82, face(look))
  );
}

/** A whole person of 100 x 200. */
export function figure(random: NameRandom, isWoman?: boolean): string {
  const look = chooseLook(random, isWoman);
  const { cloth } = look;
  const dark = tone(cloth, -0.35);
  const weapon = random.pick(['sword', 'spear', 'order'] as const);
  return (
    oval(50, 192, 38, 7, ink, 0.35) +
    shape('M22 70C4 110 2 150 10 178c26 8 56 8 80 0 8-28 6-68-12-108z', tone(cloth, -0.5), 2.5) +
    shape('M36 140h12v46H30zM52 140h12l6 46H52z', wood, 2.5) +
    shape('M30 100h40l10 62c-18 6-42 6-60 0z', dark, 2.5) +
    shape('M46 102h8l4 62c-4 2-12 2-16 0z', cloth, 2) +
    shape('M28 62c12-6 32-6 44 0l2 46H26z', cloth, 2.5) +
    stroke('M30 78h40M30 90h40', tone(cloth, -0.4), 2) +
    box(27, 100, 46, 8, 2, gold, 2) +
    shape('M28 62c-12 2-16 12-14 22l-2 26 12 2 8-30zM72 62c12 2 16 12 14 22l2 26-12 2-8-30z', tone(cloth, 0.12), 2.5) +
    disc(17, 116, 6, look.skin, 2) +
    disc(83, 116, 6, look.skin, 2) +
    moved(58, 84, 0.62, things[weapon](colors.vermilion)) +
    shape('M42 54h16l-8 16z', tone(look.skin, -0.12), 2) +
    moved(19, 2, 0.62, face(look))
  );
}

/** A figure before hills, as on a card or a large drawing; fills any upright field. */
export function figureScene(random: NameRandom, width: number, height: number): string {
  const sky = random.pick([colors.river, colors.jade, colors.bronze, colors.plum]);
  const scale = Math.min(width / 110, height / 215);
  return (
    `<rect width="${width}" height="${height}" fill="${tone(sky, -0.3)}"/>` +
    disc(width * 0.7, height * 0.24, width * 0.17, tone(colors.vermilion, 0.15), 0) +
    shape(
      `M0 ${height * 0.66}q${width * 0.25}-${height * 0.12} ${width * 0.5}-${height * 0.02}t${width * 0.5}-${height * 0.03}V${height}H0z`,
      tone(sky, -0.55),
      0,
    ) +
    moved(width / 2 - 50 * scale, height - 200 * scale, scale, figure(random))
  );
}
