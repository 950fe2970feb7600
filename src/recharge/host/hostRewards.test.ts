/*
 * Drives the reward models and windows from outside: a test taps or pushes, looks at the requests
 * that were sent, answers them by hand and lets time pass before it reads what shows. The test
 * plays both partners itself, the server through `ui.server` and the page around the game through
 * hooks set on `hostPage()`. Late, repeated and refused answers can therefore be put in a chosen
 * order. Toasts gather in `ui.toasts` and shown rewards in `gains`, so one comparison at the end
 * proves both what happened and what did not.
 */
import { beforeEach, expect, onTestFinished, test } from 'vitest';
import { setTables } from '../../config/testing';
import { launcher } from '../../core/host/launcher';
import { hostPage } from '../../core/host/page';
import { GG } from '../../core/registry/GG';
import { GameServer } from '../../core/time/GameServer';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import { TagType } from '../../redpoint/constants/TagType';
import { showRedDot } from '../../redpoint/testing';
import { startUi, type TestUi } from '../../ui/testing';
import { FuliModel } from '../welfare/FuliModel';
import { InviteFriendModel } from './InviteFriendModel';
import { PlatformAwardModel } from './PlatformAwardModel';
import { AddDesktopWin } from './ui/AddDesktopWin';
import { FuliActivationCodePanel } from './ui/FuliActivationCodePanel';
import { FuliJoinGroupPanel } from './ui/FuliJoinGroupPanel';
import { FuliRealNamePanel } from './ui/FuliRealNamePanel';
import { FuliSharePanel } from './ui/FuliSharePanel';
import { InviteFriendFirstWin } from './ui/InviteFriendFirstWin';
import { InviteFriendWin } from './ui/InviteFriendWin';
import { VideoAwardWin } from './ui/VideoAwardWin';

let ui: TestUi;
const reward = [{ type: 0, id: 2, count: 10 }];
/**
 * What was passed to `showGetRewardTips`, one entry for each call. It is emptied in place before
 * each test, because the recording function and the tests share the same array.
 */
const gains: unknown[] = [];

beforeEach(() => {
  ui = startUi();
  gains.length = 0;
  Object.assign(GG.UserTips, { showGetRewardTips: (rewards: unknown) => gains.push(rewards) });
  GG.actorModel = { actorID: 12 } as typeof GG.actorModel;
  GG.PlatformAwardModel = new PlatformAwardModel();
  GG.InviteFriendModel = new InviteFriendModel();
  GG.FuliModel = new FuliModel();
  // The rows fit the numbers used below: with one invitation today, daily row 1 waits and row 2
  // does not, and target 1 can be paid three times. Type 2 has a reward, while type 3 has no row
  // and so yields an empty list.
  setTables({
    WelfareBaseConfig: { sharereward: reward, sharecnt: 5, verified: reward },
    ItemConfig: {},
    PlatRewardConfig: { 2: { reward }, 4: {} },
    InvitationDailyConfig: {
      1: { index: 1, text: '一次', dailyreward: reward },
      2: { index: 2, text: '两次', dailyreward: reward },
    },
    InvitationLvupConfig: { 1: { index: 1, text: '十级', reward, count: 3 } },
  });
});

const { cs_platform_award_set: set, cs_platform_award_gain: gain } = C2sProtocol;

test('the notice about fraud is earned by knowing of it; what the server refuses stays as it was', () => {
  const dot = showRedDot(TagType.AntiFraud);
  const state = () => [GG.PlatformAwardModel.GetState(3), dot.visible];
  // The push names only type 1, so type 3 counts as `None` and the model asks for it. Asking
  // changes no state until the reply, so the second push asks again; that leaves one request to
  // refuse and one to grant.
  for (const _ of [1, 2]) ui.server.push(S2cProtocol.sc_platform_award_info, { awarddatas: [{ type: 1, state: 2 }] });
  expect(ui.server.requests(set)).toEqual([{ type: 3 }, { type: 3 }]);
  ui.server.reply(set, { ret: false });
  ui.advance(40);
  expect(state()).toEqual([0, false]);
  ui.server.reply(set, { ret: true });
  ui.advance(40);
  expect(state()).toEqual([1, true]);
  // Type 3 passes through its three states in this test: 0 after the refusal, 1 after the grant
  // and 2 once the reward is taken. The dot is lit only at 1.
  GG.PlatformAwardModel.SendAwardGain(3);
  ui.server.reply(gain, { ret: true });
  ui.advance(40);
  expect(state()).toEqual([2, false]);
});

test('the platform may answer late, twice or not at all, even to a window that has closed', () => {
  const answers: (() => void)[][] = [];
  // Keeps the callbacks of each tap instead of calling them: in each entry, index 0 is success and
  // index 1 is failure.
  hostPage().__addDesktopMethod__ = (...callbacks) => answers.push(callbacks);
  const window = ui.stage.show(new AddDesktopWin());
  window.DoOpen();
  ui.stage.tap(window.btnGo);
  expect([ui.server.sent.length, window.btnGo.label]).toEqual([0, '添加桌面']);
  answers[0]![1]!();
  expect(ui.toasts).toEqual(['添加桌面失败']);
  ui.stage.tap(window.btnGo);
  window.DoClose();
  // The success of the second tap arrives twice, after the window has closed, and both calls are
  // passed on to the server. A single granted reply moves the model to `Award`, which the reopened
  // window reads for its label.
  for (const _ of [1, 2]) answers[1]![0]!();
  expect(ui.server.requests(set)).toEqual([{ type: 2 }, { type: 2 }]);
  ui.server.reply(set, { ret: true });
  window.DoOpen();
  expect(window.btnGo.label).toBe('领取奖励');
  ui.stage.tap(window.btnGo);
  ui.server.reply(gain, { ret: true });
  ui.stage.pass(40);
  expect([gains, window.btnGo.visible, window.imgGained.visible]).toEqual([[reward], false, true]);
});

test('a film that was not watched to its end earns nothing', () => {
  hostPage().__videoRewardMethod__ = (answer) => answer(false);
  const window = ui.stage.show(new VideoAwardWin());
  window.DoOpen();
  ui.stage.tap(window.btnGo);
  expect([ui.toasts, ui.server.sent]).toEqual([['广告未看完，不能获得奖励'], []]);
});

// An id must be 1 to 15 digits, which a number holds exactly; anything else becomes -1. So '12'
// gives 12, while 'abc', an empty text, thirty nines, '1.5' and a missing value give -1. The
// account is merely turned into text, so 13800 becomes '13800'.
test.each([
  [
    { from_act_id: '12', from_act_svrid: 7, from_act_account: '甲&乙' },
    { roleid: 12, serverid: 7, accout: '甲&乙' },
  ],
  [
    { from_act_id: 'abc', from_act_svrid: '', from_act_account: 13800 },
    { roleid: -1, serverid: -1, accout: '13800' },
  ],
  [
    { from_act_id: '9'.repeat(30), from_act_svrid: '1.5' },
    { roleid: -1, serverid: -1, accout: undefined },
  ],
  [{}, { roleid: -1, serverid: -1, accout: undefined }],
])('of the link %j a new player tells %j', (link, expected) => {
  // The last two rows expect no account, so the page must not keep the link of an earlier row.
  Object.assign(hostPage(), link);
  GG.InviteFriendModel.SendInviteFrom();
  expect(ui.server.requests(C2sProtocol.cs_platform_invite_from)).toEqual([expected]);
});

test('an invitation names its sender, whatever his account is called, and counts once it was sent', () => {
  Object.assign(launcher().Main, { UserName: 'a&from_act_id=1 b' });
  const model = GG.InviteFriendModel;
  let query = '';
  hostPage().__shareAppMsg__ = (text, success, failure) => {
    query = text;
    // The first call finds no invitation counted and succeeds; the second finds one and fails, so
    // one hook serves both outcomes.
    if (model.dailyCnt) failure();
    else success();
  };
  model.InviteFriend();
  // Unescaped, the name would end at its '&' and add a second `from_act_id`, which would win here
  // as '1 b'. Escaping keeps the id at 12 and the name whole.
  expect(Object.fromEntries(new URLSearchParams(query))).toEqual({
    from_act_id: '12',
    from_act_svrid: '7',
    from_act_account: 'a&from_act_id=1 b',
  });
  // Success on the page only sends the request; the count rises from 0 to 1 with the server's
  // reply.
  ui.server.reply(C2sProtocol.cs_platform_invite_daily, { ret: true });
  expect(model.dailyCnt).toBe(1);
  model.InviteFriend();
  expect(ui.toasts).toEqual(['分享失败']);
});

// An invitation of today waits for its reward, which counts only after the first friend's.
test.each([
  [0, {}, false, ['邀请好友', '立即完成']],
  [0, { unRecharge: true }, false, ['邀请好友']],
  [1, {}, true, ['立即领取']],
  [2, {}, true, []],
  [3, { unRecharge: true }, true, ['立即领取']],
  [4, {}, true, []],
])(
  'the first friend in state %i, with %j: a red dot %j, and the buttons %j',
  (firstaward, switches, isRed, buttons) => {
    hostPage().__CONFIG__ = { __CLIENT_CONFIG_PARAM__: switches };
    const dot = showRedDot(TagType.InviteFriend);
    const window = ui.stage.show(new InviteFriendFirstWin());
    window.DoOpen();
    // One invitation satisfies daily row 1 in all six cases, yet the dot stays dark in state 0. In
    // states 2 and 4 nothing but that daily reward is left to light it.
    ui.server.push(S2cProtocol.sc_platform_invite_base, { firstaward, dailycnt: 1 });
    ui.stage.pass(40);
    const seen = [window.btnInvite, window.btnFinish].filter(({ visible }) => visible);
    expect([dot.visible, seen.map(({ label }) => label)]).toEqual([isRed, buttons]);
  },
);

test('rewards for invitations are taken one by one, and their tabs tell where one waits', () => {
  const { InviteFriendModel: model } = GG;
  const push = (targetaward?: { index: number; count: number }[]) =>
    ui.server.push(S2cProtocol.sc_platform_invite_base, { firstaward: 2, dailycnt: 1, targetaward });
  push([{ index: 1, count: 1 }]);
  // A push without targets leaves the stored ones alone, because the handler sets the records it
  // is given and removes none. The target reached once therefore still waits.
  push();
  expect(model.HasTargetAward()).toBe(true);
  const window = ui.stage.show(new InviteFriendWin());
  window.DoOpen();
  ui.stage.pass(100);
  const dots = (list: typeof window.itemList) =>
    list.rows.map((row) => (row as unknown as { redPoint: { visible: boolean } }).redPoint.visible);
  const seen = () => [dots(window.tabs), dots(window.itemList)];
  expect(seen()).toEqual([
    [true, false, true],
    [true, false],
  ]);
  // Row 2 needs two invitations and there is one, so this tap ends in a toast. The single request
  // checked below comes from row 1.
  ui.stage.tap(window.itemList.rows[1]!);
  expect(ui.toasts).toEqual(['邀请次数不足']);
  ui.stage.tap(window.itemList.rows[0]!);
  expect(ui.server.requests(C2sProtocol.cs_platform_invite_daily)).toEqual([{ type: 1, index: 1 }]);
  ui.server.reply(C2sProtocol.cs_platform_invite_daily, { ret: true });
  ui.stage.pass(100);
  expect([gains, ...seen()]).toEqual([[reward], [false, false, true], [false, false]]);

  ui.stage.tap(window.tabs.rows[2]!);
  ui.stage.pass(300);
  // Three takings are allowed and none was used, so 3 - 0 = 3 are left.
  expect([window.labNum0.text, window.labCond1.text, window.progress.visible]).toEqual(['可领3次', '', false]);
  ui.stage.tap(window.itemList.rows[0]!);
  ui.server.reply(C2sProtocol.cs_platform_invite_target, { ret: true });
  ui.stage.pass(100);
  // After one taking 3 - 1 = 2 are left. The target was reached once and paid once, so the dots go
  // out although takings remain.
  expect([window.labNum0.text, ...seen()]).toEqual(['可领2次', [false, false, false], [false]]);
});

// Code 9 has no text and shows as the number itself. Only 0 empties the field; a refused code
// stays there to be corrected.
test.each([
  [0, '激活码礼包兑换成功，请去邮箱查看领取！', ''],
  [4, '已兑换相同礼包', '春晓'],
  [-1, '不存在激活码', '春晓'],
  [9, '9', '春晓'],
])('the server answers a code with %i: "%s", and the field holds "%s"', (ret, toast, left) => {
  const page = ui.stage.show(new FuliActivationCodePanel());
  page.DoOpen();
  // The field is still empty, so this tap must send nothing; the single request below proves it.
  ui.stage.tap(page.receiveBtn);
  page.inputText.text = '春晓';
  ui.stage.tap(page.receiveBtn);
  expect(ui.server.requests(C2sProtocol.cs_welfare_redeemcode)).toEqual([{ redeemcode: '春晓' }]);
  ui.server.reply(C2sProtocol.cs_welfare_redeemcode, { ret });
  ui.stage.pass(40);
  expect([ui.toasts, page.inputText.text]).toEqual([[toast], left]);
});

test('the group of players has a number before the server tells one; joining it is rewarded once', () => {
  // `QQqun` is static, so the new `FuliModel` made before each test does not bring it back.
  // Restoring it in this hook works even when an expectation fails.
  onTestFinished(() => {
    FuliModel.QQqun = true;
  });
  const calls: string[] = [];
  hostPage().__JOIN_QQ_GROUP__ = () => calls.push('join');
  hostPage().__CONFIG__ = { __CLIENT_CONFIG_PARAM__: { qqGroup: true } };
  const dot = showRedDot(TagType.QQ);
  ui.advance(40);
  expect(dot.visible).toBe(true);
  const page = ui.stage.show(new FuliJoinGroupPanel());
  page.DoOpen();
  expect([page.qqNum.text, page.getted.visible]).toEqual(['88888888', false]);
  ui.server.reply(C2sProtocol.cs_welfare_qqgroup, { qqgroup: '123' });
  ui.stage.pass(40);
  expect([page.qqNum.text, dot.visible]).toEqual(['123', false]);
  ui.stage.tap(page.gotoImg);
  ui.server.reply(C2sProtocol.cs_welfare_got_join_qq_reward, { ret: true });
  ui.stage.pass(40);
  ui.stage.tap(page.gotoImg);
  // Both taps call the page's hook, so the way to the group stays open after the reward was taken,
  // while the toast appears once.
  expect([page.getted.visible, calls, ui.toasts]).toEqual([true, ['join', 'join'], ['已领取']]);
});

test('what the platform knows decides: it leads there first, and the reward shows when the server has given it', () => {
  const asked: ((isKnown: boolean, age?: number) => void)[] = [];
  let visits = 0;
  Object.assign(hostPage(), {
    __CHECK_REAL_NAME_AUTH__: (answer: (typeof asked)[0]) => asked.push(answer),
    __GO_TO_REAL_NAME_AUTH__: () => visits++,
  });
  const page = ui.manager.open(FuliRealNamePanel)!;
  ui.stage.pass(40);
  const tap = () => ui.stage.tap(page.gotoImg);
  tap();
  expect([ui.server.sent, page.gotoImg.icon]).toEqual([[], 'ui_smrz_anniu']);
  // `pop` answers the newest question. An unknown name leads to the platform's own page and closes
  // the panel.
  asked.pop()!(false);
  expect([visits, ui.manager.isShow(FuliRealNamePanel)]).toEqual([1, false]);

  const again = ui.manager.open(FuliRealNamePanel)!;
  ui.stage.pass(40);
  // No tap is needed here: opening the panel asks by itself, and the answer changes the icon and
  // stores the age in `actorModel`.
  asked.pop()!(true, 20);
  expect([again.gotoImg.icon, GG.actorModel.age]).toEqual(['ui_smrz_anniu2', 20]);
  ui.stage.tap(again.gotoImg);
  const answer = asked.pop()!;
  // The same answer given twice sends one request, unlike the desktop's success above, which is
  // sent each time.
  for (const _ of [1, 2]) answer(true, 20);
  expect(ui.server.requests(C2sProtocol.cs_welfare_realname_reward)).toEqual([{ type: 1 }]);
  // Messages about other welfare must not close the window.
  const isOpen = [0, 1, 1].map((realNameAuth) => {
    // The 0 leaves the panel open, the change to 1 shows the reward and closes it, and the
    // repeated 1 brings no second reward.
    ui.server.push(S2cProtocol.sc_welfare_info, { realNameAuth });
    ui.stage.pass(40);
    return ui.manager.isShow(FuliRealNamePanel);
  });
  expect([gains, isOpen]).toEqual([[reward], [true, false, false]]);
});

test('sharing counts down, is rewarded only when it was shared, and goes on without a reward', () => {
  let isShared = false;
  hostPage().__INVITATION_FRIEND__ = (answer) => answer(isShared);
  // `sharecnt` is how many rewards are left: 1 reads as '1/5', and at 0 all are taken.
  const tell = (sharecnt: number, sharetime = 0) =>
    ui.server.push(S2cProtocol.sc_welfare_extra_info, { sharecnt, sharetime });
  const page = ui.manager.open(FuliSharePanel)!;
  ui.stage.pass(40);
  // 90,000 seconds are 25 hours. Once a second has passed, only 24 whole hours are left, which
  // reads as one day and no hours.
  tell(1, GameServer.serverTime + 90_000);
  ui.stage.pass(1040);
  expect([page.Times.text, page.ColdGroup.visible, page.ColdTime.text]).toEqual(['1/5', true, '1天0时']);
  ui.stage.tap(page.gotoImg);
  isShared = true;
  ui.stage.tap(page.gotoImg);
  tell(0);
  ui.stage.pass(40);
  ui.stage.tap(page.gotoImg);
  // Of the three taps the first was not shared and sends nothing. The other two send a request
  // each, but the last comes when no reward is left, so it adds a toast and no gain.
  expect([ui.toasts, gains, ui.server.requests(C2sProtocol.cs_welfare_rec_extra_reward).length]).toEqual([
    ['未分享成功', '已领完分享奖励'],
    [reward],
    2,
  ]);
});
