/*
 * Chooses and draws the sign for a piece of equipment from its slot and quality. Both lists are
 * indexed by slot, so their rows must stay in the same order.
 */
import { drawSign, type SignName } from './kinds';
import type { ThingName } from './things';

/** What is worn in the equipment slots 0 to 9. */
export const slotThings = [
  'sword',
  'helmet',
  'necklace',
  'robe',
  'jade',
  'belt',
  'cuff',
  'ring',
  'trousers',
  'boots',
] as const satisfies readonly ThingName[];

/** From the third quality on pieces are of other makes, each rarer than the one before. */
const makes: readonly (readonly SignName[])[] = [
  ['gladius', 'broadsword', 'shard-sword', 'relic-blade', 'shining-sword'],
  ['helmet', 'plumes', 'plumes', 'plumes', 'plumes'],
  ['gem-chain', 'gem-pendant', 'double-necklace', 'gem-necklace', 'intricate-necklace'],
  ['mail-shirt', 'lamellar', 'breastplate', 'layered-armor', 'heart-armor'],
  ['yin-yang', 'circling-fish', 'double-fish', 'rune-stone', 'dragon-orb'],
  ['black-belt', 'belt-armor', 'belt-buckles', 'belt-armor', 'belt-buckles'],
  ['bracer', 'bracers', 'gauntlet', 'mailed-fist', 'gloves'],
  ['diamond-ring', 'power-ring', 'big-diamond-ring', 'skull-signet', 'frozen-ring'],
  ['armored-pants', 'armor-cuisses', 'pteruges', 'metal-skirt', 'leg-armor'],
  ['leather-boot', 'steeltoe-boots', 'greaves', 'metal-boot', 'wingfoot'],
];

/**
 * Qualities up to 2 use the plain thing of the slot. Above that, quality - 3 picks the make and
 * stops at 4: slot 0 with quality 5 is a shard-sword, and quality 7 or more a shining-sword. A
 * slot outside 0 to 9 has no row, and the assertions do not check for it at run time.
 */
export function drawPiece(slot: number, quality: number, color: string): string {
  const make = quality > 2 ? makes[slot]![Math.min(quality - 3, 4)]! : slotThings[slot]!;
  return drawSign(make, color);
}
