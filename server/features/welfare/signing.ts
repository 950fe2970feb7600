import { SignComboConfig, SignDayawardConfig } from '../../../sample/tables/signing';
import { SignKind } from '../../../src/recharge/constants/SignKind';
import type { Feature } from '../../game/feature';
import type { GameServer } from '../../game/GameServer';
import { type Player, slice } from '../../game/Player';
import { dailySlice, renewing } from '../../game/terms';
import { give } from '../../goods/trade';
import { nobilityOf } from '../character';
import { eachOf, untaken } from '../mail/rest';
import { rechargedOn } from '../recharges';

const dateOf = (server: GameServer): Date => new Date(server.milliseconds);

function monthOf(server: GameServer): string {
  const date = dateOf(server);
  return `${date.getFullYear()}-${date.getMonth() + 1}`;
}

/** The player's signatures of this month, and those of the last box that he took. */
const own = renewing(
  slice('signatures', () => ({ month: '', days: 0, box: 0 })),
  {
    isOver: ({ month }, { server }) => month !== monthOf(server),
    begin: (record, { server }) => Object.assign(record, { month: monthOf(server), days: 0, box: 0 }),
    owed: untaken('签到宝箱', {
      cs_welfare_signin_req: eachOf(SignComboConfig, (row) => ({
        rewardType: SignKind.Box,
        index: SignComboConfig[row]!.times,
      })),
    }),
  },
);

const days = Array.from({ length: 31 }, (_, at) => at + 1);
const sendSigned = untaken('签到奖励', {
  cs_welfare_signin_req: days.map((index) => ({ rewardType: SignKind.Day, index })),
});

/** Whoever has recharged on a day has paid for its rewards. */
const today = dailySlice(
  'signedToday',
  () => ({ hasSigned: false, hasSecond: false }),
  (owner, last, day) => {
    if (rechargedOn(owner, day)) sendSigned(owner, last, day);
  },
);

const dayToSign = (player: Player): number => own(player).days + (today(player).hasSigned ? 0 : 1);

function tell(player: Player): void {
  player.push('sc_welfare_signin_info', {
    oversign: own(player).days,
    cansign: dayToSign(player),
    totalreward: own(player).box,
    rechargesign: Number(today(player).hasSecond),
  });
}

/** Signs today. The same request then takes today's reward for recharging. */
function signDay(player: Player, day: number): void {
  const state = today(player);
  const row = SignDayawardConfig[dateOf(player.server).getMonth() + 1]?.[day - 1];
  if (!row || day !== dayToSign(player)) player.refuse('只能签到当天');
  if (!state.hasSigned) {
    const isDouble = row.guizu !== undefined && nobilityOf(player.actor) >= Number(row.guizu);
    give(player, row.reward, isDouble ? 2 : 1);
    own(player).days = day;
    state.hasSigned = true;
    return;
  }
  if (state.hasSecond) player.refuse('今日已签到');
  if (!rechargedOn(player)) player.refuse('当天充值任意金额可额外获得一次奖励');
  give(player, row.reward);
  state.hasSecond = true;
}

/** Boxes are taken in their order, so that none is passed over. */
function takeBox(player: Player, times: number): void {
  const record = own(player);
  const next = Object.values(SignComboConfig).find((row) => row!.times > record.box);
  if (!next || next.times !== times) player.refuse('请先领取前面的奖励');
  if (record.days < times) player.refuse('未达成条件');
  give(player, next.reward);
  record.box = times;
}

/** One signature a day, and boxes for many in a month. */
export const signing: Feature = {
  requests: {
    cs_welfare_signin_req(player, { rewardType = 0, index = 0 }) {
      if (rewardType === SignKind.Day) signDay(player, index);
      else if (rewardType === SignKind.Box) takeBox(player, index);
      else player.refuse('无法补签');
      // The client shows with the reply what has changed.
      tell(player);
      return { ret: true, rewardType };
    },
  },

  enter: tell,
  newDay: tell,

  veteran(player) {
    const { server } = player;
    const days = Math.min(dateOf(server).getDate() - 1, 16);
    Object.assign(own(player), { days, box: days >= 7 ? 7 : 0 });
    tell(player);
  },
};
