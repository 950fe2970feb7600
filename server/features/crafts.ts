/*
 * Answers the three requests that turn goods into other goods: plain recipes, merging of
 * equipment, and cards from fragments. Prices and results come from the tables, while the client
 * names what it wants and, for equipment, which pieces it gives. Each way ends in `exchange`, and
 * merging also takes the named pieces out of the bag by handle.
 */
import { mergingKind } from '../../sample/items/recipes';
import { SynthesisConfig } from '../../sample/tables/crafts';
import { SpecialConfig } from '../../sample/tables/forging';
import { ItemConfig } from '../../sample/tables/items';
import type { RewardEntry } from '../../src/core/helpers/Util';
import { ItemUseType } from '../../src/items/constants/itemKinds';
import { useTerms } from '../../src/items/useArg';
import type { Sproto } from '../../src/net/schema';
import type { Feature } from '../game/feature';
import type { Player } from '../game/Player';
import { findInBag, takeOut } from '../goods/bag';
import { coins, exchange, item, sumUp } from '../goods/trade';

/** What a merging of general equipment takes and makes; refuses when the pieces are not those that it asks for. */
function mergingOf(player: Player, { itemhandles = [], count = 0, type = 0 }: Sproto['compound_equip']) {
  const recipe = SynthesisConfig[type];
  if (recipe?.kind !== mergingKind || count < 1) player.refuse('合成失败');
  const { consumption, synthesis } = recipe;
  // Both a handle that is not in the bag and one of another item fail here, as neither yields the
  // id that the recipe consumes.
  const isAsked = (handle: number) => findInBag(player, handle)?.id === consumption.id;
  if (itemhandles.length !== count * consumption.count || !itemhandles.every(isAsked)) player.refuse('材料不足');
  // The price hangs on the quality of the consumed item and is paid per merging. Without a row for
  // that quality it is 0 and no coins are asked.
  const price = SpecialConfig[`Deplete${ItemConfig[consumption.id]?.quality}`]?.count ?? 0;
  return { pieces: itemhandles, costs: price ? [coins(price * count)] : [], goods: sumUp([synthesis], count) };
}

/** All of them, or none. */
function merge(player: Player, list: readonly Sproto['compound_equip'][]): void {
  // Every merging is checked before anything is exchanged, so a bad one at the end of the list
  // stops the good ones before it.
  const mergings = list.map((one) => mergingOf(player, one));
  const pieces = mergings.flatMap((one) => one.pieces);
  // `mergingOf` does not notice a handle named twice, within one merging or across two. Ten
  // handles with five distinct ones are refused here.
  if (!pieces.length || new Set(pieces).size < pieces.length) player.refuse('材料不足');
  exchange(
    player,
    mergings.flatMap(({ costs }) => costs),
    mergings.flatMap(({ goods }) => goods),
  );
  // Pieces go last: if `exchange` throws, they are still in the bag.
  for (const handle of pieces) takeOut(player, handle);
}

/** The fragments of which a card is made, by the tables: what the client sends is ignored. */
function fragmentsOf(player: Player, card: number): RewardEntry {
  const isMade = (row: (typeof ItemConfig)[string]) =>
    row?.useType === ItemUseType.TYPE014 && row.view?.some(({ id }) => id === card);
  const [id, fragments] = Object.entries(ItemConfig).find(([, row]) => isMade(row)) ?? [];
  const { count } = useTerms(fragments ?? {});
  if (!id || !count) player.refuse('合成失败');
  return item(Number(id), count);
}

/** Makes things of other things. */
export const crafts: Feature = {
  requests: {
    cs_compound(player, { type = 0, num = 0 }) {
      const recipe = SynthesisConfig[type];
      // Equipment recipes are turned away, since this way would make the better piece without
      // charging coins.
      if (!recipe || recipe.kind === mergingKind) return { ret: false };
      const { consumption, synthesis } = recipe;
      exchange(player, [item(consumption.id, consumption.count)], [synthesis], num);
      return { ret: true };
    },
    cs_compound_equip(player, { list = [] }) {
      merge(player, list);
      return { suc: true };
    },
    cs_compound_hero_item(player, { list = [] }) {
      const cards = list.map(({ id = 0 }) => item(id));
      // All cards are paid for in one exchange, so a card listed twice asks for its fragments
      // twice.
      exchange(
        player,
        cards.map(({ id }) => fragmentsOf(player, id)),
        cards,
      );
      return { suc: cards.length > 0 };
    },
  },
};
