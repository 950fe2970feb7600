import { petBiographyConfig } from '../../sample/tables/generals';
import { ItemConfig } from '../../sample/tables/items';
import { ItemType } from '../../src/items/constants/itemKinds';
import type { Sproto } from '../../src/net/schema';
import { generals as kinds } from '../battle/lineup';
import type { Feature } from '../game/feature';
import { type Player, slice } from '../game/Player';
import { kindOf } from '../goods/bag';
import { item, pay } from '../goods/trade';
import { amountOf } from './actor';

const MOST = 100;
const PLACES = 5;
/** The currency that raises them. */
const training = 9;

/** A general that somebody owns. */
export type General = Sproto['pet_info'] & { dbid: number; petid: number; level: number; star: number };

interface Army {
  owned: General[];
  /** Instance ids by place in the battle line, 0 for an empty one. */
  line: number[];
  /** The highest instance id that was ever given; absent until the first general came. */
  lastId?: number;
}

const army = slice('army', (): Army => {
  const owned = kinds.map((petid, index) => ({ dbid: index + 1, petid, level: 1, star: 3 }));
  return { owned, line: Array.from({ length: PLACES }, (_, index) => owned[index]?.dbid ?? 0) };
});

export const generalsOf = (player: Player): readonly General[] => army(player).owned;

export function tellGeneral(player: Player, general: General): void {
  player.push('sc_pet_update', { petinfo: general });
}

/** Takes a new general into the army. `give` gives his card instead, which the player's client plays at once. */
export function addGeneral(player: Player, petid: number, star: number): General {
  const own = army(player);
  own.lastId = Math.max(own.lastId ?? 0, ...own.owned.map(({ dbid }) => dbid)) + 1;
  const general = { dbid: own.lastId, petid, level: 1, star };
  own.owned.push(general);
  tellGeneral(player, general);
  return general;
}

/** The generals with these ids, to be spent; refuses for one who is not there, is locked or has a place. */
export function spareGenerals(player: Player, ids: readonly number[]): General[] {
  const { owned, line } = army(player);
  const found = owned.filter(({ dbid, lock }) => ids.includes(dbid) && !lock && !line.includes(dbid));
  if (found.length < ids.length) player.refuse('武将已锁定或已上阵');
  return found;
}

export function removeGenerals(player: Player, gone: readonly General[]): void {
  const own = army(player);
  own.owned = own.owned.filter((general) => !gone.includes(general));
  player.push('sc_pet_hero_remove', { heroIdList: gone.map(({ dbid }) => dbid) });
}

/** A card becomes a general. */
function playCard(player: Player, id: number): boolean {
  const { relationid: petid = 0, star = 1 } = ItemConfig[id] ?? {};
  if (kindOf(id) !== ItemType.HERO_ITEM || !petBiographyConfig[petid]) return false;
  if (army(player).owned.length >= MOST) player.refuse('武将数量已达上限');
  pay(player, [item(id)]);
  addGeneral(player, petid, star);
  return true;
}

function arrange(player: Player, wanted: readonly number[]): void {
  const own = army(player);
  const isOwn = (id: number) => own.owned.some(({ dbid }) => dbid === id);
  own.line = wanted.map((id, index) => (isOwn(id) && wanted.indexOf(id) === index ? id : 0));
  player.push('sc_pet_outbound_info', { outbound: own.line });
}

/** The player's generals, and who of them takes the field. */
export const generals: Feature = {
  requests: {
    cs_pet_active: (player, { id = 0 }) => ({ ret: playCard(player, id) }),
    cs_pet_outbound(player, { first = 0, second = 0, third = 0, then4 = 0, then5 = 0 }) {
      arrange(player, [first, second, third, then4, then5]);
    },
  },

  veteran(player) {
    Object.keys(petBiographyConfig).forEach((id, index) => {
      Object.assign(addGeneral(player, Number(id), 1 + (index % 7)), { level: 1 + ((index * 13) % 80) });
    });
  },

  enter(player) {
    const { owned, line } = army(player);
    const exp = amountOf(player, training);
    player.push('sc_pet_init', { list: owned, outbound: line, fatelist: [], petMaxCount: MOST, exp });
  },
};
