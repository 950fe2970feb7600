import { expect, test } from 'vitest';
import { setTables } from '../../../config/testing';
import { GG } from '../../../core/registry/GG';
import { GameServer } from '../../../core/time/GameServer';
import { Touch } from '../../../engine/input/touch';
import { C2sProtocol } from '../../../net/ids/c2s';
import { S2cProtocol } from '../../../net/ids/s2c';
import { BaseEuiView } from '../../../ui/framework/BaseEuiView';
import { LayerManager } from '../../../ui/framework/LayerManager';
import { registerWindowClass } from '../../../ui/framework/windowClasses';
import { startUi } from '../../../ui/testing';
import { FuliModel } from '../FuliModel';
import { BriberyBasePanel } from './ui/BriberyBasePanel';
import type { BriberyItem } from './ui/BriberyItem';

const open = C2sProtocol.cs_welfare_bonus_open;

test('packets fall, lie until their end, and each tells once what was in it', () => {
  const { server, manager, stage, toasts } = startUi();
  setTables({ BonusBaseConfig: { falltime: 5 } });
  GG.FuliModel = new FuliModel();
  const now = GameServer.serverTime;
  const drop = (id: number, seconds: number) =>
    server.push(S2cProtocol.sc_welfare_bonus_add, { id, endtime: now + seconds });
  registerWindowClass('BriberyBasePanel', BriberyBasePanel);
  const won: unknown[] = [];
  class Result extends BaseEuiView {
    static override LAYER_LEVEL = LayerManager.UI_Popup;
    override OnResume(result: unknown): void {
      won.push(result);
    }
  }
  registerWindowClass('BriberyOpenPanel', Result);
  for (const [id, seconds] of [
    [1, 20],
    [2, 20],
    [3, 8],
    [4, 3],
  ] as const)
    drop(id, seconds);
  stage.pass(40);
  const panel = manager.getView('BriberyBasePanel')!;
  const falling = () => (panel.packets.children as BriberyItem[]).map(({ id }) => id);
  const tap = (id: number) => {
    const packet = (panel.packets.children as BriberyItem[]).find((one) => one.id === id)!;
    packet.img.dispatchEventWith(Touch.TAP);
  };
  expect(falling()).toEqual([1, 2, 3, 4]);
  stage.pass(5100);
  expect(falling()).toEqual([1, 2, 3]);
  expect(panel.packets.children[0]!.y).toBe(1131);

  // A full window closes all popups, but the packets must stay, without counting as a cover.
  expect(LayerManager.UI_Popup.isCovered).toBe(false);
  class FullWindow extends BaseEuiView {
    static override LAYER_LEVEL = LayerManager.UI_Main;
  }
  manager.open(FullWindow);
  expect(manager.isShow(BriberyBasePanel)).toBe(true);

  for (const _ of [1, 2]) tap(1);
  tap(2);
  expect(server.requests(open)).toEqual([{ id: 1 }, { id: 1 }, { id: 2 }]);
  server.reply(open, { ret: 1, bybNum: 8 });
  server.reply(open, {});
  stage.pass(40);
  expect([won, toasts, falling()]).toEqual([[{ ret: 1, bybNum: 8 }], [], [2, 3]]);
  server.reply(open, { ret: 1, bybNum: 0 });
  stage.pass(1500);
  expect([toasts, falling()]).toEqual([['红包已被抢光'], [3]]);
  tap(3);
  expect([server.requests(open).length, toasts.length, falling()]).toEqual([3, 2, []]);
});
