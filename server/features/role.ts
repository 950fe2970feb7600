/*
 * Manages what a role wears and which skills it has learnt: wearing, trading and melting pieces,
 * and raising skills. The requests work on the player's `gear`, where `worn` and `deity` are
 * indexed by slot and `skills` by skill. Each action makes its own checks before it takes or pays
 * anything, since nothing is rolled back afterwards. Changes to worn pieces or skills end with
 * `tellStrength`, because the role's strength depends on them.
 */
import { ZhuangBeiStore } from '../../sample/tables/equipment';
import { playerBiographyConfig } from '../../sample/tables/fighters';
import { ItemConfig } from '../../sample/tables/items';
import { playerSkillsupdate } from '../../sample/tables/levels';
import { SmeltConfig } from '../../sample/tables/smelting';
import { ItemType } from '../../src/items/constants/itemKinds';
import { smeltGroupOf } from '../../src/items/constants/smelting';
import type { Sproto } from '../../src/net/schema';
import { GuideIndexDef } from '../../src/ui/navigation/constants/GuideIndexDef';
import type { Feature } from '../game/feature';
import type { Player } from '../game/Player';
import type { Actor } from '../game/World';
import { findInBag, type Held, isPiece, nextHandle, putBack, takeOut } from '../goods/bag';
import { coins, give, item, pay, sumUp } from '../goods/trade';
import { amountOf } from './actor';
import { currency, levelOf } from './character';
import { noteDeed } from './deeds';
import { deities, deityRecord } from './ownDeities';
import { forging } from './ownForging';
import { attributesOf, gear, powerOf, tellStrength } from './strength';

const fragments = (count: number) => item(1001015, count);
const skillLevels = playerSkillsupdate[1] ?? [];
/** The last level has no next one. */
const costAfter = (level: number) => (skillLevels[level] ? skillLevels[level - 1]?.exp : undefined);

const entryOf = (piece: Held | null) => ({ item: { id: piece?.id ?? 0 } });

function wear(player: Player, handle: number, slot: number, isDeity: boolean): void {
  const piece = findInBag(player, handle);
  const item = piece && ItemConfig[piece.id];
  const kind = isDeity ? ItemType.DEITY_EQUIP : ItemType.EQUIP;
  // The slot comes from the client, so it must be the one that the item is made for.
  if (!piece || item?.type !== kind || item.subType !== slot) player.refuse('无法穿戴');
  if ((item.level ?? 0) > levelOf(player.actor)) player.refuse('等级不足');
  const own = gear(player)[isDeity ? 'deity' : 'worn'];
  const before = own[slot];
  // The new piece leaves the bag before the old one returns, so the bag never holds more than it
  // did before.
  own[slot] = takeOut(player, handle);
  if (before) putBack(player, before);
  const growth = deities(player)[slot]!;
  if (isDeity) player.push('sc_equip_red_update_data', { equipPos: slot, equipDatas: deityRecord(growth, piece.id) });
  else player.push('sc_equip_update_data', { equipPos: slot, data: piece });
  tellStrength(player);
}

/**
 * An empty slot and a piece that is not sold both count 0, which `trade` uses as well to refuse
 * what is not for sale.
 */
const priceOf = (id: number | undefined) =>
  Object.values(ZhuangBeiStore).find((goods) => goods?.id === id)?.currency.count ?? 0;

/** Buys a piece at the exchange and wears it. The piece in its slot is taken in payment. */
function trade(player: Player, id: number, slot: number): void {
  const { worn } = gear(player);
  const item = ItemConfig[id];
  if (!priceOf(id) || item?.subType !== slot) player.refuse('商品不存在');
  if ((item.level ?? 0) > levelOf(player.actor)) player.refuse('等级不足');
  // A piece for 300 costs 180 if the worn one is priced at 120. If the worn one is priced higher,
  // the price is 0 and nothing is paid back.
  pay(player, [fragments(Math.max(0, priceOf(id) - priceOf(worn[slot]?.id)))]);
  // This overwrites the old piece, which was part of the payment and does not return to the bag.
  worn[slot] = { handle: nextHandle(player), id, count: 1 };
  player.push('sc_equip_update_data', { equipPos: slot, data: worn[slot] });
  tellStrength(player);
}

const remainsOf = ({ id }: Held) => SmeltConfig[smeltGroupOf(ItemConfig[id] ?? {})]?.cost;

/** The pieces are gone, and what they were made of comes back. */
function melt(player: Player, handles: readonly number[]): void {
  // Repeated handles collapse and unknown ones drop out, so a list shorter than the request
  // reveals both: [5, 5] gives one piece for two handles. Everything is checked before the first
  // piece is taken.
  const pieces = [...new Set(handles)].flatMap((handle) => findInBag(player, handle) ?? []);
  if (pieces.length < handles.length || !pieces.every((piece) => isPiece(piece.id) && remainsOf(piece))) {
    player.refuse('无法熔炼');
  }
  for (const { handle } of pieces) takeOut(player, handle);
  const remains = sumUp(pieces.flatMap((piece) => remainsOf(piece) ?? []));
  give(player, remains);
  // Only reported to the client; the gold was already given with the rest.
  const goldCount = remains.find(({ type, id }) => type === 0 && id === currency.gold)?.count ?? 0;
  noteDeed(player, GuideIndexDef.GUIDE_10020, pieces.length);
  player.push('sc_bag_deal_smelt_result', { state: 1, goldCount, len: pieces.length });
}

/**
 * Skill 0 is open from the start, so the table of levels begins with skill 1 at index 0. A skill
 * without an entry never opens.
 */
const isOpen = (player: Player, skill: number) =>
  !skill ||
  levelOf(player.actor) >= (playerBiographyConfig[player.actor.sex]?.openlevel[skill - 1] ?? Number.POSITIVE_INFINITY);

function raise(player: Player, skill: number): void {
  const { skills } = gear(player);
  const level = skills[skill];
  // An unknown skill has no level and thus no cost, so it is refused like one that is still
  // closed.
  const cost = level && costAfter(level);
  if (!cost || !isOpen(player, skill)) player.refuse('技能未解锁');
  // A skill may reach the role's level but not pass it: at role level 20 the step from 19 is
  // allowed, the one from 20 is not.
  if (level >= levelOf(player.actor)) player.refuse('不能超过角色等级');
  pay(player, [{ type: 0, ...cost }]);
  skills[skill] = level + 1;
}

/** The lowest skill first, as long as the coins last. */
function raiseAll(player: Player): void {
  const own = gear(player);
  // A copy, so that the skills stay unchanged until the whole sum is paid.
  const skills = [...own.skills];
  const most = levelOf(player.actor);
  const gold = amountOf(player, currency.gold);
  let price = 0;
  for (;;) {
    const open = skills.map((level, skill) => ({ level, skill })).filter(({ skill }) => isOpen(player, skill));
    // There is always a first one, since skill 0 is open. Equal levels keep their order, so levels
    // 3, 1, 1 raise skill 1, then skill 2.
    const { level, skill } = open.sort((a, b) => a.level - b.level)[0]!;
    const cost = costAfter(level);
    // If even the lowest has reached the role's level, all open ones have. The loop also ends when
    // the coins do not cover this step, without trying another skill.
    if (level >= most || !cost || price + cost.count > gold) break;
    price += cost.count;
    skills[skill] = level + 1;
  }
  pay(player, [coins(price)]);
  own.skills = skills;
}

/** What somebody wears and has forged, by slot. */
export function equipmentOf(actor: Actor): Sproto['equip_data'][] {
  const { strengthen, refine, gems } = forging({ actor });
  return gear({ actor }).worn.map((piece, slot) => ({
    ...entryOf(piece),
    strengthen: strengthen[slot],
    refine: refine[slot],
    gem: gems[slot],
  }));
}

/** The role's body: what it wears and what it has learnt. */
export const role: Feature = {
  requests: {
    cs_equip_wear: (player, { itemHandle = 0, pos = 0, isRed = false }) => wear(player, itemHandle, pos, isRed),
    cs_equip_quick_wear: (player, { id = 0, pos = 0 }) => trade(player, id, pos),
    cs_bag_smelt: (player, { itemHandle = [] }) => melt(player, itemHandle),
    cs_skill_upgrade(player, { index = 0 }) {
      raise(player, index);
      // The client counts skills from 0 in its request, but the answer counts from 1.
      player.push('sc_skill_upgrade_result', { index: index + 1, level: gear(player).skills[index] ?? 0 });
      tellStrength(player);
    },
    cs_skill_upgrade_all(player) {
      raiseAll(player);
      player.push('sc_skill_all_upgrade_result', { level: gear(player).skills });
      tellStrength(player);
    },
  },

  /** Half of the slots are filled, so that something is left to do. */
  veteran(player) {
    const own = gear(player);
    for (const [id, item] of Object.entries(ItemConfig)) {
      // 9 stands for anything that is not equipment and fails the test for the five slots below.
      const slot = item?.type === ItemType.EQUIP ? (item.subType ?? 0) : 9;
      // The first piece in the table that fits a slot stays, and a slot already filled is left
      // alone.
      if (slot < 5) own.worn[slot] ??= { handle: nextHandle(player), id: Number(id), count: 1 };
    }
    own.skills = [40, 32, 25, 11, 1];
  },

  enter(player) {
    const { deity, skills } = gear(player);
    player.push('sub_roles', {
      roleList: {
        power: powerOf(player.actor),
        skillDatas: skills,
        equipsData: equipmentOf(player.actor),
        equipsRedData: deity.map((piece, slot) => deityRecord(deities(player)[slot]!, piece?.id ?? 0)),
        attributeData: attributesOf(player.actor),
      },
    });
  },
};
