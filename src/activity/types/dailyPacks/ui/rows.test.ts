import { expect, test } from 'vitest';
import { setTables } from '../../../../config/testing';
import { GG } from '../../../../core/registry/GG';
import { startUi } from '../../../../ui/testing';
import { ActivityType62Data } from '../ActivityType62Data';
import { DailySpecialRender } from './DailySpecialRender';

test('whoever has bought the bundle takes his gift, and no single packs any more', () => {
  const { stage } = startUi();
  const [single, bundle, gift] = [1, 2, 3];
  const rows = [single, bundle, gift].map((type) => ({
    Id: 1,
    type,
    group: 1,
    count: 1,
    package: Number(type === bundle),
    ...(type === gift && { reward2: [{ type: 0, id: 1, count: 5 }] }),
  }));
  setTables({ ActivityType62Config: { 1: [rows] } });
  const data = new ActivityType62Data();
  data.UpdateBase({ id: 1, type: 62 });
  data.update({ today: 1, status: 0, countlist: [{ index: bundle, count: 1, rewardcnt: 1 }] });
  GG.NewActivityModel = { GetActivityDataById: () => data } as unknown as typeof GG.NewActivityModel;
  const canTap = data.rowsOf().map((row) => {
    const item = new DailySpecialRender();
    stage.stage.addChild(item);
    item.data = row;
    return item.btnAct.visible && item.btnAct.touchEnabled;
  });
  expect(canTap).toEqual([false, false, true]);
});
