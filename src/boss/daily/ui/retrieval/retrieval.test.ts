import { beforeEach, expect, test } from 'vitest';
import { sampleTables } from '../../../../../sample/build';
import { setTables } from '../../../../config/testing';
import { type Question, setDialogs } from '../../../../core/registry/dialogs';
import { GG } from '../../../../core/registry/GG';
import { C2sProtocol } from '../../../../net/ids/c2s';
import { S2cProtocol } from '../../../../net/ids/s2c';
import { registerWindowClass } from '../../../../ui/framework/windowClasses';
import { startUi, type TestUi } from '../../../../ui/testing';
import { DailyConst } from '../../DailyConst';
import { DailyModel } from '../../DailyModel';
import { DailyResRetrievePanel } from './DailyResRetrievePanel';
import { DailyRetrievePopWin } from './DailyRetrievePopWin';
import { ResRetrieveCount } from './ResRetrieveCount';
import type { ResRetrieveItem } from './ResRetrieveItem';

const { TASK_RETRIEVE_COST_GOD: ingots, TASK_RETRIEVE_COST_COPPER: coins } = DailyConst;
const { TASK_RETRIEVE_TYPE_EXP: forExperience, TASK_RETRIEVE_TYPE_RES: forResources } = DailyConst;
const { cs_dailyTask_activity_find } = C2sProtocol;
/** Counts five times a day. */
const forging = 2;

let ui: TestUi;
let owned: number;
let asked: Question[];

beforeEach(() => {
  const { DailyProgressConfig } = sampleTables;
  setTables({ ...sampleTables, DailyProgressConfig: { [forging]: DailyProgressConfig![forging] } });
  ui = startUi();
  asked = [];
  setDialogs({ ask: (question) => void asked.push(question) });
  Object.assign(GG, {
    actorModel: { level: 10, vipLv: 0, GetNum: () => owned },
    UserBag: { GetCount: () => 0 },
    RechargeModel: { IsFinishFirstRecharged: () => true },
  });
  GG.DailyModel = new DailyModel();
  ui.server.push(S2cProtocol.sc_dailyTask_info, { find: 2 });
});

const priceOf = (costType: number, kind: number) =>
  DailyConst.GetRetrieveConfig(forging, costType, kind)!.cost[0]!.count;
const requests = () => ui.server.requests(cs_dailyTask_activity_find);

test('the popup begins with what the player can pay, and asks for no more than that', () => {
  owned = 2 * priceOf(ingots, forExperience);
  const open = () => {
    const [task] = GG.DailyModel.GetRetrieveExpList();
    const popup = ui.manager.open(DailyRetrievePopWin, task, ingots, forExperience)!;
    ui.advance(300);
    return popup;
  };
  const first = open();
  expect([first.slider.value, first.slider.maximum]).toEqual([2, 5]);
  ui.stage.tap(first.btnMore);
  ui.stage.tap(first.btnRetrieve);
  expect([requests(), ui.manager.isShow(DailyRetrievePopWin)]).toEqual([[], false]);
  ui.stage.tap(open().btnRetrieve);
  expect(requests()).toEqual([{ activityNo: forging, cashtype: ingots, findType: forExperience, num: 2 }]);
});

test('a task is made up for in the currency of its button, and is gone once nothing of it is left', () => {
  registerWindowClass('ResRetrieveCount', ResRetrieveCount);
  const page = new DailyResRetrievePanel();
  ui.stage.stage.addChildAt(page, 0);
  page.DoOpen();
  ui.advance(100);
  const row = page.taskList.getElementAt(0) as ResRetrieveItem;
  owned = priceOf(ingots, forResources) - 1;
  ui.stage.tap(row.btnPrice2);
  expect([asked.length, requests()]).toEqual([1, []]);
  owned = 5 * priceOf(coins, forResources);
  ui.stage.tap(row.btnPrice);
  ui.advance(300);
  const popup = ui.manager.getView(ResRetrieveCount)!;
  ui.stage.tap(popup.btnMore);
  ui.stage.tap(popup.btnY);
  expect(requests()).toEqual([{ activityNo: forging, cashtype: coins, findType: forResources, num: 5 }]);
  const reply = { ret: true, activityNo: forging, num: 5, findType: forResources };
  ui.server.reply(cs_dailyTask_activity_find, reply);
  ui.advance(100);
  expect([page.taskList.numElements, ui.toasts.at(-1)]).toEqual([0, '没有资源可找回']);
});
