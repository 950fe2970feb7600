import { beforeEach, expect, test } from 'vitest';
import { monthCardId } from '../../sample/payTiers';
import { OverlordSegmentconfig } from '../../sample/tables/arena';
import { GuildPeachRewardConfig } from '../../sample/tables/guild';
import { tttRankTargetConfig } from '../../sample/tables/ladders';
import { attackwuchaoLeagueRankConfig, attackwuchaoPersonalRankConfig } from '../../sample/tables/nightAttack';
import { ProgressCrazyRechargeConfig } from '../../sample/tables/race';
import { FirstRechargeConfig } from '../../sample/tables/rechargeRewards';
import { SignDayawardConfig } from '../../sample/tables/signing';
import { NewMonthCardConfig } from '../../sample/tables/welfareCards';
import { rowsOfDay } from '../../src/activity/open_server/today';
import type { RewardEntry } from '../../src/core/helpers/Util';
import { MoneyConst } from '../../src/core/money/MoneyConst';
import { battleOf } from '../battle/hall';
import type { GameServer } from '../game/GameServer';
import type { Player } from '../game/Player';
import { itemCount } from '../goods/bag';
import { sumUp } from '../goods/trade';
import { createTestServer, mondayNoon, readyForBoss, TestClient } from '../testing';
import { runs } from './activities/calendar';
import { OwnActivity } from './activities/own';
import { amountOf } from './actor';
import { nights } from './dungeons/events/nightAttack';
import { towers } from './dungeons/ladders/progress';
import { feastOf, offerFor } from './guild/feast';
import { guildWith } from './guild/state';
import { mailbox } from './mail/box';

let now: number;
let server: GameServer;
let client: TestClient;
const player = () => server.findPlayer('tester')!;
const mailsOf = (title: string) => mailbox(player()).mails.filter((mail) => mail.title === title);
function passDays(days: number): void {
  now += days * 86_400_000;
  server.tick();
}

beforeEach(() => {
  now = mondayNoon;
  server = createTestServer({ masters: ['tester'], now: () => now });
  server.tick();
  client = TestClient.enter(server);
  client.command('level 80', 'guild');
});

test.each<
  [what: string, title: string, begin: (player: Player) => void, days: number, rewards: readonly RewardEntry[]]
>([
  [
    'days of a card without a visit, after the first was taken',
    '月卡奖励补发',
    () => {
      client.command(`buy ${monthCardId}`);
      client.request('cs_welfare_got_month_reward', { type: 1 });
    },
    40,
    sumUp(NewMonthCardConfig[1]!.reward, 29),
  ],
  [
    'all sums that a recharge has reached in the race of its day',
    '冲榜奖励补发',
    () => client.command('recharge 648'),
    1,
    rowsOfDay(ProgressCrazyRechargeConfig, 1).flatMap(({ reward = [] }) => reward),
  ],
  [
    'the signatures of who has recharged',
    '签到奖励补发',
    () => client.command('recharge 6'),
    1,
    sumUp(SignDayawardConfig[1]![0]!.reward, 2),
  ],
  [
    'sums of recharges whose window has closed',
    '累计充值奖励补发',
    () => client.command('recharge 3', 'day 1', 'recharge 3', 'day 5'),
    1,
    FirstRechargeConfig[1]!.item,
  ],
  [
    'a place in the ranking of a tower',
    '遁书塔排行奖励',
    (own) => void (towers(own).book.top = 3),
    7,
    tttRankTargetConfig[1]!.rankReward,
  ],
  [
    'places of a player and his guild at night',
    '夜袭乌巢奖励',
    (own) => {
      client.request('cs_nightattackwc_rank', { ranktype: 1 });
      Object.assign(nights(own), { day: server.openDay, points: 30 });
    },
    1,
    [...attackwuchaoPersonalRankConfig[1]!.rankReward, ...attackwuchaoLeagueRankConfig[1]!.rankReward],
  ],
  [
    'a box of the guild’s feast',
    '蟠桃宴宝箱补发',
    (own) => {
      client.request('cs_guild_peach_info');
      const guild = guildWith(own)!;
      while (feastOf(server, guild).exp < GuildPeachRewardConfig[1]!.exp) offerFor(server, guild, '孙权', 1);
    },
    1,
    GuildPeachRewardConfig[1]!.reward,
  ],
  [
    'the first stage of the ladder, for who has lost',
    '赛季段位奖励',
    () => {
      client.request('cs_arenaking_match');
      client.request('cs_arenaking_fight');
      battleOf(player())!.end(false);
      client.request('cs_raid_exit_raid');
    },
    7,
    OverlordSegmentconfig[1]!.reward,
  ],
])('%s: by mail, once', (_, title, begin, days, rewards) => {
  begin(player());
  client.close();
  passDays(days);
  client = TestClient.enter(server);
  passDays(1);
  client.close();
  client = TestClient.enter(server);
  expect(mailsOf(title).map((mail) => mail.rewards)).toEqual([sumUp(rewards)]);
});

test('prizes of draws that were paid come at the end of their activities', () => {
  const [wishes, prayers, prize, prayed] = [701, 1701, 1_001_011, 2];
  const stateIn = (id: number) => new OwnActivity(player(), runs(server).get(id)!).state;
  Object.assign(stateIn(wishes), { drawn: 65, extra: prize });
  Object.assign(stateIn(prayers), { progress: 50 });
  const before = itemCount(player(), prize);
  passDays(61);
  passDays(1);
  expect(itemCount(player(), prize) - before).toBe(2 + prayed);
});

test('the levels of a season’s pass are worth something once, also for who asks while he fights over its end', () => {
  passDays(27);
  client.command('pass 5');
  readyForBoss(server);
  client.request('cs_raid_pk_boss');
  battleOf(player())!.kind.seconds = Infinity;
  passDays(1);
  expect(mailsOf('战令奖励补发')).toHaveLength(1);
  expect(client.refusalOf('cs_order_got_lv_reward', { type: 2 })).toBe('没有可领取奖励');
});

test('a card that was bought leaves the recharges that have earned another one', () => {
  const charged = () => client.last('sc_welfare_info')?.cardrecharge;
  client.command('recharge 30', `buy ${monthCardId}`);
  expect([charged(), client.last('sc_welfare_info')?.month]).toEqual([30, 30]);
});

test('on Mondays the supplies of the conquest are filled up, and nobody loses what he has bought', () => {
  client.request('cs_plunderCity_enter');
  client.command(`money ${MoneyConst.GRAIN} 500`, `money ${MoneyConst.ARMYORDER} -4`);
  const held = () => [MoneyConst.GRAIN, MoneyConst.ARMYORDER].map((id) => amountOf(player(), id));
  expect(held()).toEqual([800, 6]);
  client.pushes.length = 0;
  passDays(7);
  expect(held()).toEqual([800, 10]);
  expect(client.pushes).toContainEqual({ name: 'gold_change', body: { type: MoneyConst.ARMYORDER, value: 10 } });
});
