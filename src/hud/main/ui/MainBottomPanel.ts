/*
 * Builds the foot of the main screen: the background, the experience bar, the row of menu buttons
 * and the boss banner. A table of entries ties six of the buttons to their red points and, where
 * there is one, to their window; taps, red points and the selected state go through it. The
 * seventh button switches between field and city and is handled apart. OnOpen starts the two inner
 * views itself and keeps the function that ends the watching of windows, which OnClose calls.
 */
import { Deblocking } from '../../../core/deblocking/Deblocking';
import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { StageUtils } from '../../../core/display/StageUtils';
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { DisplayEvent, type DisplayObject } from '../../../engine/display/DisplayObject';
import { group, row } from '../../../engine/ui/Group';
import { LineLayout } from '../../../engine/ui/lines';
import { image } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { GameMapType } from '../../../scene/constants/GameMapType';
import { GameScene } from '../../../scene/map/GameScene';
import { BaseEuiView } from '../../../ui/framework/BaseEuiView';
import { LayerManager, ViewLayerLevel } from '../../../ui/framework/LayerManager';
import { redPoint } from '../../../ui/framework/skinParts';
import { panelNameOf } from '../../../ui/framework/windowClasses';
import type { WindowName } from '../../../ui/framework/windows';
import { ViewIndexDef } from '../../../ui/navigation/constants/ViewIndexDef';
import { hideBeneathWindows } from '../coveredByWindows';
import { bossReborn } from './BossReborn';
import { expBar } from './ExpBar';
import { type MenuButton, menuButton } from './MenuButton';

const MainBottomPanelSkin = skin(
  'MainBottomPanelSkin',
  {},
  group(
    'bottomBgGroup',
    { left: 0, right: 0, bottom: 0, height: 118 },
    // On pages that are higher than the game it reaches their lower edge.
    image({ source: 'ui_window_bottom', left: 0, right: 0, top: 0, bottom: -200, slice: [8, 12, 8, 12] }),
  ),
  expBar('exp', { left: 4, right: 4, bottom: 120 }),
  row(
    'buttonGroup',
    { horizontalCenter: 0, bottom: 6 },
    menuButton('roleBtn', { icon: 'ui_zjm_icon_js', label: '角色' }),
    menuButton('petBtn', { icon: 'ui_zjm_icon_wj', label: '武将' }),
    menuButton('ShangBtn', { icon: 'ui_zjm_icon_bz', label: '布阵' }),
    menuButton('rideBtn', { icon: 'ui_zjm_icon_zq', label: '坐骑' }),
    menuButton('GangBtn', { icon: 'ui_zjm_icon_lm', label: '联盟' }),
    menuButton('bagBtn', { icon: 'ui_zjm_icon_bb', label: '背包' }),
    menuButton('cityBtn', { icon: 'ui_zjm_icon_zc2', label: '主城' }),
  ),
  redPoint({ right: 2, bottom: 88 }),
  bossReborn('bossUpdateGroup', { horizontalCenter: 0, bottom: 414 }),
);

/** On wide screens the buttons move apart, though not beyond the reach of a thumb. */
export function menuGap(stageWidth: number): number {
  // At 960 the gap is 932 / 8 - 90 = 26.5. Narrow stages would give a negative number and get 0;
  // from 1036 on it stays at 36.
  return Math.max(0, Math.min(36, (stageWidth - 28) / 8 - 90));
}

interface Entry {
  button: MenuButton;
  tag: TagType;
  /**
   * Left out where a button leads to a place by the guide and not to a window that could be closed
   * again.
   */
  window?: WindowName;
}

/** The main buttons at the foot of every map, and the player's experience. */
export class MainBottomPanel extends skinned(BaseEuiView, MainBottomPanelSkin) {
  static override LAYER_LEVEL = LayerManager.UI_USER_INFO;
  static override VIEW_LAYER_LEVEL = ViewLayerLevel.TOP;

  /**
   * The buttons are read while the object is being built, so the skin must have created them by
   * then.
   */
  private readonly _entries: readonly Entry[] = [
    { button: this.roleBtn, tag: TagType.Role, window: 'RoleWin' },
    { button: this.petBtn, tag: TagType.General, window: 'GeneralMainWin' },
    { button: this.ShangBtn, tag: TagType.CityGeneralPosition },
    { button: this.rideBtn, tag: TagType.RoleRide, window: 'RideMainPanel' },
    { button: this.GangBtn, tag: TagType.Gang, window: 'GangMainWin' },
    { button: this.bagBtn, tag: TagType.Bag, window: 'BagWin' },
  ];
  /**
   * Does nothing until OnOpen puts the real one here, so that OnClose can call it at any time.
   */
  private _stopHiding = () => {};

  /** To be called by a window of the menu when it closes. */
  static CloseNav(window: BaseEuiView): void {
    const panel = GG.ViewManager.getView('MainBottomPanel');
    const entry = panel?._entries.find(({ window: name }) => name === panelNameOf(window));
    // Windows that stand in no entry change nothing, nor does a call while the panel does not
    // exist.
    if (entry) entry.button.selected = false;
  }

  override OnOpen(): void {
    for (const entry of this._entries) {
      this.AddClick(entry.button, () => this._open(entry));
      this.registerTag(entry.tag, entry.button.redPoint);
    }
    this.registerTag(TagType.MenuAssist, this.redPoint);
    this.AddClick(this.cityBtn, this._switchMap);
    this.observe(MessageDef.FIGHT_UI_SHOW_HIDE, (isShown) => {
      this.bottomBgGroup.visible = isShown;
    });
    // The gap depends on the width of the stage, so it is worked out anew at each resize, and once
    // below for the first time.
    this.AddEvent(DisplayEvent.RESIZE, this._spread, this, StageUtils.ins().getStage());
    // The bar would be seen until the window's own land is there.
    this._stopHiding = hideBeneathWindows(this.bottomBgGroup, this.exp);
    this.exp.DoOpen();
    this.bossUpdateGroup.DoOpen();
    this._spread();
    this.follow(this._showMapSide);
  }

  override OnClose(): void {
    this._stopHiding();
  }

  /** What the tutorial points at, by its numbers. */
  GetGuideTarget(): Record<number, DisplayObject> {
    // Number 3 has no target here.
    const { ShangBtn, bagBtn, petBtn, rideBtn, roleBtn, cityBtn } = this;
    return { 1: ShangBtn, 2: bagBtn, 4: petBtn, 5: rideBtn, 6: roleBtn, 7: cityBtn };
  }

  private _spread(): void {
    this.buttonGroup.layout = new LineLayout(false, { gap: menuGap(StageUtils.ins().getWidth()) });
  }

  /** A second tap closes the window again. The windows of the other buttons make room. */
  private _open({ button, window }: Entry): void {
    const { ViewManager } = GG;
    // With the role window open, a tap on the bag first closes that one and then opens the bag.
    // The window of the tapped button itself is left out, or the second tap would find it closed
    // and open it again.
    for (const other of this._entries) {
      if (other.button !== button && other.window) ViewManager.close(other.window);
    }
    if (!window) {
      ViewManager.closePartPanel();
      ViewManager.Guide(ViewIndexDef.TYPE_4023);
    } else if (ViewManager.isShow(window)) ViewManager.close(window);
    else {
      if (window === 'GangMainWin') GG.GangModel.OpenGangView();
      else ViewManager.open(window);
      // An opening can fail to bring up the window, so the button asks what is really shown.
      button.selected = ViewManager.isShow(window);
    }
  }

  private _switchMap(): void {
    GG.ViewManager.closePartPanel();
    const isField = GameScene.IsFight();
    // Only the way from the field to the city is locked by a feature; the way back is free. The
    // part panels are closed by now in either case.
    if (isField && !Deblocking.Check(DeblockingType.TYPE_95)) return;
    GameScene.SetShowState(isField ? GameMapType.MainCity : GameMapType.Fight);
  }

  /** The button leads to the other side. */
  private _showMapSide(): void {
    const isField = GameScene.IsFight();
    this.cityBtn.icon = isField ? 'ui_zjm_icon_zc2' : 'ui_zjm_icon_zd';
    this.cityBtn.label = isField ? '主城' : '战斗';
    this.registerTag(isField ? TagType.City : TagType.Hang, this.cityBtn.redPoint);
  }
}
