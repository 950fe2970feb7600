import { type GiftOffer, giftOffers } from '../../sample/giftOffers';
import { SaveData } from '../../src/core/funcopen/savedSettings';
import { GodPieCondType, jade } from '../../src/shop/gift/offers/GodPieOffer';
import type { Feature } from '../game/feature';
import { newsFilter } from '../game/news';
import { type Player, slice } from '../game/Player';
import { daySeconds } from '../game/times';
import { exchange, ingots, item } from '../goods/trade';
import { character, levelOf } from './character';
import { countDeeds, ingotsSpent } from './deeds';
import { collect, sendRest } from './mail/rest';
import { recharges } from './recharges';

const { TYPE_02, TYPE_03, TYPE_04 } = GodPieCondType;

/** Offers begin by themselves from this level on, last this long, and come again after this time. */
const [neededLevel, lasting, period] = [20, 3 * daySeconds, 7 * daySeconds];

/** The offers run from `since` on; 0 before the first time. Payments and spending from before do not count. */
const offers = slice('giftOffers', () => ({
  since: 0,
  until: 0,
  paid: 0,
  spent: 0,
  /** The most that was paid at once, and what had been paid when that was last looked at. */
  single: 0,
  seen: 0,
  /** How often each gift was taken, by offer. */
  taken: {} as Record<string, number[]>,
}));

const takenOf = (player: Player, { payType, gid }: GiftOffer): number[] => {
  const { taken } = offers(player);
  return (taken[`${payType}.${gid}`] ??= []);
};

function progressOf(player: Player, offer: GiftOffer) {
  const { paid, spent, single } = offers(player);
  const sum = offer.condType === TYPE_02 ? countDeeds(player, ingotsSpent) - spent : recharges(player).total - paid;
  const getnum = offer.gifts.map((_, at) => takenOf(player, offer)[at] ?? 0);
  return { step: offer.condType ? sum : 0, steps: offer.gifts.map(() => single), getnum };
}

function describe(player: Player, offer: GiftOffer) {
  const { since: startTime, until: endTime } = offers(player);
  const { gifts, ...config } = offer;
  return {
    config: {
      ...config,
      startTime,
      endTime,
      showType: 1,
      awards: gifts.map(({ items, buycount = 1 }) => ({ items, buycount })),
      targets: gifts.map(({ target = 0 }) => target),
      prices: gifts.map(({ price = 0 }) => price),
      priceItems: gifts.map(({ costs = [] }) => ({ items: costs })),
    },
    info: progressOf(player, offer),
  };
}

const isRunning = (player: Player): boolean => offers(player).until > player.server.time;

function tellAll(player: Player): void {
  if (isRunning(player)) {
    player.push('sc_rechargew_shitinit', { initinfo: giftOffers.map((offer) => describe(player, offer)) });
  }
}

const tellProgress = (player: Player, offer: GiftOffer): void =>
  player.push('sc_rechargew_shitstep', { payType: offer.payType, gid: offer.gid, ...progressOf(player, offer) });

const allGifts = giftOffers.flatMap(({ payType, gid, gifts }) =>
  gifts.map((_, at) => ({ payType, gid, index: at + 1 })),
);

/** Once, when the offers end: what was reached comes by mail. */
function sendLeft(player: Player): void {
  const own = offers(player);
  if (!own.until) return;
  const reward = collect(player, Math.min(player.server.time, own.until - 1), { cs_rechargew_getawards: allGifts });
  own.until = 0;
  sendRest(player, '限时礼包', [{ reward }]);
}

function endInTime(player: Player): void {
  if (!isRunning(player)) sendLeft(player);
}

function begin(player: Player, seconds = lasting): void {
  sendLeft(player);
  const { time } = player.server;
  const paid = recharges(player).total;
  const spent = countDeeds(player, ingotsSpent);
  Object.assign(offers(player), { since: time, until: time + seconds, paid, spent, single: 0, seen: paid, taken: {} });
}

/** They come by themselves, to whoever has come far enough. */
function beginInTime(player: Player): void {
  const { server, actor } = player;
  if (!server.options.timetable || levelOf(actor) < neededLevel) return;
  const { since } = offers(player);
  if (since && since + period > server.time) return;
  begin(player);
  tellAll(player);
}

const isNews = newsFilter();

function follow(player: Player): void {
  const own = offers(player);
  if (!isRunning(player)) return;
  const { total } = recharges(player);
  own.single = Math.max(own.single, total - own.seen);
  own.seen = total;
  if (!isNews(player, [total, countDeeds(player, ingotsSpent)])) return;
  for (const offer of giftOffers) if (offer.condType) tellProgress(player, offer);
}

function take(player: Player, payType: number, gid: number, at: number): void {
  const present = isRunning(player) ? giftOffers : [];
  const offer = present.find((one) => one.payType === payType && one.gid === gid) ?? player.refuse('活动结束');
  const { target = 0, buycount = 1, price = 0, costs = [], items } = offer.gifts[at] ?? player.refuse('活动结束');
  const { step, steps, getnum } = progressOf(player, offer);
  if (getnum[at]! >= buycount) player.refuse('剩余次数不足！');
  if (offer.condType && (offer.condType === TYPE_03 ? steps[at]! : step) < target) player.refuse('条件不满足');
  const isMoney = offer.gtype === TYPE_02;
  const paid = isMoney ? ingots(price) : item(jade, price);
  exchange(player, price && (isMoney || offer.gtype === TYPE_04) ? [paid] : costs, items);
  takenOf(player, offer)[at] = getnum[at]! + 1;
  tellProgress(player, offer);
}

/** Offers of gifts that last for some days. */
export const giftOffering: Feature = {
  requests: {
    cs_rechargew_getawards: (player, { payType = 0, gid = 0, index = 0 }) => take(player, payType, gid, index - 1),
  },

  enter(player) {
    endInTime(player);
    tellAll(player);
    beginInTime(player);
  },
  tick: ({ playing }) => playing.forEach(endInTime),
  newDay: beginInTime,
  answered: follow,

  /** He is far with some of them. He has had enough of their opening by themselves. */
  veteran(player) {
    if (isRunning(player)) return;
    begin(player);
    const own = character(player);
    own.clientValue |= 1 << SaveData.SAVE_GOD_PIE;
    Object.assign(offers(player), { paid: recharges(player).total - 35, single: 30, spent: -450 });
    takenOf(player, giftOffers[0]!)[0] = 1;
    takenOf(player, giftOffers[3]!)[1] = 2;
  },

  commands: {
    /** The offers begin anew and last for so many minutes: `offers 5`; with 0 they end. */
    offers(player, minutes = 60) {
      begin(player, 60 * minutes);
      if (minutes) tellAll(player);
      else for (const { payType, gid } of giftOffers) player.push('sc_rechargew_shitclose', { payType, gid });
    },
  },
};
