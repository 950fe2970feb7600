/*
 * Lets generals wear gems and lets gems grow, whether they lie in the bag or are worn. A request
 * either goes to wear, which moves gems between bag and slots, or to train, which finds the gem,
 * picks a step from the table training and tells the result. The steps share one shape: check, pay
 * where it costs something, then change the gem's own attrs in place. Decomposing and gaining a
 * star give back what had been spent on the gem that disappears.
 */
import * as tables from '../../../sample/tables/gems';
import type { Attribute } from '../../../src/core/attr/AttributeData';
import type { RewardEntry } from '../../../src/core/helpers/Util';
import { GemRequest } from '../../../src/general_growth/gem/constants/GemRequest';
import { rowsOfGem, spentOnGem } from '../../../src/general_growth/gem/gemStrength';
import { ItemType } from '../../../src/items/constants/itemKinds';
import { readAttributes } from '../../../src/shared/growth/attributeSums';
import type { Feature } from '../../game/feature';
import type { Player } from '../../game/Player';
import { findInBag, type Held, kindOf, nextHandle, takeOut, tellPiece } from '../../goods/bag';
import { exchange, pay } from '../../goods/trade';
import { tellStrength } from '../strength';
import { army, findGeneral } from './army';
import { fillSlot, gemsOf, generalsWithGems, openSlots, recordOf, tellSlots } from './wornGems';

/** Where a gem is: with a general, or in the bag. */
interface Place {
  /**
   * Any handle but 0 means the bag, and then findGem does not look at dbid and pos.
   */
  handle: number;
  dbid: number;
  /**
   * Counted from 1, while the lists of slots count from 0.
   */
  pos: number;
}

function gemInBag(player: Player, handle: number): Held {
  const gem = findInBag(player, handle);
  if (!gem || kindOf(gem.id) !== ItemType.GENERAL_GEM) player.refuse('宝石不存在');
  return gem;
}

const findGem = (player: Player, { handle, dbid, pos }: Place): Held =>
  handle ? gemInBag(player, handle) : (gemsOf(player, dbid)[pos - 1] ?? player.refuse('宝石不存在'));

/**
 * A worn gem adds to the strength of its general, so that is told as well; a gem in the bag
 * changes only itself.
 */
function tellGem(player: Player, gem: Held, { handle, dbid, pos }: Place): void {
  if (handle) tellPiece(player, gem);
  else {
    tellSlots(player, dbid, pos - 1);
    tellStrength(player);
  }
}

const typeOf = (gem: Held | null | undefined) => gem && tables.baoshiListConfig[gem.id]?.type;

/** A gem of the same type that the general wears elsewhere makes way. */
function wear(player: Player, { handle, dbid, pos }: Place): void {
  const general = findGeneral(player, dbid);
  const slot = pos - 1;
  // The first test refuses what is no index of the list at all, such as -1 from a missing pos; the
  // second refuses slots for which the stars do not suffice.
  if (!(slot in (tables.baoshiBaseConfig.NeedStars ?? [])) || slot >= openSlots(general.star)) {
    player.refuse('武将星级不足');
  }
  if (handle) {
    const gem = gemInBag(player, handle);
    // The search covers the target slot, too. With one of the type in slot 0 and the new gem meant
    // for slot 1, slot 0 is emptied; if both are the same slot, filling it replaces the old gem.
    const same = gemsOf(player, dbid).findIndex((other) => typeOf(other) === typeOf(gem));
    // The gem leaves the bag before it enters the slot, so that it is not in both.
    takeOut(player, handle);
    if (same >= 0 && same !== slot) fillSlot(player, dbid, same, null);
    fillSlot(player, dbid, slot, gem);
  } else if (gemsOf(player, dbid)[slot]) fillSlot(player, dbid, slot, null);
  else player.refuse('没有佩戴宝石');
  tellStrength(player);
}

type Growth = NonNullable<Held['attrs']>;
type Train = (player: Player, gem: Held, grown: Growth, count: number) => void;

function payStep(player: Player, costs: readonly RewardEntry[] | undefined, times = 1): void {
  // A missing or empty cost marks the end of the ladder, so nothing can be raised for free through
  // this function.
  if (!costs?.length) player.refuse('已达到最高等级');
  pay(player, costs, times);
}

const amountOf = (list: readonly Attribute[], type: number) => list.find((one) => one.type === type)?.value ?? 0;

/** How far each attribute is from being carved full. What was carved but not kept counts, too. */
function leftToCarve({ id, attrs = {} }: Held): Attribute[] {
  const { carving } = rowsOfGem(tables, id, attrs);
  const [carved, pending] = [readAttributes(attrs.attrs), readAttributes(attrs.tempAttrs)];
  return Object.entries(carving?.attr ?? {}).map(([key, most]) => {
    const type = Number(key);
    // With a limit of 200, 120 kept and 50 pending, 30 are left.
    return { type, value: most - amountOf(carved, type) - amountOf(pending, type) };
  });
}

/** Of a full attribute one carving brings up to a fifth. */
const carve: Train = (player, gem, grown, count) => {
  // Besides limiting the request, this ensures at least one draw below, as reduce without a start
  // value throws on an empty list.
  if (count !== 1 && count !== 10) player.refuse('雕琢次数有误');
  const left = leftToCarve(gem);
  // Pending values count as carved, so the same fullness has two reasons: they must be kept first,
  // or there is really nothing left.
  if (!left.some(({ value }) => value > 0)) player.refuse(grown.tempAttrs?.length ? '请先保存雕琢' : '雕琢已满');
  const { carving } = rowsOfGem(tables, gem.id, grown);
  payStep(player, carving?.cost, count);
  const pending = readAttributes(grown.tempAttrs);
  grown.tempAttrs = left.map(({ type, value }) => {
    const most = (carving?.attr?.[type] ?? 0) / 5;
    const gain = Array.from({ length: count }, () => Math.round(Math.random() * most)).reduce((sum, one) => sum + one);
    // With a limit of 200 one draw brings 0 to 40, ten bring 0 to 400. The sum is raised to at
    // least 1 and cut at what is left, so a full attribute gains 0. The price is that of all
    // draws, even if few were needed.
    return { type, value: amountOf(pending, type) + Math.min(value, Math.max(1, gain)) };
  });
};

const keepCarving: Train = (player, gem, grown) => {
  if (!grown.tempAttrs?.length) player.refuse('请先进行雕琢');
  const carved = readAttributes(grown.attrs);
  // The new list has just the attributes of tempAttrs. Nothing kept is lost, since carve writes an
  // entry for each attribute of the row, even without a gain.
  grown.attrs = readAttributes(grown.tempAttrs).map(({ type, value }) => ({
    type,
    value: value + amountOf(carved, type),
  }));
  grown.tempAttrs = [];
};

const raiseCarving: Train = (player, gem, grown) => {
  // Since leftToCarve includes pending values, they have to be ruled out separately: the level
  // rises only when everything is kept.
  const isFull = !grown.tempAttrs?.length && leftToCarve(gem).every(({ value }) => value <= 0);
  if (!isFull || !rowsOfGem(tables, gem.id, grown).carving?.cost) player.refuse('雕琢未满');
  grown.devourlv = (grown.devourlv ?? 0) + 1;
};

const advance: Train = (player, gem, grown) => {
  const { layer } = rowsOfGem(tables, gem.id, grown);
  payStep(player, layer?.cost);
  grown.refinexp = (grown.refinexp ?? 0) + 1;
  // What is stored is the number of payments, not points. With exp 10 and proexp 50 the fifth
  // payment reaches 50, raises refine by one and starts the count at 0 again.
  if (!layer || grown.refinexp * layer.exp < layer.proexp) return;
  Object.assign(grown, { refine: (grown.refine ?? 0) + 1, refinexp: 0 });
};

/** What was put into the gem that is used up comes back. */
const gainStar: Train = (player, gem, grown, handle) => {
  const { gem: row, nextStar } = rowsOfGem(tables, gem.id, grown);
  if (!row || !nextStar || row.quality < (tables.baoshiBaseConfig.NeedQuality ?? 0)) player.refuse('宝石无法升星');
  const other = gemInBag(player, handle);
  // The gem to be used up must be another one of the same id and without a star. What was spent on
  // it otherwise does not matter, as it is returned next.
  if (other === gem || other.id !== gem.id || other.attrs?.star) player.refuse('请选择升星消耗宝石');
  exchange(player, [], spentOnGem(tables, other.id, other.attrs ?? {}));
  takeOut(player, handle);
  grown.star = (grown.star ?? 0) + 1;
};

/**
 * Wear is absent because it moves a gem instead of growing it; a type without an entry is refused
 * by train.
 */
const training: Partial<Record<number, Train>> = {
  [GemRequest.Level]: (player, gem, grown) => {
    payStep(player, rowsOfGem(tables, gem.id, grown).level?.cost);
    grown.strengthen = (grown.strengthen ?? 0) + 1;
  },
  [GemRequest.Texture]: (player, gem, grown) => {
    payStep(player, rowsOfGem(tables, gem.id, grown).texture?.cost);
    grown.shengjie = (grown.shengjie ?? 0) + 1;
  },
  [GemRequest.Star]: gainStar,
  [GemRequest.Carve]: carve,
  [GemRequest.CarvingLevel]: raiseCarving,
  [GemRequest.Layer]: advance,
  [GemRequest.KeepCarving]: keepCarving,
};

function train(player: Player, type: number, place: Place, count: number): void {
  const step = training[type] ?? player.refuse('操作有误');
  const gem = findGem(player, place);
  // A gem that has not grown yet has no attrs. The object must hang on the gem before the step
  // runs, or the changes would be lost.
  gem.attrs ??= {};
  step(player, gem, gem.attrs, count);
  tellGem(player, gem, place);
}

function decompose(player: Player, handles: readonly number[]): void {
  // Repeated handles are merged, so that no gem pays twice. All are looked up before the first is
  // removed, and one wrong handle refuses the whole request.
  const gems = [...new Set(handles)].map((handle) => gemInBag(player, handle));
  const returns = gems.flatMap(({ id, attrs = {} }) => [
    ...(tables.baoshiListConfig[id]?.decompose ?? []),
    ...spentOnGem(tables, id, attrs),
  ]);
  if (!gems.length) player.refuse('请选择需要分解的宝石');
  exchange(player, [], returns);
  for (const { handle } of gems) takeOut(player, handle);
}

/** Gems that generals wear in the slots that their stars open, and the five ways in which gems grow. */
export const gems: Feature = {
  requests: {
    cs_herocard_Gem_Common(player, { type = 0, handle = 0, dbid = 0, pos = 0, count = 0 }) {
      if (type === GemRequest.Wear) wear(player, { handle, dbid, pos });
      else train(player, type, { handle, dbid, pos }, count);
    },
    cs_herocard_Gem_Facto: (player, { handles = [] }) => decompose(player, handles),
  },

  enter(player) {
    const list = generalsWithGems(player).map((dbid) => recordOf(player, dbid, [...gemsOf(player, dbid).keys()]));
    player.push('sc_herocard_gemdata_init', { list });
  },

  /** The generals of the battle line wear what they can, all of it grown differently. */
  veteran(player) {
    army(player).line.forEach((dbid, place) => {
      const general = army(player).owned.find((one) => one.dbid === dbid);
      // The first in the line gets at most one gem, the fifth at most five, as far as his stars
      // open slots.
      for (let slot = 0; slot < Math.min(place + 1, openSlots(general?.star ?? 0)); slot++) {
        // The slot is the last digit, so a general gets no id twice: place 2 and slot 1 give
        // 181302.
        const id = 181_001 + 100 * ((place + slot) % 5) + slot;
        // The values grow with the place: place 2 has 1200, 72 and 48.
        const carved = [400, 24, 16].map((value, kind) => ({ type: kind + 1, value: value * (place + 1) }));
        const pending = carved.map((one) => ({ ...one, value: 10 }));
        const carving = { devourlv: place + 1, attrs: carved, tempAttrs: pending };
        const attrs = { strengthen: 4 * slot + 3 * place + 2, refine: place, refinexp: slot + 2, ...carving };
        fillSlot(player, dbid, slot, {
          handle: nextHandle(player),
          id,
          count: 1,
          attrs: { ...attrs, shengjie: 4 * place + 3 },
        });
      }
    });
  },
};
