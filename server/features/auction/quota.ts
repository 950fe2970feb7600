/*
 * Works out how much a player may still spend in the auction houses. Recharges and activity points
 * raise the limit, while purchases and standing bids use it up. Clients are told when the figures
 * are news.
 */
import { ingotsForYuan } from '../../../sample/payTiers';
import { AuctionBaseConfig } from '../../../sample/tables/auction';
import type { GameServer } from '../../game/GameServer';
import { newsFilter } from '../../game/news';
import { type Player, slice } from '../../game/Player';
import type { Actor } from '../../game/World';
import { office } from '../daily/ownOffice';
import { recharges } from '../recharges';

/** What the player has spent in the auction houses, with his present bids. */
const spending = slice('auctionSpending', () => ({ ingots: 0 }));

const isNews = newsFilter();

export function quotaOf(owner: { readonly actor: Actor }) {
  const { goldratio, activeratio } = AuctionBaseConfig;
  return {
    ratio: recharges(owner).total * ingotsForYuan * goldratio,
    ratioAct: office(owner).points * activeratio,
    lockratio: spending(owner).ingots,
  };
}

/**
 * With 300 from recharges, 50 from activity and 120 spent, 230 is left.
 */
export function quotaLeft(player: Player): number {
  const { ratio, ratioAct, lockratio } = quotaOf(player);
  return ratio + ratioAct - lockratio;
}

export function tellQuota(player: Player): void {
  const quota = quotaOf(player);
  if (isNews(player, quota)) player.push('sc_ratio_change', quota);
}

/** A bid that was beaten counts no more: then the amount is negative. */
export function countSpending(server: GameServer, actor: Actor, ingots: number): void {
  // Goes by actor, so a bidder who is away gets his quota back too; only a connected player is
  // told.
  spending({ actor }).ingots += ingots;
  const player = server.playerOf(actor);
  if (player) tellQuota(player);
}
