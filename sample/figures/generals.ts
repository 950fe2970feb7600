/*
 * Works out the look of a general from his name. A row of the sample table gives camp and quality,
 * a known person brings fixed traits, and the rest is picked with the random source handed in. The
 * look is built in layers, from the plain person through armour and colours to the traits of a
 * lady or lord, and a later layer overrides an earlier one. The picks share one random source, so
 * adding or moving one can change those after it.
 */
import { sampleTables } from '../allTables';
import { accents, colors, tone } from '../pictures/ink';
import type { NameRandom } from '../pictures/random';
import type { HumanLook } from './human/look';
import { findPerson } from './people';

const { amber, bronze, gold, ink, jade, lacquer, river, skin, snow, stone, vermilion } = colors;

/**
 * A complete look to start from, which lets the layers above it name just what they change.
 */
export const person: HumanLook = {
  isWoman: false,
  skin,
  hair: ink,
  cloth: vermilion,
  trim: gold,
  accent: river,
  hat: 'guan',
  beard: 'none',
  suit: 'armour',
  hasCape: true,
  weapon: 'sword',
  isFierce: false,
  size: 1,
  bulk: 1,
};

/** Black cloth that still shows its folds. */
export const dark = tone(lacquer, 0.14);

export const white = tone(snow, -0.04);

/**
 * Without bronze, the colour that campColor returns for a general of no camp.
 */
export const bright = accents.filter((color) => color !== bronze);

/** Shu, Wu, Wei, the free lords and the gods, in the order of the tables. */
const camps = [vermilion, jade, river, amber, gold];

interface GeneralRow {
  icon?: string;
  atttype?: number;
  quality?: number;
}

/**
 * A missing table counts as empty, and of several rows with the same icon the first wins.
 */
function findRow(name: string): GeneralRow | undefined {
  const rows = Object.values((sampleTables['petBiographyConfig'] ?? {}) as Record<string, GeneralRow>);
  return rows.find(({ icon }) => icon === name);
}

/** The colour of a general's camp. */
export const campColor = (name: string): string => camps[(findRow(name)?.atttype ?? 0) - 1] ?? bronze;

/**
 * A known person counts even without a row in the table.
 */
export const isGeneral = (name: string): boolean => !!(findPerson(name) ?? findRow(name));

/** The rarer a general, the richer his armour. */
function adorn(random: NameRandom, quality: number): Partial<HumanLook> {
  // Below quality 4 nothing is picked at random, and a cape comes with quality 3 alone.
  if (quality < 4) return { trim: tone(stone, 0.35), hasCape: quality === 3 };
  const pattern = random.pick(['scales', 'plate', 'clouds'] as const);
  // Shoulder pieces need quality 5 or more; at 4 the spread of false adds nothing.
  return { trim: gold, pattern, ...(quality > 4 && { shoulders: random.pick(['spikes', 'beast', 'fur'] as const) }) };
}

export function drawGeneral(random: NameRandom, name: string): HumanLook {
  // Without a row, quality 4 gives gold trim and a pattern, but no shoulder pieces.
  const { atttype = 0, quality = 4 } = findRow(name) ?? {};
  const known = findPerson(name);
  const isWoman = random.next() < 0.25;
  // Camps count from 1, so atttype 2 is jade. A 0 looks up index -1, finds nothing and leads to a
  // random bright colour.
  const camp = camps[atttype - 1] ?? random.pick(bright);
  const cloth = random.pick([camp, tone(camp, -0.3), tone(camp, 0.35), ...bright, dark, white]);
  const look: HumanLook = {
    ...person,
    ...adorn(random, quality),
    cloth,
    // His camp is seen from afar by cape and ribbons.
    accent: cloth === camp || known?.cloth === camp ? random.pick(bright.filter((color) => color !== camp)) : camp,
  };
  // Known traits go last and win over the picked ones. What they leave open keeps its pick.
  if (known) return { ...look, ...known };
  return {
    ...look,
    isWoman,
    skin: tone(skin, random.between(-22, 14) / 100),
    hair: random.pick(
      isWoman ? [ink, ink, '#4a3020'] : [ink, ink, '#3a2a20', '#4a3020', tone(stone, 0.1), tone(stone, 0.5)],
    ),
    ...(isWoman ? drawLady(random) : drawLord(random)),
  };
}

const drawLady = (random: NameRandom): Partial<HumanLook> => ({
  hat: random.pick(['pins', 'phoenix', 'ponytail', 'buns', 'circlet', 'blossom', 'tiara']),
  weapon: random.pick(['sword', 'spear', 'fan', 'bow', 'sabre', 'staff']),
  ...(random.next() < 0.4 && robed),
});

/**
 * Drawn after adorn's layer, so a robe also takes away the cape that a high quality would keep.
 */
const robed = { suit: 'robe', hasCape: false } as const;

function drawLord(random: NameRandom): Partial<HumanLook> {
  // A value listed twice has twice the chance, here of no beard.
  const beard = random.pick(['none', 'none', 'short', 'curled', 'goatee', 'strands', 'full', 'long', 'wild'] as const);
  // A quarter of the lords are scholars in robes; they return here and keep the calm face and
  // normal bulk of person.
  if (random.next() < 0.25) {
    const hat = random.pick(['scholar', 'gauze', 'guan', 'hood', 'straw'] as const);
    return { ...robed, hat, beard, weapon: random.pick(['fan', 'staff', 'sword']) };
  }
  return {
    beard,
    hat: random.pick(['helmet', 'feathers', 'guan', 'crest', 'spire', 'tiger', 'fur', 'topknot', 'horns', 'band']),
    weapon: random.pick(['sword', 'spear', 'halberd', 'axe', 'sabre', 'glaive', 'serpent', 'trident', 'bow', 'hammer']),
    isFierce: random.next() < 0.4,
    bulk: random.pick([1, 1, 1.1]),
    mark: random.next() < 0.15 ? random.pick(['scar', 'patch', 'paint'] as const) : undefined,
  };
}
