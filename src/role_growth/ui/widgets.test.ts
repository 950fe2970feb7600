/*
 * Checks the cost item and the attribute detail panel on a test stage, through the texts they show
 * and the windows they open. Small tables and stubbed models are set up before each test, with a
 * bag that answers 2 for every item.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { textsIn } from '../../../test/texts';
import { setTables } from '../../config/testing';
import { GG } from '../../core/registry/GG';
import { startUi, type TestUi } from '../../ui/testing';
import { Color } from '../../ui/widgets/Color';
import { ComAttrDetailPanel } from './ComAttrDetailPanel';
import { CostItem } from './CostItem';

let ui: TestUi;
beforeEach(() => {
  ui = startUi();
  setTables({
    AttrPowerConfig: { 2: { name: '攻击', showType: 1 } },
    ItemConfig: { 200003: { id: 200003, name: '精铁', quality: 2 } },
  });
  Object.assign(GG, { UserBag: { GetCount: () => 2 }, RideModel: {} });
});

test('a cost tells what the bag holds, or what it is told', () => {
  const open = vi.spyOn(ui.manager, 'open').mockReturnValue(undefined);
  const cost = ui.stage.show(new CostItem());
  ui.stage.tap(cost.imgIcon);
  // Nothing has been set yet, so the id is 0: the cost is not covered and the tap opens no window.
  expect([cost.EnoughCost(), open.mock.calls]).toEqual([false, []]);
  cost.SetData(200003, 3);
  expect([cost.EnoughCost(), textsIn(cost)]).toEqual([false, ['精铁', '2/3']]);
  // The given 3 replaces the bag's 2, so 3 of 3 is enough.
  cost.SetData(200003, 3, undefined, 3);
  expect([cost.EnoughCost(), cost.getCount()]).toEqual([true, [3, 3]]);
  expect(cost.labCount.textFlow[0]!.style).toMatchObject({ color: Color.GreenColor1 });
  ui.stage.tap(cost.imgIcon);
  expect(open.mock.calls).toEqual([['ItemDetailedWin', 0, 200003, 3]]);
});

test('the sources of power that give nothing are left out', () => {
  const detail = ui.stage.show(new ComAttrDetailPanel());
  detail.OnOpen('', 7, [
    { attrName: '升阶加成', attr: [{ type: 2, value: 5 }] },
    { attrName: '装备加成', attr: [] },
  ]);
  // The second source has an empty attribute list, so its title is missing too.
  expect(textsIn(detail.groups)).toEqual(['升阶加成', '攻击：5']);
});
