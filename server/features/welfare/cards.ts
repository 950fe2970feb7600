import { monthCardId } from '../../../sample/payTiers';
import { lifetimeCardId, PayItemsConfig } from '../../../sample/tables/payItems';
import { WelfareBaseConfig } from '../../../sample/tables/welfare';
import { LifeLongRewardConfig, NewMonthCardConfig } from '../../../sample/tables/welfareCards';
import type { Feature, PushBody } from '../../game/feature';
import { type Player, slice } from '../../game/Player';
import type { Owner } from '../../game/terms';
import { give } from '../../goods/trade';
import { levelOf } from '../character';
import { sendMail } from '../mail/box';
import { collectDays, sendRest } from '../mail/rest';
import { recharges } from '../recharges';

/** The monthly card has one level: while it runs, the list of recharges offers no other. */
const lastLevel = 3;
/** Days for which a monthly card runs. */
const span = 30;

/** `counted`: of the recharges those that have earned a card. `end` is the first open day without it. */
const newCard = () => ({ counted: 0, end: 0, takenOn: 0, claims: 0 });
const monthly = slice('monthlyCards', () => ({ 1: newCard(), 2: newCard() }));
type Card = ReturnType<typeof newCard>;

/** From the day on which it was activated. */
function daysLeft({ server }: Pick<Player, 'server'>, { end }: Card): number {
  const left = end - server.openDay;
  return left > span ? 0 : Math.max(0, left);
}
const chargedFor = (player: Player, card: Card): number => recharges(player).total - card.counted;

export const hasMonthCard = (owner: Owner): boolean => daysLeft(owner, monthly(owner)[1]) > 0;
export const hasGreatCard = (owner: Owner): boolean => daysLeft(owner, monthly(owner)[2]) > 0;

/** The cards for life. `levels`: rewards of the one that was taken. `paidDays`: days of the greatest that were paid. */
const forLife = slice('lifeCards', () => ({
  isActive: false,
  levels: [] as number[],
  hasGreatest: false,
  paidDays: 0,
}));

function cardOf(player: Player, type: number): Card {
  if (type !== 1 && type !== 2) player.refuse('月卡不存在');
  return monthly(player)[type];
}

function begin({ server }: Player, card: Card): void {
  card.end = server.openDay + span;
}

function activate(player: Player, type: number): void {
  const card = cardOf(player, type);
  if (daysLeft(player, card)) player.refuse('月卡已激活');
  if (chargedFor(player, card) < NewMonthCardConfig[type]!.money) player.refuse('累计充值不足');
  card.counted = recharges(player).total;
  begin(player, card);
}

function takeDay(player: Player, type: number): void {
  const card = cardOf(player, type);
  const { openDay } = player.server;
  if (!daysLeft(player, card)) player.refuse('月卡未激活');
  if (card.takenOn >= openDay) player.refuse('已领取过');
  const { reward, reward2 = [], reward3 = [] } = NewMonthCardConfig[type]!;
  const once = [reward2, reward3][card.claims] ?? [];
  give(player, [...reward, ...once.slice(0, 1)]);
  card.takenOn = openDay;
  card.claims++;
}

function payMissed(player: Player): void {
  const reward = Object.entries(monthly(player)).flatMap(([type, { takenOn, end }]) => {
    return collectDays(player, Math.max(takenOn + 1, end - span), {
      cs_welfare_got_month_reward: [{ type: Number(type) }],
    });
  });
  sendRest(player, '月卡奖励', [{ reward }]);
}

/** The greatest card pays for each day since the player's first one, whenever he bought it. */
const daysPlayed = ({ server, actor }: Player): number => server.daysSince(actor.createdAt);

function payForLife(player: Player): void {
  const own = forLife(player);
  const missing = daysPlayed(player) - own.paidDays;
  if (own.hasGreatest && missing > 0) {
    const rewards = NewMonthCardConfig[3]!.reward1!.map((entry) => ({ ...entry, count: entry.count * missing }));
    sendMail(player.server, player.actor, { title: '至尊终身卡', text: `主公，这是${missing}天的奖励。`, rewards });
    own.paidDays = daysPlayed(player);
  }
  player.push('sc_permanent_card_info', {
    status: Number(own.hasGreatest),
    daycnt: own.paidDays || daysPlayed(player),
  });
}

function payCards(player: Player): void {
  payMissed(player);
  payForLife(player);
}

function describe(player: Player): PushBody<'sc_welfare_info'> {
  const { 1: month, 2: great } = monthly(player);
  const { isActive, levels, hasGreatest } = forLife(player);
  const isTaken = ({ takenOn }: Card) => Number(takenOn === player.server.openDay);
  return {
    month: daysLeft(player, month),
    moncardlv: lastLevel,
    cardrecharge: chargedFor(player, month),
    cardrewardflag: isTaken(month),
    month2: daysLeft(player, great),
    cardrecharge2: chargedFor(player, great),
    cardrewardflag2: isTaken(great),
    monthcardfirst: Number(great.claims > 0),
    monthcardsecond: Number(great.claims > 1),
    forevercard: Number(hasGreatest),
    week: 0,
    lifelong: Number(isActive),
    lifelongreward: levels,
  };
}

/** Cards that pay for having recharged, day after day or by level. */
export const welfareCards: Feature = {
  welfare: describe,
  enter: payCards,
  newDay: payCards,

  requests: {
    cs_welfare_active_month_card: (player, { type = 0 }) => activate(player, type),

    cs_welfare_got_month_reward(player, { type = 0 }) {
      takeDay(player, type);
      return { ret: true };
    },

    cs_welfare_active_lift_card(player) {
      const own = forLife(player);
      if (own.isActive) player.refuse('终身卡已激活');
      if (recharges(player).total < WelfareBaseConfig.lifecardrecharge!) player.refuse('累计充值不足');
      own.isActive = true;
    },

    cs_welfare_got_life_long_reward(player, { id = 0 }) {
      const own = forLife(player);
      const row = LifeLongRewardConfig[id] ?? player.refuse('奖励不存在');
      if (!own.isActive) player.refuse('终身卡未激活');
      if (levelOf(player.actor) < row.level) player.refuse('未达成条件');
      if (own.levels.includes(id)) player.refuse('已领取过');
      give(player, row.reward);
      own.levels.push(id);
      return { ret: true, rewards: own.levels };
    },
  },

  /** The greatest card is only for those whose greater monthly one runs. */
  paid(player, payId) {
    // Its ingots come as with every recharge.
    const { 1: card } = monthly(player);
    if (payId === monthCardId && !hasMonthCard(player)) {
      begin(player, card);
      // What was recharged before still counts for an earned one.
      card.counted += PayItemsConfig[payId]!.cash;
    }
    const own = forLife(player);
    if (payId !== lifetimeCardId || own.hasGreatest || !daysLeft(player, monthly(player)[2])) return false;
    own.hasGreatest = true;
    sendMail(player.server, player.actor, {
      title: '至尊终身卡',
      text: '主公，至尊终身卡已激活，特奉上贺礼。',
      rewards: NewMonthCardConfig[3]!.reward,
    });
    payForLife(player);
    return true;
  },

  veteran(player) {
    const { openDay } = player.server;
    Object.assign(monthly(player)[1], { end: openDay + 18, claims: 12, takenOn: openDay - 1 });
  },
};
