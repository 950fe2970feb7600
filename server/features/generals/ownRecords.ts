import * as tables from '../../../sample/tables/famousGenerals';
import { petBiographyConfig } from '../../../sample/tables/generals';
import type { Attribute } from '../../../src/core/attr/AttributeData';
import * as rules from '../../../src/general_gear/record/recordRules';
import { sum } from '../../../src/shared/growth/attributeSums';
import { type Player, slice } from '../../game/Player';
import type { Actor } from '../../game/World';

/** The record of a famous general. */
export interface FamousRecord {
  /** -1 until it is activated. */
  lv: number;
  /** What the cards that the player gained are worth. */
  num: number;
}

/** By kind of general. */
export const famousRecords = slice('famousRecords', (): Record<number, FamousRecord> => ({}));

const valueOfCard = 10;

export const hasRecord = (id: number): boolean => (petBiographyConfig[id]?.quality ?? 0) >= rules.leastQuality;

export const recordOf = (player: Player, id: number): FamousRecord => famousRecords(player)[id] ?? { lv: -1, num: 0 };

export const stateOf = (id: number, { lv }: FamousRecord): rules.RecordState => ({
  quality: petBiographyConfig[id]?.quality ?? 0,
  lv: Math.max(0, lv),
  act: lv >= 0,
});

export function setRecord(player: Player, id: number, record: FamousRecord): void {
  famousRecords(player)[id] = record;
  player.push('sc_mingjianglu_update_info', { info: { id, ...record } });
}

/** Each card of a general adds to his record. */
export function noteCard(player: Player, id: number): void {
  if (!hasRecord(id)) return;
  const { lv, num } = recordOf(player, id);
  setRecord(player, id, { lv, num: num + valueOfCard });
}

const activeRows = (actor: Actor) =>
  Object.entries(famousRecords({ actor })).flatMap(([id, record]) =>
    record.lv < 0 ? [] : (rules.levelRow(tables, stateOf(Number(id), record)) ?? []),
  );

/** Of all activated records together. */
export const fameOf = (actor: Actor): number => activeRows(actor).reduce((total, { fame }) => total + fame, 0);

/** For the role, and for each general of his formation. */
export const attributesOfRecords = (actor: Actor): Attribute[] =>
  sum(
    ...activeRows(actor).map(({ lvproatter }) => lvproatter),
    rules.fameBonus(tables, rules.fameLevel(tables, fameOf(actor))),
  );

/** By how much his stars raise a famous general in battle. */
export function attributesOfStars(id: number, star = 0): Attribute[] {
  const percent = tables.PetGetMjvalueConfig[petBiographyConfig[id]?.quality ?? 0]?.[star]?.staratter ?? 0;
  const [MoreLife, MoreAttack, MoreDefence] = [8, 9, 10];
  return [MoreLife, MoreAttack, MoreDefence].map((type) => ({ type, value: 100 * percent }));
}
