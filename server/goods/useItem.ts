import { ItemConfig } from '../../sample/tables/items';
import type { RewardEntry } from '../../src/core/helpers/Util';
import { DateUtils } from '../../src/core/time/DateUtils';
import { ItemUseType } from '../../src/items/constants/itemKinds';
import { useChoices, useTerms } from '../../src/items/useArg';
import { maySell, offerDrop } from '../features/auction/drops';
import { levelOf } from '../features/character';
import { handbookOf } from '../features/handbook/own';
import type { Player } from '../game/Player';
import { hasOnlyOld, itemCount } from './bag';
import { anyOf } from './luck';
import { exchange, hasRoomFor, item, pay, sumUp } from './trade';

type Item = (typeof ItemConfig)[string];

/** The client has a text for each. */
enum Reason {
  NoRoom = 1,
  NotUsable = 2,
  LowLevel = 4,
  TooFew = 5,
  TooOld = 6,
}

const notYet = (row: Item, now: number): boolean => {
  const from = DateUtils.StrToDate(useTerms(row).timelimit);
  return Boolean(from && from.getTime() / 1000 >= now);
};

/** Some items can only be used by players who have the card of the handbook that they belong to. */
function lacksCard(player: Player, row: Item): boolean {
  const { relatetype, relateid = 0 } = useTerms(row);
  return relatetype === 'fengwuzhi' && handbookOf(player).stars[relateid] === undefined;
}

/** What comes out of so many of an item; nothing when it cannot be used in this way. */
function contentsOf(row: Item, count: number, choice: number): RewardEntry[] | undefined {
  const { view = [] } = row;
  switch (row.useType) {
    case ItemUseType.TYPE08:
    case ItemUseType.TYPE016: {
      const chosen = useChoices(row)[choice - 1];
      return chosen && sumUp([chosen], count);
    }
    case ItemUseType.TYPE014: {
      const needed = useTerms(row).count;
      return needed && count % needed === 0 ? sumUp(view, count / needed) : undefined;
    }
    case ItemUseType.TYPE02:
      return view.length ? sumUp(Array.from({ length: count }, () => anyOf(view))) : undefined;
    // Only for who has paid once, and nobody can pay yet.
    case ItemUseType.TYPE012:
    case ItemUseType.TYPE00:
    case ItemUseType.TYPE015:
      return undefined;
    default:
      return view.length ? sumUp(view, count) : undefined;
  }
}

/** Answers why not, or what it gave. */
function use(player: Player, id: number, count: number, choice: number): Reason | RewardEntry[] {
  const row = ItemConfig[id];
  if (!row) return Reason.NotUsable;
  if (hasOnlyOld(player, id)) return Reason.TooOld;
  if (count < 1 || itemCount(player, id) < count) return Reason.TooFew;
  if ((row.level ?? 0) > levelOf(player.actor)) return Reason.LowLevel;
  const contents =
    notYet(row, player.server.time) || lacksCard(player, row) ? undefined : contentsOf(row, count, choice);
  if (!contents) return Reason.NotUsable;
  const [only] = contents;
  if (count === 1 && contents.length === 1 && only && maySell(player, only)) {
    pay(player, [item(id)]);
    offerDrop(player, only);
    return [];
  }
  if (!hasRoomFor(player, contents)) return Reason.NoRoom;
  exchange(player, [item(id, count)], contents);
  return contents;
}

export function useItem(player: Player, id: number, count: number, choice: number): void {
  const result = use(player, id, count, choice);
  const told = Array.isArray(result) ? { tipIndex: 0, rewards: result } : { tipIndex: result };
  player.push('sc_bag_user_item_back', told);
}
