import { StageUtils } from '../../core/display/StageUtils';
import { showChanges } from '../../core/events/follow';
import { tellWhileLoading } from '../../core/host/launcher';
import { GG } from '../../core/registry/GG';
import { TimerManager } from '../../core/timer/TimerManager';
import { StageEvent } from '../../engine/display/Stage';
import { setRowsWait } from '../../engine/ui/NotedGroup';
import type { BaseEuiView } from './BaseEuiView';
import { CircleLoading } from './CircleLoading';
import { GetComBg } from './commonBackground';
import { isFullWindow, LayerManager } from './LayerManager';
import { GameMapChildType, mapHost } from './mapHost';
import { type IViewMangerImpl, ViewManager } from './ViewManager';
import type { WindowName } from './windows';

const panels = [
  'PlayFunView',
  'MainTopPanel',
  'MainTop2Panel',
  'GameCityPanel',
  'GameSceneView',
  'MainBottomPanel',
] as const satisfies readonly WindowName[];

/** Which panels of the main screen a map shows, in the order of `panels`. */
const shownOn: Partial<Record<GameMapChildType, readonly boolean[]>> = {
  [GameMapChildType.City]: [false, true, true, true, true, true],
  [GameMapChildType.MainCity]: [false, true, true, true, true, true],
  [GameMapChildType.Fight]: [false, false, false, false, true, true],
  [GameMapChildType.Activity]: [false, true, true, false, true, true],
};
const shownElsewhere = [true, true, true, false, false, true];
/** With a full window; the bottom menu is left as it is. */
const shownBeneath = [false, true, false, false, false];

const hiddenByFullWindow: readonly WindowName[] = ['MainTop2Panel', 'PlayFunView', 'GameCityPanel', 'GameSceneView'];

/** Notices that lie above the bottom menu. */
export const notices: readonly WindowName[] = ['ActivityStartTipsPanel', 'ActivityNoticeTipsPanel'];

/** Keeps the main screen in step with the windows: map and panels make room for full windows and come back. */
export class ViewManagerImpl implements IViewMangerImpl {
  private m_Loading: CircleLoading | undefined;

  constructor(readonly mMgr = ViewManager.ins()) {
    mMgr.mViewImpl = this;
  }

  static GetComBg = GetComBg;

  /** Shows the reel from each break until the player can go on, and while an answer is late. */
  Init(): void {
    // Loads its pictures as long as there is a line.
    this.m_Loading ??= new CircleLoading();
    GG.GameSocket.setOnClose(this.ShowLoading, this);
    GG.GameSocket.setOnConnected(this.HideLoading, this);
    GG.GameSocket.setOnWait(this._showWait, this);
    // What has just come from the server would be shown in the next frame only.
    StageUtils.ins().getStage().addEventListener(StageEvent.BEFORE_TOUCH, showChanges);
    setRowsWait((then) => GG.GameSocket.follow(() => TimerManager.ins().doFrame(1, 1, then)));
  }

  OnOpenView(view: BaseEuiView): void {
    if (view.parent !== LayerManager.UI_Main) return;
    this.UpdateUIMainVisible();
    if (view.isDialog) return;
    for (const name of hiddenByFullWindow) this.mMgr.closeEasy(name);
    mapHost().setActive(false);
    GetComBg().visible = true;
    const opens = this.mMgr.openViews();
    for (const below of opens.slice(0, opens.indexOf(view))) {
      if (below.parent === LayerManager.UI_Main_2) this.mMgr.closeEasy(below);
    }
  }

  OnCloseOneView(_view?: BaseEuiView): void {
    if (LayerManager.HasMainPanel()) {
      this.UpdateUIMainVisible();
      return;
    }
    GetComBg().visible = false;
    mapHost().setActive(true);
    this.CheckMapViewUIState();
  }

  OnClosePartView(): void {
    this.OnCloseOneView();
  }

  OnCloseAll(): void {
    GetComBg().visible = false;
    mapHost().setActive(true);
  }

  /** Opens and closes the panels of the main screen as the map asks for. */
  CheckMapViewUIState(): void {
    const map = mapHost().getCurMap();
    const isBeneath = LayerManager.HasMainPanel();
    const shown = isBeneath ? shownBeneath : (shownOn[map] ?? shownElsewhere);
    shown.forEach((isShown, index) => {
      this.openAndCloseView(panels[index]!, isShown);
    });
    // Whoever has gone to an event needs the place for its own buttons.
    if (map === GameMapChildType.Activity) for (const name of notices) this.mMgr.closeEasy(name);
    if (isBeneath || shownOn[map]) return;
    for (const name of notices) if (this.mMgr.isShow(name)) this.mMgr.open(name);
  }

  /** Of the full windows only the topmost is drawn, with the dialogs over it. */
  UpdateUIMainVisible(): void {
    const { children } = LayerManager.UI_Main;
    const topmost = children.findLastIndex(isFullWindow);
    for (const [index, child] of children.entries()) child.visible = index >= topmost;
  }

  openAndCloseView(name: WindowName, isShown: boolean): void {
    if (isShown) this.mMgr.open(name);
    else if (this.mMgr.isShow(name)) this.mMgr.close(name);
  }

  ShowLoading(): void {
    this.m_Loading ??= new CircleLoading();
    if (this.m_Loading.m_IsShow) return;
    console.log('显示断线重连');
    tellWhileLoading('断线重连中');
    this.m_Loading._Show();
  }

  HideLoading(): void {
    if (!this.m_Loading?.m_IsShow) return;
    this.m_Loading._Hide();
    console.log('关闭断线重连');
    tellWhileLoading('进入游戏');
  }

  /** The reel alone; while it stands for a broken connection, it stays as it is. */
  private _showWait(isLate: boolean): void {
    const reel = this.m_Loading!;
    if (isLate && !reel.m_IsShow) reel._Show(false);
    else if (!isLate && !reel.content.labReconnect.visible) reel._Hide();
  }
}
