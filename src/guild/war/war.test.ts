/*
 * Checks the rules of `GuildWarModel` against a test kernel. The tests push server messages and
 * then look at the model's answers, at the toasts and at what was sent back. Each test starts with
 * a new kernel and model, so a phase or fight count from one does not reach the next.
 */
import { beforeEach, expect, it } from 'vitest';
import { sampleTables } from '../../../sample/build';
import { setTables } from '../../config/testing';
import { GG } from '../../core/registry/GG';
import { type Kernel, startKernel } from '../../core/testing';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import { GuildWarModel, GuildWarState } from './GuildWarModel';

const { NoStart, Prepare, Match, GetBox, End } = GuildWarState;
const { sc_guildbattle_status_info, sc_guildbattle_player_info } = S2cProtocol;
/**
 * Ids of the player and the player's guild; the messages below use them to make the player a
 * participant.
 */
const [me, guild] = [12, 3];
let kernel: Kernel;
let model: GuildWarModel;

/**
 * Unless told otherwise, the player's guild is among those that joined.
 */
const enterPhase = (status: GuildWarState, joinlist = [guild]) =>
  kernel.server.push(sc_guildbattle_status_info, { status, joinlist });
const members = (...ids: number[]) => ids.map((playerid) => ({ playerid, curstar: 3 }));

beforeEach(() => {
  // Tables and player must be in place before the model reads its config and receives messages.
  setTables(sampleTables);
  kernel = startKernel();
  Object.assign(GG, { actorModel: { actorID: me, guildID: guild } });
  model = GG.GuildWarModel = new GuildWarModel();
  model.InitConfig();
});

// The words in the last two columns appear in the test's title; an empty one stands for false.
it.each([
  [NoStart, false, '', ''],
  [Prepare, false, '', ''],
  [Match, true, 'fight', ''],
  [GetBox, true, '', 'box'],
  [End, false, '', ''],
])('in phase %i the war is open: %s, and the player can do: %s%s', (status, isOpen, fight, box) => {
  enterPhase(status);
  kernel.server.push(S2cProtocol.sc_guildbattle_base_info, { offlist: members(me) });
  // One fight is left in all five phases, so the expected differences come from the phase alone.
  kernel.server.push(sc_guildbattle_player_info, { fightcnt: 1 });
  expect([model.IsGuildWarOpen(), model.LMWarRedPoint(), model.LMWarBoxRedPoint()]).toEqual([
    isOpen,
    fight !== '',
    box !== '',
  ]);
  // Once this message has come, neither red point may show, not even in the phases that had one
  // before.
  kernel.server.push(sc_guildbattle_player_info, { boxindex: 2 });
  expect([model.LMWarRedPoint(), model.LMWarBoxRedPoint()]).toEqual([false, false]);
});

// Each attack meets the next hurdle: no battle, then no place among the participants, then no
// fights left. The fourth passes them all.
it('only those who take part can attack, while the battles last and fights are left', () => {
  const attack = () => model.ChallengePlayer(30, 2);
  attack();
  enterPhase(Match);
  attack();
  kernel.server.push(S2cProtocol.sc_guildbattle_base_info, { offlist: members(me) });
  attack();
  expect(kernel.toasts).toEqual(['比赛已结束', '没有参赛资格', '挑战次数不足']);
  // A refused attack must end in its toast and send nothing to the server.
  expect(kernel.server.sent).toEqual([]);
  kernel.server.push(sc_guildbattle_player_info, { fightcnt: 2 });
  attack();
  expect(kernel.server.sent).toMatchObject([
    { id: C2sProtocol.cs_guildbattle_fight, record: { targetid: 30, index: 2 } },
  ]);
});

it('strongholds stand in the order of their ids; changes add none', () => {
  // The defenders arrive as 30, 7, 21 and are expected as 7, 21, 30.
  kernel.server.push(S2cProtocol.sc_guildbattle_base_info, { offlist: members(me), deflist: members(30, 7, 21) });
  // Players 7 and 12 are known and change their stars; 99 is in neither list and must not turn up.
  kernel.server.push(S2cProtocol.sc_guildbattle_update_player, {
    playerlist: [{ playerid: 7, curstar: 1 }, { playerid: me, curstar: 0 }, { playerid: 99 }],
  });
  // True asks for the defenders' list, false for the one with the player in it.
  const stars = (isEnemy: boolean) => model.GetWarMemList(isEnemy).map(({ playerid, curstar }) => [playerid, curstar]);
  expect(stars(true)).toEqual([
    [7, 1],
    [21, 3],
    [30, 3],
  ]);
  expect(stars(false)).toEqual([[me, 0]]);
});
