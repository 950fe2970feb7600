import { beforeEach, expect, test, vi } from 'vitest';
import { Deblocking } from '../../core/deblocking/Deblocking';
import { MessageDef } from '../../core/events/MessageDef';
import { group } from '../../engine/ui/Group';
import { label } from '../../engine/ui/parts';
import { skin, skinned } from '../../engine/ui/skin';
import { startUi, type TestUi } from '../testing';
import { BaseEuiView } from './BaseEuiView';
import { BaseView } from './BaseView';
import { commonDialog } from './CommonDialog';
import { commonWindowBg } from './CommonWindowBg';
import { LayerManager, ViewLayerLevel } from './LayerManager';
import { CreateTabViewData } from './TabViewData';
import { UIViewFactory } from './UIViewFactory';

let ui: TestUi;
let log: string[];

/** A page that notes what happens to it. */
class Page extends BaseView {
  override OnOpen(...args: unknown[]): void {
    log.push([`${this.panelClass.name}.OnOpen`, ...args].join(' '));
    this.observe(MessageDef.GOLD_CHANGE, () => log.push('gold'));
    this.AddTimer(100, 0, () => log.push('timer'));
  }
  override OnResume(): void {
    log.push(`${this.panelClass.name}.OnResume`);
  }
  override OnClose(): void {
    log.push(`${this.panelClass.name}.OnClose`);
  }
  UpdateContent(): void {
    log.push(`${this.panelClass.name}.UpdateContent`);
  }
}
class FirstPage extends Page {
  static override NAME = '一';
  static override TITLE = '第一页';
}
class LockedPage extends Page {
  static override OPENID = 77;
}
class ThirdPage extends Page {}

const RoleSkin = skin('TestRoleSkin', {}, commonWindowBg('commonWindowBg'));
class Role extends skinned(BaseEuiView, RoleSkin) {
  static override LAYER_LEVEL = LayerManager.UI_Main;
  static GET_TAB_DATAS = () => [FirstPage, LockedPage, ThirdPage].map((page) => CreateTabViewData(page));

  protected override initUI(): void {
    log.push('initUI');
  }
  override initData(): void {
    log.push('initData');
  }
  override ShowItems(): void {}
  override OnOpen(...args: unknown[]): void {
    log.push(['OnOpen', ...args].join(' '));
    this.commonWindowBg.SetTabView(Role.GET_TAB_DATAS());
    this.commonWindowBg.OnAdded(this);
  }
  override OnClose(): void {
    log.push('OnClose');
  }
}

const WarnSkin = skin(
  'TestWarnSkin',
  {},
  group('body', { width: 500, height: 300 }, commonDialog('commonDialog'), label('lbText', { text: '确定？' })),
);
class Warn extends skinned(BaseEuiView, WarnSkin) {
  static override LAYER_LEVEL = LayerManager.UI_Popup;
  override OnOpen(): void {
    this.commonDialog.OnAdded(this);
  }
}
class OtherWarn extends Warn {}
class TopWarn extends Warn {
  static override VIEW_LAYER_LEVEL = ViewLayerLevel.TOP;
}
class Full extends BaseEuiView {
  static override LAYER_LEVEL = LayerManager.UI_Main;
}

beforeEach(() => {
  ui = startUi();
  log = [];
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  vi.spyOn(Deblocking, 'Check').mockImplementation((id) => id !== 77);
  for (const cls of [Role, Warn, OtherWarn, TopWarn, Full]) UIViewFactory.register(cls);
});

test('opening runs every hook in order within the call, closing releases all', () => {
  const view = ui.manager.open(Role, 5)!;
  expect(log).toEqual([
    'initUI',
    'initData',
    'OnOpen 5',
    'FirstPage.OnOpen',
    'FirstPage.OnResume',
    'FirstPage.UpdateContent',
  ]);
  ui.stage.pass(150);
  log = [];
  ui.manager.close(view);
  ui.bus.dispatch(MessageDef.GOLD_CHANGE);
  ui.stage.pass(500);
  expect(log).toEqual(['FirstPage.OnClose', 'OnClose']);
  expect([ui.bus.countListeners(), ui.timers.countRegistrations()]).toEqual([0, 1]);
  expect(ui.manager.getView(Role)).toBeUndefined();
});

test('tabs: a tap changes the page, a locked one stays where it is', () => {
  const { commonWindowBg: frame } = ui.manager.open(Role) as Role;
  ui.stage.pass(20);
  log = [];
  const tapTab = (index: number) => {
    ui.stage.tap(frame.tabBar.getElementAt(index)!);
    ui.stage.pass(20);
  };
  tapTab(1);
  expect([log, frame.tabBar.selectedIndex]).toEqual([[], 0]);
  tapTab(2);
  expect(log).toEqual(['FirstPage.OnClose', 'ThirdPage.OnOpen', 'ThirdPage.OnResume', 'ThirdPage.UpdateContent']);
  expect([frame.tabBar.selectedIndex, frame.viewStack.selectedIndex]).toEqual([2, 2]);
});

test('an open window is led to another page, and told again when it is asked for the same', () => {
  const view = ui.manager.openUI(Role, ThirdPage) as Role;
  expect(view.commonWindowBg.GetSelectIndex()).toBe(2);
  ui.stage.pass(20);
  log = [];
  ui.manager.openUI(Role, ThirdPage);
  expect(log).toEqual([]);
  ui.manager.openUI(Role, FirstPage);
  expect(log.slice(0, 2)).toEqual(['ThirdPage.OnClose', 'FirstPage.OnOpen']);
});

test('a full window closes the popups above the last window and hides the one beneath', () => {
  const beneath = ui.manager.open(Role)!;
  ui.manager.open(Warn);
  ui.manager.open(OtherWarn);
  ui.manager.open(Full);
  expect(ui.manager.openNames().filter((name) => !name.startsWith('Main'))).toEqual(['Role', 'Full']);
  expect(beneath.visible).toBe(false);
  ui.manager.close(Full);
  expect(beneath.visible).toBe(true);
});

test('windows of a layer stack by level, then by the last opening', () => {
  ui.manager.open(TopWarn);
  ui.manager.open(Warn);
  ui.manager.open(OtherWarn);
  ui.manager.open(Warn);
  expect(LayerManager.UI_Popup.children.map((view) => view.constructor.name)).toEqual(['OtherWarn', 'Warn', 'TopWarn']);
});

test('a tap beside a dialog closes it, a tap on it does not', () => {
  const view = ui.manager.open(Warn) as Warn;
  ui.stage.pass(300);
  expect(view.body.localToGlobal(0, 0)).toEqual({ x: 110, y: 490 });
  ui.stage.tap(view.body);
  expect(ui.manager.isShow(Warn)).toBe(true);
  ui.stage.touches.begin(20, 20);
  ui.stage.touches.end(20, 20);
  expect(ui.manager.isShow(Warn)).toBe(false);
});
