/*
 * Lets a role make deity pieces slot by slot and raise them by waking, infusions, soul, refining
 * and suit. The piece itself lies in gear, and its growth in a separate record for the same slot,
 * so replacing the piece keeps the growth. Steps check what is worn, pay, change the record and
 * then tell the client. Refining takes two requests: refine leaves an offer in pending, and keep
 * adds it to the attributes.
 */
import { deityPieceOf } from '../../sample/equipment';
import * as tables from '../../sample/tables/deity';
import { CharacterConfig } from '../../sample/tables/equipment';
import { ItemConfig } from '../../sample/tables/items';
import type { Attribute } from '../../src/core/attr/AttributeData';
import type { Cost } from '../../src/core/checks/Checker';
import type { DeityStepRow } from '../../src/items/deity/tables';
import type { Feature } from '../game/feature';
import type { Player } from '../game/Player';
import { nextHandle } from '../goods/bag';
import { pay } from '../goods/trade';
import { levelOf } from './character';
import { type DeityGrowth, deities, deityRecord } from './ownDeities';
import { gear, tellStrength } from './strength';

const { DeityAwakeConfig, DeityBaseConfig, DeityBHunConfig, DeityComposeConfig } = tables;
const { DeityCXConfig, DeitySpiritConfig, DeitySuitcostConfig } = tables;

function tell(player: Player, slot: number): void {
  // An empty slot is told with id 0.
  const equipDatas = deityRecord(deities(player)[slot]!, gear(player).deity[slot]?.id ?? 0);
  player.push('sc_equip_red_update_data', { equipPos: slot, equipDatas });
  tellStrength(player);
}

/** The piece in a slot and how far it has grown; refuses where there is none. */
function wornAt(player: Player, slot: number): { id: number; growth: DeityGrowth } {
  const id = gear(player).deity[slot]?.id;
  // Growth can exist for a slot without a piece, so both are checked.
  const growth = deities(player)[slot];
  if (!id || !growth) player.refuse('尚未穿戴神装');
  return { id, growth };
}

function payStep(player: Player, costs: readonly Cost[] | undefined): void {
  // A missing cost marks the end of a table, so the last step is refused here before anything is
  // taken or counted.
  if (!costs?.length) player.refuse('已达到最高等级');
  pay(player, costs);
}

function put(player: Player, slot: number, id: number): void {
  // A woken piece is a new item with a handle of its own, put over the old one without passing
  // through the bag.
  gear(player).deity[slot] = { handle: nextHandle(player), id, count: 1 };
  tell(player, slot);
}

function compose(player: Player, slot: number): void {
  const row = DeityComposeConfig[slot];
  // A filled slot is refused, since a second first piece would throw away one that has already
  // been woken.
  if (!row || gear(player).deity[slot]) player.refuse('无法合成');
  payStep(player, row.cost);
  put(player, slot, row.id);
}

function awake(player: Player, slot: number): void {
  // The row of the worn piece names the next piece and the cost of getting there. Without a next
  // one it is the last.
  const { attrpower: next, cost } = DeityAwakeConfig[wornAt(player, slot).id] ?? {};
  if (!next) player.refuse('已达到最高等级');
  // The level is that of the next piece, and it is checked before the payment so that a refusal
  // costs nothing.
  if ((ItemConfig[next]?.level ?? 0) > levelOf(player.actor)) player.refuse('主角等级不足!');
  payStep(player, cost);
  put(player, slot, next);
}

/**
 * With exp 10 and proexp 40, the fourth step completes the stage. A row without proexp never
 * completes, because the need is then infinite.
 */
const isComplete = ({ exp, proexp = Number.POSITIVE_INFINITY }: DeityStepRow, steps: number) => steps * exp >= proexp;

function infuse(player: Player, slot: number): void {
  const { growth } = wornAt(player, slot);
  const row = DeitySpiritConfig[slot]![growth.stage]!;
  payStep(player, row.cost);
  growth.infusions++;
  // The count starts again at 0 for each stage, so the row of the new stage is measured against
  // its own steps alone.
  if (isComplete(row, growth.infusions)) Object.assign(growth, { stage: growth.stage + 1, infusions: 0 });
  tell(player, slot);
}

/**
 * Works as infuse does, but with its own table and its own pair of counters, so soul and stage
 * rise independently.
 */
function raiseSoul(player: Player, slot: number): void {
  const { growth } = wornAt(player, slot);
  const row = DeityBHunConfig[slot]![growth.soul]!;
  payStep(player, row.cost);
  growth.soulSteps++;
  if (isComplete(row, growth.soulSteps)) Object.assign(growth, { soul: growth.soul + 1, soulSteps: 0 });
  tell(player, slot);
}

const amountOf = (list: readonly Attribute[], type: number) => list.find((one) => one.type === type)?.value ?? 0;

/** Each attribute rises or falls a little, within what the piece allows. */
function roll(id: number, refined: readonly Attribute[]): Attribute[] {
  const most = DeityCXConfig[id]?.attrmax ?? [];
  return (CharacterConfig[id]?.attrs ?? []).map(({ type }) => {
    // An attribute that was never refined counts as 0, and one without a maximum cannot rise above
    // 0.
    const [now, highest] = [amountOf(refined, type), amountOf(most, type)];
    // The factor runs from -0.5 to just under 1, so rises are likelier than falls. With a maximum
    // of 100 the change lies between -5 and 10.
    const change = Math.round((highest / 10) * (Math.random() * 1.5 - 0.5));
    // The value is the change and not the new amount. At 95 of 100 a roll of 10 is cut to 5, and
    // at 3 a roll of -5 is cut to -3.
    return { type, value: Math.max(-now, Math.min(highest - now, change)) };
  });
}

const sumOf = (list: readonly Attribute[]) => list.reduce((sum, { value }) => sum + value, 0);

/** Of ten times the best is offered. */
function refine(player: Player, slot: number, count: number): Attribute[] {
  const { id, growth } = wornAt(player, slot);
  pay(player, [DeityBaseConfig.pcost], count);
  // Each roll starts from the same refined values. They are rival offers and do not build on one
  // another.
  const rolls = Array.from({ length: count }, () => roll(id, growth.refined));
  // The best is the one with the highest sum over all attributes, whatever their types. It
  // replaces an earlier offer that was not kept.
  growth.pending = rolls.sort((one, other) => sumOf(other) - sumOf(one))[0]!;
  return growth.pending;
}

function keep(player: Player, slot: number): void {
  const { growth } = wornAt(player, slot);
  if (!growth.pending.length) player.refuse('请先进行淬炼');
  const { refined, pending } = growth;
  // Adds the offered changes to the present amounts: 40 with a change of -3 becomes 37.
  growth.refined = pending.map(({ type, value }) => ({ type, value: value + amountOf(refined, type) }));
  // Emptied so that the same offer cannot be added a second time.
  growth.pending = [];
  tellStrength(player);
}

/** The role's deity equipment, and the ways in which it grows. */
export const deity: Feature = {
  requests: {
    cs_equip_red_generate: (player, { slot = 0 }) => compose(player, slot),
    cs_equip_red_upgrade: (player, { slot = 0 }) => awake(player, slot),
    cs_equip_red_inject(player, { slot = 0 }) {
      infuse(player, slot);
      return { ret: true };
    },
    cs_equip_red_binghun(player, { slot = 0 }) {
      raiseSoul(player, slot);
      return { ret: true };
    },
    cs_equip_red_suit_refine(player, { slot = 0, refinetype }) {
      // Any refinetype other than 2 means a single refining.
      return { ret: true, attrs: refine(player, slot, refinetype === 2 ? 10 : 1) };
    },
    cs_equip_red_suit_replace(player, { slot = 0 }) {
      keep(player, slot);
      return { ret: true };
    },
    cs_equip_red_suit_upgrade(player, { slot = 0 }) {
      const { growth } = wornAt(player, slot);
      payStep(player, DeitySuitcostConfig[growth.suit]?.cost);
      growth.suit++;
      tell(player, slot);
    },
  },

  /** Some slots are far ahead, others empty. */
  veteran(player) {
    const { deity: worn } = gear(player);
    deities(player).forEach((growth, slot) => {
      // Only slots 0 to 6 are filled, and later ones stay empty.
      if (slot > 6) return;
      const set = 1 + (slot % 4);
      worn[slot] = { handle: nextHandle(player), id: deityPieceOf(set, slot), count: 1 };
      Object.assign(growth, { stage: (slot * 3) % 11, infusions: slot % 4, soul: slot + 2, soulSteps: 3 });
      const most = DeityCXConfig[worn[slot].id]?.attrmax ?? [];
      // Slot 0 gets a ninth of the maximum and slot 6 seven ninths, so each has room left for
      // further refining.
      const refined = most.map(({ type, value }) => ({ type, value: Math.floor((value * (slot + 1)) / 9) }));
      Object.assign(growth, { suit: 1 + (slot % 5), refined, pending: roll(worn[slot].id, refined) });
    });
  },
};
