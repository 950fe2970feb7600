/*
 * Runs the fans list against a fake server and stage, from the first push of followers to an empty
 * list. After each step the stage is given time to settle, then page label, visible rows and the
 * text for an empty list are read together.
 */
import { expect, test } from 'vitest';
import { setTables } from '../../../config/testing';
import { GG } from '../../../core/registry/GG';
import { Label } from '../../../engine/ui/Label';
import { S2cProtocol } from '../../../net/ids/s2c';
import { startUi } from '../../../ui/testing';
import { FriendModel } from '../FriendModel';
import { FansPanel } from './FansPanel';
import type { FriendItem } from './FriendItem';

test('players turn pages of six, and the last page goes with its last follower', () => {
  const { stage, server } = startUi();
  setTables({
    FriendBaseConfig: { givecoin: 1, receivecoin: 1, blacklist: 1, fanscount: 20 },
    VipPrivilegeConfig: {},
  });
  GG.actorModel = { vipLv: 0 } as typeof GG.actorModel;
  GG.FriendModel = new FriendModel();
  // Thirteen followers fill two pages of six and leave one on the third, so removing that one has
  // to drop a page.
  const funslist = Array.from({ length: 13 }, (_, at) => ({ funsInfo: { dbid: at + 1, name: `${at + 1}` } }));
  server.push(S2cProtocol.sc_friend_funs_data, { funslist });
  const panel = stage.show(new FansPanel());
  panel.DoOpen();
  stage.pass(100);
  const shown = () => {
    stage.pass(1000);
    const { list, scroller, pageBtn } = panel;
    // Rows outside the view may exist too; those whose x lies between scrollH and scrollH plus the
    // scroller's width are on the current page.
    const rows = (list.rows as FriendItem[]).filter(({ x }) => x >= list.scrollH && x < list.scrollH + scroller.width);
    return [
      pageBtn.pageTxt.text,
      rows.map(({ nameTxt }) => Number(nameTxt.text)),
      list.children.some((child) => child instanceof Label),
    ];
  };
  expect(shown()).toEqual(['1/3', [1, 2, 3, 4, 5, 6], false]);
  for (let page = 1; page < 3; page++) stage.tap(panel.pageBtn.rightBtn);
  expect(shown()).toEqual(['3/3', [13], false]);
  server.push(S2cProtocol.sc_friend_funs_remove, { dbid: 13 });
  expect(shown()).toEqual(['2/2', [7, 8, 9, 10, 11, 12], false]);
  // A push without funslist counts as an empty list, which still shows page 1 of 1.
  server.push(S2cProtocol.sc_friend_funs_data, {});
  expect(shown()).toEqual(['1/1', [], true]);
});
