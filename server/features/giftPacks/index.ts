import { conditionGifts, hoursOnOffer } from '../../../sample/giftPacks';
import { petBiographyConfig } from '../../../sample/tables/generals';
import {
  AssistancePackConfig,
  growgiftBaseConfig,
  growgiftConfig,
  NewLimitedPackConfig,
  StarLevelPackConfig,
} from '../../../sample/tables/giftPacks';
import { rowsOf } from '../../../src/config/tables';
import { GiftStatus } from '../../../src/shop/gift/packs/GiftStatus';
import { bundle } from '../../../src/shop/gift/packs/tables';
import type { Feature } from '../../game/feature';
import type { Player } from '../../game/Player';
import { levelOf } from '../character';
import { isOpen } from '../functions';
import { army } from '../generals/army';
import { campaign } from '../stage';
import { type Offer, type Pack, sellPacks } from './selling';

/** Nobody is offered packs before he knows what they are good for. */
const leastLevel = 20;
const isGrown = ({ actor }: Player): boolean => levelOf(actor) >= leastLevel;

/** The two numbers by which a pack is known. */
const keyOf = (group: number | string, type: number): string => `${group}_${type}`;
const numbersOf = (id: string) => id.split('_').map(Number) as [group: number, type: number];

const reached = { level: ({ actor }: Player) => levelOf(actor), stage: (player: Player) => campaign(player).stage };

const isBought = ({ bought }: Offer): boolean => bought.length > 0;
const flags = (count: number, parts: readonly number[]) =>
  Array.from({ length: count }, (_, at) => Number(parts.includes(at + 1)));

const conditions = sellPacks({
  name: 'conditionGifts',
  hours: hoursOnOffer.condition,
  packs: Object.entries(conditionGifts).flatMap(([group, { needs, gifts }]) =>
    gifts.map(({ from }, at): Pack => {
      const row = NewLimitedPackConfig[Number(group)]![at]!;
      return { id: keyOf(group, at + 1), parts: [row], isDue: (player) => reached[needs](player) >= from };
    }),
  ),
  canBuy: (offer) => !isBought(offer),
  tell(player, offers, newgift) {
    const datas = offers.map(([id, { until: endtime, bought, taken }]) => {
      const [index, type] = numbersOf(id);
      const status = taken.length ? GiftStatus.Taken : bought.length ? GiftStatus.Bought : GiftStatus.Offered;
      return { index, type, status, endtime, newgift };
    });
    player.push('sc_condition_update', { datas });
  },
});

const growth = sellPacks({
  name: 'growthPacks',
  hours: hoursOnOffer.growth,
  packs: rowsOf(growgiftBaseConfig).map(({ Id, openid = 0 }) => ({
    id: String(Id),
    parts: growgiftConfig[Id]!,
    isDue: (player) => isGrown(player) && isOpen(player, openid),
  })),
  canBuy: () => true,
  isGivenAtOnce: true,
  tell(player, offers) {
    const list = offers.map(([id, { until: endtime, bought }]) => {
      return { id: Number(id), buyData: flags(growgiftConfig[Number(id)]!.length, bought), endtime };
    });
    player.push('sc_gift_bag_init', { list });
  },
});

const assistance = sellPacks({
  name: 'assistancePacks',
  hours: hoursOnOffer.assistance,
  packs: rowsOf(AssistancePackConfig)
    .flat()
    .map((parts): Pack => {
      const { index: quality, type } = parts[0]!;
      const hasGeneral = (player: Player) =>
        Object.keys(army(player).known).some((kind) => petBiographyConfig[Number(kind)]?.quality === quality);
      return { id: keyOf(quality, type), parts, isDue: (player) => isGrown(player) && hasGeneral(player) };
    }),
  canBuy: ({ bought }, part) => !bought.length || (part !== bundle && !bought.includes(bundle)),
  tell(player, offers, newgift) {
    const datas = offers.map(([id, { until: endtime, bought, taken }]) => {
      const [quality, type] = numbersOf(id);
      const count = AssistancePackConfig[quality]![type - 1]!.length;
      const state = { rewardupflag: flags(count, bought), getrewardflag: flags(count, taken) };
      return { quality, type, isopen: 1, endtime, ...state };
    });
    player.push('sc_helpherogift_update', { datas, newgift });
  },
});

const stars = sellPacks({
  name: 'starPacks',
  hours: hoursOnOffer.stars,
  packs: rowsOf(StarLevelPackConfig).map((parts): Pack => {
    const { id } = parts[0]!;
    const hasStars = (player: Player) => Object.values(army(player).known).some(({ star }) => star >= id);
    return { id: String(id), parts, isDue: (player) => isGrown(player) && hasStars(player) };
  }),
  canBuy: (offer) => !isBought(offer),
  tell(player, offers, newgift) {
    const datas = offers.map(([id, { until: endtime, bought, taken }]) => {
      return { id: Number(id), buyindex: bought[0] ?? 0, rewardstatus: taken.length, endtime, newgift };
    });
    player.push('sc_supergeneral_update', { datas });
  },
});

/** Packs that are sold for a while to whoever has come far enough. */
export const giftPacks: readonly Feature[] = [
  {
    ...conditions.feature,
    requests: {
      cs_condition_getreward: (player, { index = 0, type = 0 }) => conditions.take(player, keyOf(index, type), 1),
    },
  },
  {
    ...growth.feature,
    requests: {
      cs_gift_bag_buy(player, { id = 0, index = 0 }) {
        const cost = growgiftConfig[id]?.[index - 1]?.gold;
        if (typeof cost !== 'object') return player.refuse('请先购买礼包');
        growth.buyFor(player, String(id), index, cost);
      },
    },
  },
  {
    ...assistance.feature,
    requests: {
      cs_helpherogift_getreward: (player, { quality = 0, type = 0, id = 0 }) =>
        assistance.take(player, keyOf(quality, type), id),
    },
  },
  {
    ...stars.feature,
    requests: {
      cs_supergeneral_getreward: (player, { id = 0 }) => stars.take(player, String(id)),
    },
  },
];
