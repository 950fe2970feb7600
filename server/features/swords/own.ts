import * as tables from '../../../sample/tables/swords';
import type { Attribute } from '../../../src/core/attr/AttributeData';
import { attributesOfSword, type SwordGrowth } from '../../../src/role_growth/holy_sword/swordRules';
import { slice } from '../../game/Player';
import type { Actor } from '../../game/World';

/** The holy swords that the player has activated, and the tasks whose reward he took. */
export const ownSwords = slice('swords', () => ({
  owned: {} as Record<number, SwordGrowth>,
  claimed: [] as number[],
}));

export const attributesOfSwords = (actor: Actor): Attribute[] =>
  Object.values(ownSwords({ actor }).owned).flatMap((sword) => attributesOfSword(tables, sword));
