/*
 * Measures how far a player is with each condition that goods can ask for, and tells the client
 * about the counted ones. Shops ask through reachedBy, which reads levels and ranks from their own
 * features, some deeds through countDeeds, and the rest from the slice kept here. That slice grows
 * in answered, before tell compares and sends the records.
 */
import { GoodsLock } from '../../../src/shared/trade/goodsLocks';
import { GuideIndexDef as Goal } from '../../../src/ui/navigation/constants/GuideIndexDef';
import type { Feature, RequestName } from '../../game/feature';
import { newsFilter } from '../../game/news';
import { type Player, slice } from '../../game/Player';
import { standing } from '../arena/standing';
import { levelOf, nobilityOf, vipOf } from '../character';
import { countDeeds } from '../deeds';
import { guildWith } from '../guild/state';

/** Deeds that goods ask for and that no other feature counts. */
const ownDeeds = slice('shopDeeds', (): Partial<Record<number, number>> => ({}));
/**
 * A kind belongs either here or in deeds. In both, reachedBy would read the goal and the number
 * stored here would go unread.
 */
const counted: Partial<Record<RequestName, GoodsLock>> = {
  cs_escort_perform: GoodsLock.Escorts,
  cs_answer_answer: GoodsLock.Answers,
};
const deeds: Partial<Record<GoodsLock, Goal>> = {
  [GoodsLock.OwnBosses]: Goal.GUIDE_60020,
  [GoodsLock.PublicBosses]: Goal.GUIDE_60030,
  [GoodsLock.Materials]: Goal.GUIDE_180002,
};
const recorded = [
  GoodsLock.Escorts,
  GoodsLock.Answers,
  GoodsLock.OwnBosses,
  GoodsLock.PublicBosses,
  GoodsLock.Materials,
];

/** How far the player is with what goods ask for. */
export function reachedBy(player: Player, lock: GoodsLock): number {
  if (lock === GoodsLock.Level) return levelOf(player.actor);
  if (lock === GoodsLock.GuildLevel) return guildWith(player)?.level ?? 0;
  if (lock === GoodsLock.ArenaRank) return standing(player).best;
  if (lock === GoodsLock.Vip) return vipOf(player.actor);
  if (lock === GoodsLock.Nobility) return nobilityOf(player.actor);
  const goal = deeds[lock];
  // Kinds without a goal come from the own count, with 0 for one that was never raised.
  return goal ? countDeeds(player, goal) : (ownDeeds(player)[lock] ?? 0);
}

const isNews = newsFilter();

function tell(player: Player): void {
  const records = recorded.map((type) => ({ type, value: reachedBy(player, type) }));
  // As tell follows every answered request, isNews keeps records that it does not find new from
  // being pushed.
  if (isNews(player, records)) player.push('sc_shop_buy_unlockdata', { records });
}

/** What the player must have done before he can buy some goods. */
export const goodsLocks: Feature = {
  answered(player, request) {
    // The request can be missing, and most kinds of request count nothing; tell still runs, since
    // other features may have moved the numbers.
    const lock = request && counted[request];
    if (lock) ownDeeds(player)[lock] = reachedBy(player, lock) + 1;
    tell(player);
  },
  enter: tell,

  veteran(player) {
    ownDeeds(player)[GoodsLock.Escorts] = 12;
  },
};
