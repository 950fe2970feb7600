/*
 * Turns the name of a figure into a description of a human, a beast or a blast. lookOf is the way
 * in: it makes one NameRandom from the name, takes the first row of kinds that fits and lets that
 * row's function fill in the look. Words inside the name decide first, through tables searched
 * from the top, and random picks fill what is left open. The picks of a figure share that one
 * NameRandom, so adding, dropping or reordering them can change how existing names look.
 */
import { colors, tone } from '../pictures/ink';
import { NameRandom } from '../pictures/random';
import type { BeastLook } from './beast/look';
import type { BlastLook } from './blast/look';
import { bright, dark, drawGeneral, isGeneral, person, white } from './generals';
import type { HumanLook } from './human/look';

const { amber, bronze, gold, ink, jade, plum, river, rose, skin, snow, stone, straw, vermilion, wood } = colors;

export type Look = ({ kind: 'human' } & HumanLook) | ({ kind: 'beast' } & BeastLook) | ({ kind: 'blast' } & BlastLook);

/** How the soldiers of an army are dressed, by its name. */
const armies: readonly (readonly [RegExp, Partial<HumanLook>])[] = [
  // The rebels of the yellow scarves.
  [/huangjin/i, { hat: 'scarf', accent: gold, suit: 'coat' }],
  [/shanzei/, { hat: 'topknot', cloth: wood, accent: vermilion, suit: 'coat' }],
  [/xiliang/, { hat: 'fur', cloth: bronze, accent: amber, suit: 'armour', shoulders: 'fur' }],
  [/beidi/, { hat: 'spire', cloth: tone(river, 0.2), accent: snow, suit: 'armour', shoulders: 'fur' }],
  [/qiang/, { hat: 'hood', cloth: straw, accent: vermilion, suit: 'coat', skin: tone(skin, -0.25) }],
  [/shuizei/, { hat: 'band', cloth: tone(jade, -0.15), accent: river, suit: 'coat', mark: 'cloth' }],
  [/yuan_/, { hat: 'crest', cloth: amber, accent: vermilion, suit: 'armour' }],
  [/nanman/, { hat: 'plumage', cloth: wood, accent: jade, suit: 'coat', skin: tone(skin, -0.4), mark: 'paint' }],
  [/yin_/, { hat: 'horns', cloth: tone(stone, -0.4), accent: jade, suit: 'armour', skin: '#a9c4a4', hair: snow }],
  [/daoshi/, { hat: 'scholar', cloth: plum, accent: gold, suit: 'robe' }],
];

/**
 * Lays three layers over person: random picks, then what the army in the name fixes, then what the
 * rank at its end fixes. For shuizei_tou the army gives the band and the coat, and the ending adds
 * a full beard, gold trim and a cape.
 */
function drawSoldier(random: NameRandom, name: string): HumanLook {
  // Undefined when no listed army fits; spreading that below adds nothing, so the picks stand.
  const army = armies.find(([pattern]) => pattern.test(name))?.[1];
  // Drawn ahead of the others because mark and suit depend on it: a band brings the cloth mark, a
  // helmet brings armour. The scarf holds two of the five places.
  const hat = random.pick(['scarf', 'scarf', 'straw', 'band', 'helmet'] as const);
  const look: HumanLook = {
    ...person,
    cloth: random.pick([stone, bronze, wood, tone(jade, -0.2), tone(river, -0.2)]),
    hat,
    trim: straw,
    hasCape: false,
    skin: tone(skin, -0.08),
    size: 0.9,
    accent: random.pick([amber, vermilion, plum, jade]),
    mark: hat === 'band' ? 'cloth' : undefined,
    suit: hat === 'helmet' ? 'armour' : 'coat',
    beard: random.pick(['none', 'none', 'short']),
    weapon: random.pick(['sabre', 'spear', 'club', 'axe']),
    isFierce: true,
    ...army,
  };
  if (name.endsWith('_gong')) return { ...look, weapon: 'bow' };
  if (!name.endsWith('_tou')) return look;
  return {
    ...look,
    weapon: random.pick(['glaive', 'halberd', 'hammer', 'axe']),
    beard: 'full',
    trim: gold,
    hasCape: true,
  };
}

/**
 * The name plays no part here beyond feeding the random picks. The size of 1.45 is about 1.6 times
 * a soldier's 0.9.
 */
function drawBoss(random: NameRandom): HumanLook {
  const cloth = random.pick([dark, tone(vermilion, -0.35), tone(plum, -0.3), tone(jade, -0.4)]);
  return {
    ...person,
    cloth,
    hat: random.pick(['horns', 'feathers', 'tiger', 'crest', 'fur', 'topknot']),
    beard: random.pick(['wild', 'long', 'full']),
    isFierce: true,
    accent: random.pick([vermilion, amber, plum]),
    weapon: random.pick(['axe', 'halberd', 'club', 'sabre']),
    size: 1.45,
    bulk: 1.22,
    skin: tone(skin, -0.12),
  };
}

/**
 * coats is a Record over this type, so a species added to BeastLook fails the type check until it
 * has coats.
 */
type Species = BeastLook['species'];

/** Animals that a name may call by their own. */
const speciesNames: readonly [RegExp, Species][] = [
  [/hu|tiger/i, 'tiger'],
  [/lang|wolf/i, 'wolf'],
  [/niu|ox/i, 'ox'],
  [/qilin|long|dragon/i, 'qilin'],
  [/horse|^ma/i, 'horse'],
];

/** Coats with the mane or the stripes that go with them. */
const coats: Record<Species, readonly (readonly [coat: string, mane: string])[]> = {
  horse: [
    [bronze, ink],
    [snow, stone],
    [tone(wood, -0.2), ink],
    [tone(vermilion, -0.25), ink],
    [tone(stone, 0.1), snow],
  ],
  qilin: [
    [jade, gold],
    [river, snow],
    [plum, gold],
    [tone(vermilion, -0.1), gold],
  ],
  tiger: [
    [amber, ink],
    [snow, tone(ink, 0.2)],
  ],
  wolf: [
    [stone, tone(stone, -0.5)],
    [tone(wood, 0.15), ink],
  ],
  ox: [
    [tone(wood, 0.05), ink],
    [tone(stone, -0.3), ink],
  ],
};

/** Horses whose names tell what they look like. */
const famousHorses: Readonly<Record<string, readonly [coat: string, mane: string]>> = {
  horse_1: [tone(ink, 0.12), tone(ink, -0.3)],
  horse_3: [tone(vermilion, -0.1), tone(vermilion, -0.6)],
  horse_5: [tone(gold, -0.1), snow],
  horse_6: [tone(river, 0.1), tone(river, -0.5)],
  horse_7: [snow, stone],
  horse_8: [tone(plum, -0.25), ink],
  horse_9: [tone(stone, -0.55), ink],
  horse_10: [snow, gold],
};

function drawAnimal(random: NameRandom, name: string, others: readonly Species[], harness?: string): BeastLook {
  // A species in the name beats the list of others: laohu holds hu and is a tiger, while yeshou
  // fits no row and is drawn from the list.
  const species = speciesNames.find(([pattern]) => pattern.test(name))?.[1] ?? random.pick(others);
  // The whole name has to be a key to get a fixed coat: horse_1 has one, horse_2 draws from the
  // five horse coats.
  const [coat, mane] = famousHorses[name] ?? random.pick(coats[species]);
  return { species, coat, mane, harness };
}

/**
 * Arguments are evaluated before the call, so the harness is picked ahead of species and coat.
 */
const drawMount = (random: NameRandom, name: string): BeastLook =>
  drawAnimal(random, name, ['horse', 'horse', 'horse', 'qilin'], random.pick(bright));

/**
 * Earlier rows win: shuiyan is fire by its yan, although shui alone would make it ice.
 */
const elements: readonly [RegExp, BlastLook['element']][] = [
  [/huo|fire|yan/i, 'fire'],
  [/bing|ice|shui/i, 'ice'],
  [/lei|dian|thunder/i, 'thunder'],
  [/du|poison|feng|mu/i, 'leaf'],
  // Steel on steel.
  [/hit|jian/i, 'light'],
];

function drawBlast(random: NameRandom, name: string): BlastLook {
  const named = elements.find(([pattern]) => pattern.test(name))?.[1];
  return { element: named ?? random.pick(['fire', 'ice', 'thunder', 'leaf', 'light']) };
}

const heroine: HumanLook = { ...person, isWoman: true, hat: 'phoenix', cloth: rose, accent: jade, weapon: 'sword' };

/** What the player's figure becomes in other clothes, by the ending of its name. */
const fashions: Record<string, Partial<HumanLook>> = {
  ru: { suit: 'robe', hat: 'scholar', cloth: jade, trim: snow, accent: river, hasCape: false, weapon: 'fan' },
  xia: { suit: 'coat', hat: 'straw', cloth: wood, trim: straw, accent: amber, hasCape: false, weapon: 'sabre' },
  yin: { hat: 'helmet', cloth: white, trim: river, accent: river, weapon: 'spear' },
  yan: { hat: 'feathers', cloth: vermilion, trim: gold, accent: amber, weapon: 'halberd' },
  ye: { hat: 'horns', cloth: dark, trim: plum, accent: plum, weapon: 'axe', isFierce: true },
  long: { suit: 'robe', hat: 'guan', cloth: tone(gold, -0.1), trim: vermilion, accent: vermilion, weapon: 'sword' },
};

/**
 * Nothing is random here; the first parameter is there to fit the signature that kinds asks for.
 */
function drawPlayer(_: NameRandom, name: string): Look {
  const [body, fashion = ''] = name.split('_');
  const clothes = fashions[fashion];
  if (body === 'nanzhujue') return { kind: 'human', ...person, ...clothes };
  // In any fashion the heroine wears pins, in place of her phoenix and of the fashion's own hat:
  // nvzhujue_yin gets the white cloth and the spear but no helmet. Without a fashion, clothes is
  // undefined, both spreads add nothing and the phoenix stays.
  return { kind: 'human', ...heroine, ...clothes, ...(clothes && { hat: 'pins' }) };
}

/** What a figure's name says about it, the first that fits; whoever has no such name is a general. */
const kinds: readonly [RegExp, (random: NameRandom, name: string) => Look][] = [
  [/^n(an|v)zhujue/, drawPlayer],
  [
    /eff|eft|skill|jineng|buff|texiao|bullet|arrow|zidan/i,
    (random, name) => ({ kind: 'blast', ...drawBlast(random, name) }),
  ],
  [/horse|^ma(_|\d|$)|ride|zuoqi|mount|qilin/i, (random, name) => ({ kind: 'beast', ...drawMount(random, name) })],
  [
    /wolf|tiger|beast|lang|laohu|niu|yeshou/i,
    (random, name) => ({ kind: 'beast', ...drawAnimal(random, name, ['wolf', 'tiger', 'ox']) }),
  ],
  [/boss|shouling/i, (random) => ({ kind: 'human', ...drawBoss(random) })],
  [/monster|guai|soldier|bing|zei|huangjin/i, (random, name) => ({ kind: 'human', ...drawSoldier(random, name) })],
  [/./, (random, name) => ({ kind: 'human', ...drawGeneral(random, name) })],
];

/** How the figure of a name looks: the same on every machine and every day. */
/** The player on horseback, plain or in one of his fashions: they are worn in the saddle only. */
const inSaddle = /^n(an|v)zhujue_/;

export function lookOf(name: string): Look {
  const random = new NameRandom(name);
  // The patterns match inside a name, like bing in huoqubing, so isGeneral is asked first; a yes
  // skips the search and takes the last row. An empty name ends there too, as /./ does not fit it.
  const [, choose] = (!isGeneral(name) && kinds.find(([pattern]) => pattern.test(name))) || kinds[kinds.length - 1];
  const look = choose(random, name);
  // The underscore decides: nanzhujue_ru is mounted, nanzhujue is not.
  return look.kind === 'human' ? { ...look, isMounted: inSaddle.test(name) } : look;
}
