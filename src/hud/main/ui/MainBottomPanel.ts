import { Deblocking } from '../../../core/deblocking/Deblocking';
import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { Tween } from '../../../engine/time/tween';
import { group, row } from '../../../engine/ui/Group';
import { ProgressBar } from '../../../engine/ui/ProgressBar';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { ToggleButton } from '../../../engine/ui/ToggleButton';
import { TagType } from '../../../redpoint/constants/TagType';
import { GameMapType } from '../../../scene/constants/GameMapType';
import { GameScene } from '../../../scene/map/GameScene';
import { BaseEuiView } from '../../../ui/framework/BaseEuiView';
import { classNameOf } from '../../../ui/framework/classNames';
import { LayerManager, ViewLayerLevel } from '../../../ui/framework/LayerManager';
import { redPoint, whole } from '../../../ui/framework/skinParts';
import type { WindowName } from '../../../ui/framework/windowNames';
import { ViewIndexDef } from '../../../ui/navigation/constants/ViewIndexDef';
import { hideBeneathWindows } from '../coveredByWindows';

const MenuButtonSkin = skin(
  'MainMenuButtonSkin',
  { width: 92, height: 104 },
  image('chosen', { source: 'ui_zjm_xuanzhong', ...whole, visible: false }),
  image('iconDisplay', { width: 74, height: 74, horizontalCenter: 0, top: 4 }),
  label('labelDisplay', { look: 'outlined', horizontalCenter: 0, bottom: 2, wordWrap: false }),
  redPoint({ right: 6, top: 4 }),
).withStates({ selected: { chosen: { visible: true } }, down: { iconDisplay: { alpha: 0.75 } } });

class MenuButton extends skinned(ToggleButton, MenuButtonSkin) {
  // The window that is open decides which button is chosen.
  override autoSelected = false;
}
const menuButton = part(MenuButton);

const ExpBarSkin = skin(
  'MainExpBarSkin',
  { height: 24 },
  image({ source: 'ui_jdtiao', ...whole }),
  image('thumb', { source: 'ui_jdtiao_lv', left: 2, right: 2, top: 2, bottom: 2 }),
);
class ExpBar extends skinned(ProgressBar, ExpBarSkin) {}

const MainBottomPanelSkin = skin(
  'MainBottomPanelSkin',
  { touchEnabled: false, touchThrough: true },
  group(
    'bottomBgGroup',
    { left: 0, right: 0, bottom: 0, height: 118 },
    // On pages that are higher than the game it reaches their lower edge.
    image({ source: 'ui_window_bottom', left: 0, right: 0, top: 0, bottom: -200, slice: [8, 12, 8, 12] }),
  ),
  part(ExpBar)('expBar', { left: 4, right: 4, bottom: 120 }),
  label('expBarLabel', { look: 'number', horizontalCenter: 0, bottom: 120 }),
  row(
    'buttonGroup',
    { gap: 0, horizontalCenter: 0, bottom: 6 },
    menuButton('roleBtn', { icon: 'ui_zjm_icon_js', label: '角色' }),
    menuButton('petBtn', { icon: 'ui_zjm_icon_wj', label: '武将' }),
    menuButton('ShangBtn', { icon: 'ui_zjm_icon_bz', label: '布阵' }),
    menuButton('rideBtn', { icon: 'ui_zjm_icon_zq', label: '坐骑' }),
    menuButton('GangBtn', { icon: 'ui_zjm_icon_lm', label: '联盟' }),
    menuButton('bagBtn', { icon: 'ui_zjm_icon_bb', label: '背包' }),
    menuButton('cityBtn', { icon: 'ui_zjm_icon_zc2', label: '主城' }),
  ),
);

interface Entry {
  button: MenuButton;
  tag: TagType;
  window?: WindowName;
}

/** The main buttons at the foot of every map, and the player's experience. */
export class MainBottomPanel extends skinned(BaseEuiView, MainBottomPanelSkin) {
  static override LAYER_LEVEL = LayerManager.UI_USER_INFO;
  static override VIEW_LAYER_LEVEL = ViewLayerLevel.TOP;

  private readonly _entries: readonly Entry[] = [
    { button: this.roleBtn, tag: TagType.Role, window: 'RoleWin' },
    { button: this.petBtn, tag: TagType.General, window: 'GeneralMainWin' },
    { button: this.ShangBtn, tag: TagType.CityGeneralPosition },
    { button: this.rideBtn, tag: TagType.RoleRide, window: 'RideMainPanel' },
    { button: this.GangBtn, tag: TagType.Gang, window: 'GangMainWin' },
    { button: this.bagBtn, tag: TagType.Bag, window: 'BagWin' },
  ];
  private _stopHiding = () => {};

  /** To be called by a window of the menu when it closes. */
  static CloseNav(window: BaseEuiView): void {
    const panel = GG.ViewManager.getView('MainBottomPanel') as MainBottomPanel | undefined;
    const entry = panel?._entries.find(({ window: name }) => name === classNameOf(window));
    if (entry) entry.button.selected = false;
  }

  override OnOpen(): void {
    for (const entry of this._entries) {
      this.AddClick(entry.button, () => this._open(entry));
      this.registerTag(entry.tag, entry.button.redPoint);
    }
    this.AddClick(this.cityBtn, this._switchMap);
    const { FIGHT_START, FIGHT_STATE_CHANGE, MAIN_CITY_ENTER, MAIN_CITY_EXIT } = MessageDef;
    for (const event of [FIGHT_START, FIGHT_STATE_CHANGE, MAIN_CITY_ENTER, MAIN_CITY_EXIT]) {
      this.observe(event, this._showMapSide);
    }
    this.observe(MessageDef.INIT_ACTOR, this._setExp);
    this.observe(MessageDef.EXP_CHANGE, this._moveExp);
    this.observe(MessageDef.LEVEL_CHANGE, this._moveExp);
    this.observe(MessageDef.FIGHT_UI_SHOW_HIDE, (isShown: boolean) => {
      this.bottomBgGroup.visible = isShown;
    });
    this._stopHiding = hideBeneathWindows(this.bottomBgGroup);
    this.expBar.slides = false;
    this._setExp();
    this._showMapSide();
  }

  override OnClose(): void {
    this._stopHiding();
    Tween.removeTweens(this.expBar);
  }

  /** A second tap closes the window again. The windows of the other buttons make room. */
  private _open({ button, window }: Entry): void {
    for (const other of this._entries) {
      if (other.button !== button && other.window) GG.ViewManager.close(other.window);
    }
    if (!window) {
      GG.ViewManager.closePartPanel();
      GG.ViewManager.Guide(ViewIndexDef.TYPE_4023);
    } else if (GG.ViewManager.isShow(window)) GG.ViewManager.close(window);
    else button.selected = GG.ViewManager.open(window) !== undefined;
  }

  private _switchMap(): void {
    GG.ViewManager.closePartPanel();
    const isField = GameScene.GetMapType() === GameMapType.Fight;
    if (isField && !Deblocking.Check(DeblockingType.TYPE_95)) return;
    GameScene.SetShowState(isField ? GameMapType.MainCity : GameMapType.Fight);
    this._showMapSide();
  }

  /** The button leads to the other side. */
  private _showMapSide(): void {
    const isField = GameScene.GetMapType() === GameMapType.Fight;
    this.cityBtn.icon = isField ? 'ui_zjm_icon_zc2' : 'ui_zjm_icon_zd';
    this.cityBtn.label = isField ? '主城' : '战斗';
    this.registerTag(isField ? TagType.City : TagType.Hang, this.cityBtn.redPoint);
  }

  private _setExp(): void {
    const { exp, level } = GG.actorModel;
    const needed = GG.Config.ExpConfig[level]?.exp;
    if (!needed) return;
    this.expBar.maximum = needed;
    this.expBar.value = exp;
    this._writeExp();
  }

  /** After a new level the bar fills first and then begins anew. */
  private _moveExp(): void {
    const { expBar } = this;
    const { exp, level } = GG.actorModel;
    const needed = GG.Config.ExpConfig[level]?.exp;
    if (!needed) return;
    this._writeExp();
    Tween.removeTweens(expBar);
    if (expBar.maximum === needed) {
      Tween.get(expBar).to({ value: exp }, 500);
      return;
    }
    const begin = () => {
      expBar.maximum = needed;
      expBar.value = 0;
      this._moveExp();
    };
    Tween.get(expBar).to({ value: expBar.maximum }, 500).wait(200).call(begin);
  }

  private _writeExp(): void {
    const { exp, level } = GG.actorModel;
    this.expBarLabel.text = `${exp}/${GG.Config.ExpConfig[level]?.exp}`;
  }
}
