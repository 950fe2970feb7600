/*
 * Checks the battle statistics by pushing damage messages through a test fight and reading the
 * sums, the lists and the ranking that follow. Each test starts with a fresh arena battle: the own
 * player and general 11 against the enemy general 12, with a monster 13 besides. A last table of
 * cases covers how many sides a kind of battle shows.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { general, monster } from '../../../../sample/battle';
import { sampleTables } from '../../../../sample/build';
import { FightHurtType } from '../../../battle/constants/battle';
import { FightType } from '../../../battle/constants/FightType';
import { ThingCamp } from '../../../battle/constants/things';
import { own } from '../../../battle/testing';
import { GG } from '../../../core/registry/GG';
import { S2cProtocol } from '../../../net/ids/s2c';
import { startFight, type TestFight } from '../../model/testing';
import { BattleStatisticsAssist, ResultBattleStatisticsType } from '../BattleStatisticsAssist';
import { rankFighters } from './PVPResultRankComp';

const { GeneralSkill, CombSKill, DunShuSkill, Player } = ResultBattleStatisticsType;
/**
 * Spread into a general, this puts it on the other side; generals without it count as the own side
 * in these tests.
 */
const enemy = { playerid: 9, camp: ThingCamp.Red };
let game: TestFight;

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  game = startFight(sampleTables);
  game.enter({ fbType: FightType.Arena });
  // Just skill 31 has an index. Its damage is expected under DunShuSkill below, that of skill 21
  // under CombSKill.
  const skills = [1, 21, 31].map((id) => ({ id, index: id === 31 ? 1 : undefined }));
  const player = { handler: 1, playerid: own, type: 0, camp: ThingCamp.Blue, attrs: [100, 100], skills };
  game.arrive(
    player,
    general(11, 0, 0, { cfgid: 1101 }),
    general(12, 0, 0, { ...enemy, cfgid: 1102 }),
    monster(13, 0, 0),
  );
});

/**
 * Negative damage is a blow and positive damage is healing, as the sums below show. The handler is
 * the one who acts.
 */
const hit = (handler: number, target: number, damage: number, skill = 1, type = FightHurtType.Normal) =>
  game.server.push(S2cProtocol.sc_scene_entity_damage, { handler, target, damage, realval: 0, skill, type });

it('adds up what counts, by fighter, skill and side', () => {
  hit(11, 12, -300);
  // Must not count: the general ends with 300, not 600, as this blow lands on the monster.
  hit(11, 13, -300);
  hit(11, 1, 50);
  // Healing of the type Blood is left out too, so Heal stays at 50 and the value for the best is
  // 300 + 50 = 350.
  hit(11, 11, 70, 1, FightHurtType.Blood);
  // The player's two skills count twice: 200 and 10 under their own kinds, and together as 210 for
  // the player.
  hit(1, 12, -200, 21);
  hit(1, 12, -10, 31);
  hit(12, 11, -5);
  // Nobody has the handler 99, so this blow must not be added to the 5 of the enemy general.
  hit(99, 11, -5);
  const statistics = game.fight.GetBattleStatisticsAssist();
  const map = statistics.GetSelfMap();
  const [zhao, player] = [map[GeneralSkill]![1101]!, map[Player]![16]!];
  expect([zhao.Atk, zhao.Heal, zhao.GetMvpNum(), player.Atk]).toEqual([300, 50, 350, 210]);
  expect([map[CombSKill]![21]!.CombAtk, map[DunShuSkill]![31]!.CombAtk]).toEqual([200, 10]);
  expect([statistics.GetOtherMap()[GeneralSkill]![1102]!.Atk, statistics.GetSelfMaxNum()]).toEqual([5, 350]);
});

it('shows generals who come later too, and forgets all with the next battle', () => {
  const statistics = game.fight.GetBattleStatisticsAssist();
  const list = statistics.GetSelfDataList();
  // The same array comes back as long as nobody new arrives; the panel beside the battle relies on
  // this to keep its sorted order.
  expect(statistics.GetSelfDataList()).toBe(list);
  game.arrive(general(14, 0, 0, { cfgid: 1103 }));
  hit(14, 12, -900);
  expect([statistics.GetSelfDataList().map(({ id }) => id), statistics.GetSelfMaxNum()]).toEqual([[1101, 1103], 900]);
  game.fight.finishFight();
  // The end of a battle keeps the sums for the result windows; entering the next one clears them.
  expect(statistics.GetSelfMaxNum()).toBe(900);
  game.enter();
  expect(statistics.GetSelfMap()).toEqual({});
});

it('ranks the five of both sides who dealt most', () => {
  hit(11, 12, -300);
  hit(12, 11, -400);
  // Both sides report the same three ids, which shows that amounts are looked up by side: 1102 has
  // 400 for the enemy and 0 for the own side. Of seven fighters five remain, and those with 0 keep
  // their order, own side first.
  const hero = [{ id: 1101 }, { id: 1102 }, { id: 1103 }];
  const ranking = rankFighters({ hero, role: { sex: 0 } }, { hero });
  expect(ranking.map(({ isSelf, atk, general: of }) => [isSelf, atk, of?.id])).toEqual([
    [false, 400, 1102],
    [true, 300, 1101],
    [true, 0, undefined],
    [true, 0, 1102],
    [true, 0, 1103],
  ]);
});

// Stage 1 of FBoss differs before and after the battle, stage 2 shows one side even afterwards,
// and an undefined kind shows none.
it.each([
  [FightType.FBoss, 1, false, 1],
  [FightType.FBoss, 1, true, 0],
  [FightType.FBoss, 2, true, 1],
  [FightType.Arena, 1, true, 2],
  [FightType.Exp, 9, true, 0],
  [undefined, 9, true, 0],
])('kind %s at stage %s, after the battle: %s, shows %s sides', (kind, stage, isAfter, sides) => {
  GG.UserFb.guanqiaID = stage;
  expect(BattleStatisticsAssist.IsShowTypeByFBType(kind, isAfter)).toBe(sides);
});
