import { SignComboConfig, SignDayawardConfig } from '../../../sample/tables/signing';
import { SignKind } from '../../../src/recharge/constants/SignKind';
import type { Feature } from '../../game/feature';
import type { GameServer } from '../../game/GameServer';
import { type Player, slice } from '../../game/Player';
import { renewing } from '../../game/terms';
import { give } from '../../goods/trade';
import { nobilityOf } from '../character';
import { eachOf, untaken } from '../mail/rest';
import { rechargedOn } from '../recharges';

/** `signedOn` and `rewardedOn` are open days of the server, `day` the present one, `box` the signatures of the last box. */
const empty = { month: '', days: 0, signedOn: 0, rewardedOn: 0, box: 0 };

const dateOf = (server: GameServer): Date => new Date(1000 * server.today);

function monthOf(server: GameServer): string {
  const date = dateOf(server);
  return `${date.getFullYear()}-${date.getMonth() + 1}`;
}

const signatures = Array.from({ length: 31 }, (_, at) => ({ rewardType: SignKind.Day, index: at + 1 }));
const boxes = eachOf(SignComboConfig, (index) => ({ rewardType: SignKind.Box, index }));

/** The player's signatures of this month. */
const own = renewing(
  slice('signatures', () => ({ ...empty, day: 0 })),
  {
    isOver: ({ day }, { server }) => day !== server.openDay,
    begin(record, { server }) {
      const month = monthOf(server);
      if (record.month !== month) Object.assign(record, empty, { month });
      record.day = server.openDay;
    },
    /** Whoever has recharged has paid for the day. Boxes can be taken until the month is over. */
    owed(owner, { month }, day) {
      const claims = [
        ...(rechargedOn(owner, day) ? signatures : []),
        ...(month === monthOf(owner.server) ? [] : boxes),
      ];
      untaken('签到奖励', { cs_welfare_signin_req: claims })(owner, undefined, day);
    },
  },
);

const hasSigned = (player: Player): boolean => own(player).signedOn === player.server.openDay;
const hasSecond = (player: Player): boolean => own(player).rewardedOn === player.server.openDay;
const dayToSign = (player: Player): number => own(player).days + (hasSigned(player) ? 0 : 1);

function tell(player: Player): void {
  player.push('sc_welfare_signin_info', {
    oversign: own(player).days,
    cansign: dayToSign(player),
    totalreward: own(player).box,
    rechargesign: Number(hasSecond(player)),
  });
}

/** Signs today. The same request then takes today's reward for recharging. */
function signDay(player: Player, day: number): void {
  const record = own(player);
  const { openDay } = player.server;
  const row = SignDayawardConfig[dateOf(player.server).getMonth() + 1]?.[day - 1];
  if (!row || day !== dayToSign(player)) player.refuse('只能签到当天');
  if (!hasSigned(player)) {
    const isDouble = row.guizu !== undefined && nobilityOf(player.actor) >= Number(row.guizu);
    give(player, row.reward, isDouble ? 2 : 1);
    Object.assign(record, { days: day, signedOn: openDay });
    return;
  }
  if (hasSecond(player)) player.refuse('今日已签到');
  if (!rechargedOn(player)) player.refuse('当天充值任意金额可额外获得一次奖励');
  give(player, row.reward);
  record.rewardedOn = openDay;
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
