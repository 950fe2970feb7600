/*
 * Plays the server for RoleMgr. The socket's Rpc is replaced by one that stores each request in
 * sent together with its reply function, so a test decides when and with what result the server
 * answers. Window openings, closings and the bounds of a muted stretch go into windows, which
 * therefore shows their order; what reaches the launcher is read from host.calls. Everything is
 * built anew before each test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { launcher } from '../host/launcher';
import { startTestHost, type TestHost } from '../host/testLauncher';
import { GG } from '../registry/GG';
import { startKernel } from '../testing';
import { type AccountReply, RoleMgr } from './RoleMgr';
import { MainScene, SceneManager } from './SceneManager';

let host: TestHost;
let roles: RoleMgr;
let sent: { id: number; record: object; reply: (record: object) => void }[];
let windows: string[];
const CREATE = 4;
const ENTER = 3;

beforeEach(() => {
  startKernel();
  host = startTestHost();
  sent = [];
  windows = [];
  for (const method of ['log', 'warn'] as const) vi.spyOn(console, method).mockImplementation(() => {});
  Object.assign(GG, {
    GameSocket: {
      bShowLog: false,
      CheckAccount: vi.fn(),
      follow: vi.fn(),
      resume: vi.fn(),
      // Runs at once between two marks, so a test can tell what happened while the socket was
      // muted.
      mute(run: () => void) {
        windows.push('mute');
        run();
        windows.push('heard');
      },
      // push returns the new length, so this is true: the request counts as sent, and
      // sendCreateRole stays locked until a reply. The handler is bound to its owner as it relies
      // on this.
      Rpc: (id: number, record: object, handler: (record: object) => void, owner: object) =>
        sent.push({ id, record, reply: handler.bind(owner) }) > 0,
    },
    ViewManager: { open: (name: string) => void windows.push(name), closeAll: () => void windows.push('closed') },
    InviteFriendModel: { SendInviteFrom: vi.fn() },
    FightModel: undefined,
  });
  roles = new RoleMgr();
});

afterEach(() => vi.restoreAllMocks());

const role = (dbid: number, serverid: number) => ({ dbid, serverid });
const alerts = () => host.calls.filter(([name]) => name === 'alert').map(([, text]) => text);

// Servers 7, 3 and 5 are sorted to 3, 5, 7, so role 5 enters. A filled list wins over actorid (4,
// not 9); an empty one falls back to it.
test.each<[string, AccountReply, number, number]>([
  ['the one role', { actorlist: [role(4, 1)], actorid: 9 }, 1, 4],
  ['the role of the lowest server', { actorlist: [role(4, 7), role(5, 3), role(6, 5)] }, 2, 5],
  ['a role without a list', { actorlist: [], actorid: 9 }, 1, 9],
])('enters with %s', (_name, reply, state, entered) => {
  expect(RoleMgr.GetRoleState(reply)).toBe(state);
  roles.doCheckAccount({ result: 0, ...reply });
  expect(sent).toMatchObject([{ id: ENTER, record: { actorid: entered } }]);
  expect(GG.GameSocket.CheckAccount).toHaveBeenCalledWith(true);
});

test('creates a role with what the launcher asked for', () => {
  const told: unknown[] = [];
  host.page.__REC_UP__ = (...args) => void told.push(args);
  // The sex sent is crji % 2, here 3 % 2 = 1.
  host.main.mCreateRoleData = { crn: '名', crji: 3 };
  // An actorid of 0 counts as no role, which leads to creation instead of entry.
  roles.doCheckAccount({ result: 0, actorid: 0 });
  expect(sent[0]).toMatchObject({ id: CREATE, record: { actorname: '名', sex: 1, job: 1, icon: 0, pf: '' } });
  sent[0].reply({ result: 0, actorid: 12, actorname: '名', time: 99 });
  expect(sent[1]).toMatchObject({ id: ENTER, record: { actorid: 12 } });
  expect(told).toMatchObject([
    ['create', { roleId: 12, userRoleName: '名', time: 99, serverId: 7, userServerName: '七服' }],
  ]);
  expect(GG.InviteFriendModel.SendInviteFrom).toHaveBeenCalledTimes(1);
});

test('asks a new player for a name once the server refuses none', () => {
  roles.doCheckAccount({ result: 0 });
  expect(sent[0].record).not.toHaveProperty('actorname');
  // 127 has no text in Create_Actor_Error, so this refusal opens the naming window without an
  // alert.
  sent[0].reply({ result: 0x7f });
  // The first tap locks creation until the reply, so the second sends nothing and sent stays at
  // two.
  for (let taps = 0; taps < 2; taps++) roles.sendCreateRole('管理员', 0);
  // The naming scene is already current, so the refusal shows its text but does not open the
  // window again.
  sent[1].reply({ result: 8 });
  expect(sent).toHaveLength(2);
  expect(windows).toEqual(['CreateDefaultRoleView']);
  expect(GG.GameSocket.resume).toHaveBeenCalled();
  expect(alerts()).toEqual(['角色名含有屏蔽字']);
});

// Results 3 and 5 are among the passing ones and go to the page's connectError; 1 and 77 reload.
// 77 has no text of its own and is shown as a number.
test.each([
  [1, '账号信息已过期，请重新登录', ['Reload'], 0],
  [3, '账号已登录，请刷新页面，最长需等待3分钟后重新登录', [], 1],
  [5, '服务器维护中', [], 1],
  [77, '登录游戏错误码:77', ['Reload'], 0],
])('account refused with %i: told once, then the player is led back', (result, text, calls, connectErrors) => {
  host.page.connectError = vi.fn();
  roles.doCheckAccount({ result });
  expect(host.calls).toEqual([['alert', text], ...calls.map((name) => [name])]);
  expect(host.page.connectError).toHaveBeenCalledTimes(connectErrors);
  expect(GG.GameSocket.CheckAccount).toHaveBeenCalledWith(false);
  // The same result again is not told a second time. Only the acceptance below clears the
  // remembered refusal, after which it is told anew.
  roles.doCheckAccount({ result });
  expect(alerts()).toHaveLength(1);
  roles.doCheckAccount({ result: 0 });
  roles.doCheckAccount({ result });
  expect(alerts()).toHaveLength(2);
});

test('enters the game, out of a fight that still runs', () => {
  const immeExitFight = vi.fn();
  // State 2 is below lost (3), so the fight counts as undecided and has to be left.
  GG.FightModel = { isInMap: () => true, getFightState: () => 2, immeExitFight } as unknown as typeof GG.FightModel;
  roles.sendEnterGame(4);
  // One request can be answered repeatedly here, since reply is just the bound handler. Each
  // refusal returns before any scene changes, which is why windows is still empty.
  for (const reply of [{ result: 4, QQ: 'write to us' }, { result: 4 }, { result: 9 }]) sent[0].reply(reply);
  expect(alerts()).toEqual(['write to us', '帐号被封停，请联系客服!', '进入游戏错误码:9']);
  expect(windows).toEqual([]);
  sent[0].reply({ result: 0 });
  expect(immeExitFight).toHaveBeenCalledTimes(1);
  expect(SceneManager.ins().getCurrScene()).toBeInstanceOf(MainScene);
  expect(windows).toContain('MainBottomPanel');
  expect(host.calls.at(-1)).toEqual(['UploadEnterGame', { id: 15 }]);
  // The state follows the reply, unless the line breaks again.
  const { follow, resume } = GG.GameSocket;
  // Takes the callback that was handed to follow, to report the outcome by hand: 'lost' must keep
  // the socket held, anything else resumes it.
  const [tell] = vi.mocked(follow).mock.lastCall!;
  tell('lost');
  expect(resume).not.toHaveBeenCalled();
  tell('done');
  expect(resume).toHaveBeenCalledTimes(1);
  windows = [];
  // A second entry, as after a break. The old scene closes its windows inside the mute, and since
  // clear leaves no scene, runScene closes nothing more before the first panel opens.
  sent[0].reply({ result: 0 });
  expect(windows.slice(0, 4)).toEqual(['mute', 'closed', 'heard', 'GameSceneView']);
});

test('tells the launcher of the way of new players only', () => {
  RoleMgr.SendPoint(4001);
  // Points are sent only while HasRecentSvr answers exactly false, so 4002 is dropped.
  launcher().GameServerData!.HasRecentSvr = () => true;
  RoleMgr.SendPoint(4002);
  expect(host.calls).toEqual([['SendPoint', 4001]]);
});
