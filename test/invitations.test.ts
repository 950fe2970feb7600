import { expect, test } from 'vitest';
import { newClient, newServer, pass } from './clients';

test('whoever comes by the link of an invitation is a friend, who earns a reward for its sender as he rises', async () => {
  const server = newServer();
  const account = 'a&b=1"><%26+#';
  const host = await newClient({ server, account, role: '刘备' });
  const page = async () => (await import('../src/core/host/page')).hostPage();
  let link = '';
  Object.assign(await page(), {
    __shareAppMsg__: (query: string, success: () => void) => {
      link = query;
      success();
    },
  });
  const window = await host.open('InviteFriendFirstWin');
  await host.tap(window.btnInvite);
  expect([host.GG.InviteFriendModel.dailyCnt, window.btnFinish.label]).toEqual([1, '立即完成']);

  const guest = await newClient({ server, account: 'b', role: '' });
  Object.assign(await page(), Object.fromEntries(new URLSearchParams(link)));
  const creation = guest.view('CreateDefaultRoleView');
  creation.nameLabel.text = '关羽';
  await guest.tap(creation.gotBtn);
  await guest.command('level 30');
  await pass([host, guest], 3000);
  expect({ labName: window.labName.text, labLevel: window.labLevel.text, btnFinish: window.btnFinish.label }).toEqual({
    labName: '关羽',
    labLevel: '等级: 30',
    btnFinish: '立即领取',
  });
  await host.tap(window.btnFinish);
  expect({ btnFinish: window.btnFinish.visible, hostErrors: host.errors, guestErrors: guest.errors }).toEqual({
    btnFinish: false,
    hostErrors: [],
    guestErrors: [],
  });
});
