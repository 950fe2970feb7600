import { groupbuyOrderConfig } from '../../../sample/tables/funds';
import { CommonZhanLingType } from '../../../src/events/constants/CommonZhanLingType';
import { AllPeopleFund } from '../../../src/recharge/constants/AllPeopleFund';
import type { Feature } from '../../game/feature';
import { type Player, perWorld, slice } from '../../game/Player';
import { give } from '../../goods/trade';
import { ownPass } from '../battlePass/own';
import { ownTowerPasses } from '../battlePass/tower';
import { growthFund } from './ownFund';

const { PUTONGZHANLING, ZHANJIANGZHANLING, WELFAREFUND } = AllPeopleFund;
const kinds = [PUTONGZHANLING, ZHANJIANGZHANLING, WELFAREFUND] as const;

/** Whether the player is a buyer of each offer. */
const isBuyer: Readonly<Record<AllPeopleFund, (player: Player) => boolean>> = {
  [PUTONGZHANLING]: (player) => ownPass(player).tier > 0,
  [ZHANJIANGZHANLING]: (player) => ownTowerPasses(player)[CommonZhanLingType.GGZJ1].isBought,
  [WELFAREFUND]: (player) => growthFund(player).isBought,
};

/** Purchases by number of the server and offer. */
const purchases = perWorld('groupPurchases', (): Record<string, number> => ({}));
const keyOf = ({ serverId }: Player, kind: AllPeopleFund) => `${serverId}.${kind}`;
/** The rest of a server's people buys, too. */
const othersPerDay = 30;

/** How often an offer was bought on the player's server. */
export const purchasesOf = (player: Player, kind: AllPeopleFund): number =>
  (purchases(player.server)[keyOf(player, kind)] ?? 0) + othersPerDay * player.server.openDay;

/** By offer and stage: a bit for what everybody gets, and one for what buyers get besides. */
const taken = slice('groupRewards', (): Record<string, number> => ({}));
const [ordinary, ofBuyers] = [1, 2];

const describe = (player: Player, type: AllPeopleFund) => ({
  type,
  data: (groupbuyOrderConfig[type] ?? []).map(({ id }) => ({ id, status: taken(player)[`${type}.${id}`] ?? 0 })),
  value: purchasesOf(player, type),
});

/** Somebody has bought one of the offers: all on his server hear of it. */
export function countPurchase(player: Player, type: AllPeopleFund): void {
  const key = keyOf(player, type);
  const own = purchases(player.server);
  own[key] = (own[key] ?? 0) + 1;
  for (const other of player.server.playing) {
    if (other.serverId !== player.serverId) continue;
    other.push('sc_activity_update_groupbuy', { type, value: purchasesOf(player, type) });
    if (type === WELFAREFUND) tellBuyers(other);
  }
}

const tellBuyers = (player: Player) =>
  player.push('sc_welfare_grow_fund_count', { growfundcnt: purchasesOf(player, WELFAREFUND) });

function tell(player: Player): void {
  player.push('sc_activity_init_groupbuy', { groupbuys: kinds.map((kind) => describe(player, kind)) });
  tellBuyers(player);
}

/** Rewards for everybody when an offer was bought often enough. */
export const groupBuys: Feature = {
  requests: {
    cs_get_activity_groupbuy(player, { type = 0, id = 0 }) {
      const kind = type as AllPeopleFund;
      const stage = groupbuyOrderConfig[kind]?.find((one) => one.id === id) ?? player.refuse('奖励不存在');
      if (purchasesOf(player, kind) < stage.buyCount) player.refuse('购买人数不达标!');
      const before = taken(player)[`${kind}.${id}`] ?? 0;
      const fresh = (ordinary | (isBuyer[kind](player) ? ofBuyers : 0)) & ~before;
      if (!fresh) player.refuse('奖励已领取');
      give(player, [...(fresh & ordinary ? stage.reward : []), ...(fresh & ofBuyers ? stage.highreward : [])]);
      taken(player)[`${kind}.${id}`] = before | fresh;
      player.push('sc_activity_update_groupbuy', describe(player, kind));
    },
  },

  enter: tell,
  newDay: tell,
};
