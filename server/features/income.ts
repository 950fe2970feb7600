import { ChaptersCommonConfig } from '../../sample/tables/income';
import { ChapterRewardConfig } from '../../sample/tables/levels';
import type { RewardEntry } from '../../src/core/helpers/Util';
import { MoneyConst } from '../../src/core/money/MoneyConst';
import { vipSpecType } from '../../src/recharge/constants/vipSpecType';
import { GuideIndexDef } from '../../src/ui/navigation/constants/GuideIndexDef';
import type { Feature } from '../game/feature';
import { type Player, slice } from '../game/Player';
import { give, hasRoomFor, item, sumUp } from '../goods/trade';
import { character, levelOf } from './character';
import { noteDeed } from './deeds';
import { bonusOf } from './privileges';

const MINUTE = 60;
/** Idle income that a new player finds, in seconds. */
const GIFT = 40 * MINUTE;
/** After a shorter absence the income stays in the box, instead of being paid at the return. */
const ABSENCE = 10 * MINUTE;

/** What is found besides money, and after how many minutes each time. */
const finds = { 200001: 20, 200002: 60, 200011: 120 };

/** Server seconds: from when on it counts, and when the player left. */
const income = slice('income', () => ({ since: 0, left: 0 }));

/** What some minutes on the field bring at the player's level; `bonus` is a share of the experience. */
export function incomeOf(player: Player, minutes: number, bonus = 0): RewardEntry[] {
  const { expEff = 0, goldEff = 0, expEff1 = 0, qingBao = 0 } = ChapterRewardConfig[levelOf(player.actor)] ?? {};
  const money = (id: number, perHour: number) => ({ type: 0, id, count: Math.floor((perHour * minutes) / 60) });
  return sumUp([
    money(MoneyConst.exp, expEff * (1 + bonus)),
    money(MoneyConst.gold, goldEff),
    money(MoneyConst.SoldierExp, expEff1),
    money(MoneyConst.qingbao, qingBao),
    ...Object.entries(finds).map(([id, every]) => item(Number(id), Math.floor(minutes / every))),
  ]);
}

/** Minutes that count: there is no room for more than some hours. */
function minutesOf(player: Player): number {
  const passed = Math.floor((player.server.time - income(player).since) / MINUTE);
  return Math.min(ChaptersCommonConfig.drop_times, passed);
}

function tell(player: Player): void {
  player.push('sc_raid_chapter_drop_times', { droptimes: income(player).since });
}

/** Pays everything. The client sets its timer by the last payment, so the money is sent before the new time. */
function payOut(player: Player, rewards: readonly RewardEntry[], offlineTime?: number): void {
  const { level: lvbefore } = character(player);
  give(player, rewards);
  const { level: lvafter, exp } = character(player);
  const away = offlineTime === undefined ? {} : { offlineTime };
  player.push('sc_raid_chapter_offline_reward', { ...away, lvbefore, lvafter, exp, rewards: [...rewards] });
  income(player).since = player.server.time;
}

/** The income so far. A privilege adds a part, as if more time had passed. */
const pile = (player: Player): RewardEntry[] =>
  incomeOf(player, minutesOf(player) * (1 + bonusOf(player, vipSpecType.offineReward)));

/** What the player's figures earn on their field, until he takes it, comes back, or there is no more room. */
export const idleIncome: Feature = {
  requests: {
    cs_raid_chapter_offline_reward(player) {
      if (minutesOf(player) < ChaptersCommonConfig.state_times[1]!) player.refuse(ChaptersCommonConfig.tips);
      payOut(player, pile(player));
      noteDeed(player, GuideIndexDef.GUIDE_1010);
      tell(player);
    },
  },

  enter(player) {
    const own = income(player);
    const { time } = player.server;
    own.since ||= time - GIFT;
    const rewards = pile(player);
    const wasAway = own.left > 0 && time - own.left >= ABSENCE;
    if (wasAway && hasRoomFor(player, rewards)) payOut(player, rewards, minutesOf(player) * MINUTE);
    tell(player);
  },

  leave(player) {
    income(player).left = player.server.time;
  },

  commands: {
    /** As if so many minutes had passed since the last payment. */
    idle(player, minutes = ChaptersCommonConfig.drop_times) {
      income(player).since = player.server.time - minutes * MINUTE;
      tell(player);
    },
  },
};
