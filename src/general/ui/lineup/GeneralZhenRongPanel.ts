/*
 * Shows one place of the formation at a time: the general who stands there, his power, and the
 * gear that belongs to the place. The chosen place lives in _position, and _general looks its
 * occupant up afresh on each read, so no general is held here. A tap in the rows of places goes
 * through _choose to _show, which settles on a place, refreshes the rows and buttons, and hands an
 * existing general to _showGeneral. The window around it lends its background, which the page
 * changes with the camp and gives back on closing.
 */
import { GG } from '../../../core/registry/GG';
import type { DisplayObject } from '../../../engine/display/DisplayObject';
import { row } from '../../../engine/ui/Group';
import { skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { placeLocks } from '../../../shared/formation/openPlaces';
import { openStrengthening } from '../../../shared/formation/openStrengthening';
import { placeRows } from '../../../shared/formation/PlaceRows';
import { generalCaption } from '../../../shared/general/GeneralCaption';
import { generalShowPanel } from '../../../shared/general/GeneralShowPanel';
import { BaseView } from '../../../ui/framework/BaseView';
import { inMiddle } from '../../../ui/framework/growing';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { WindowBgType } from '../../../ui/framework/WindowBgType';
import { powerLabel } from '../../../ui/widgets/attr/PowerLabel';
import { dottedButton, entryButton } from '../../../ui/widgets/small/dottedButtons';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import type { NewGeneralInfo } from '../../NewGeneralInfo';
import { GeneralMainListPanel } from '../main/GeneralMainListPanel';
import type { GeneralZhenRongMainWin } from './GeneralZhenRongMainWin';
import { placeGear } from './PlaceGear';

const GeneralZhenRongSkin = pageSkin(
  'GeneralZhenRongSkin',
  ...inMiddle(
    0,
    620,
    generalShowPanel('figure', {
      x: 360,
      y: 530,
      width: 1,
      height: 1,
      scaleX: 1.55,
      scaleY: 1.55,
      touchEnabled: false,
    }),
    generalCaption('caption', { x: 190, y: 4 }),
    entryButton('btnLock', { x: 16, y: 4 }),
    entryButton('btnTrait', { label: '阵营特性', right: 16, y: 4 }),
    placeGear('gear', { x: 12, y: 122 }),
    entryButton('btnInfo', { icon: 'wj_wjxx', label: '详情', right: 16, y: 474 }),
    powerLabel('power', { caption: '上阵战力', horizontalCenter: 0, y: 556 }),
    row(
      { gap: 20, horizontalCenter: 0, y: 622 },
      dottedButton('btnWear', { label: '一键装备', width: 210, height: 68 }),
      dottedButton('btnStrengthen', { label: '强化', width: 210, height: 68 }),
      dottedButton('btnFormation', { label: '布阵', width: 210, height: 68 }),
    ),
    placeRows('places', { x: 12, y: 716 }),
  ),
);

/**
 * Places in a row: the battle line has positions 0 to 4, the assistants 5 to 9.
 */
const half = 5;

/** Who stands on a place of the formation, and what is worn there. */
export class GeneralZhenRongPanel extends skinned(BaseView, GeneralZhenRongSkin) {
  static override ICON = 'wj_zw';
  static override NAME = '阵位';
  static override TITLE = '阵位';
  static override BG = WindowBgType.GENERAL_ZHENRONG;
  static override TAG = TagType.PositionTap;

  /** By place: the function that still locks it, 0 once it is open. */
  static GetMainBattleDebolckId = (): number[] => placeLocks(false);
  static GetSubBattleDebolckId = (): number[] => placeLocks(true);

  /**
   * With declare, this narrows the type without emitting a field, so no initializer of this class
   * can overwrite the value.
   */
  declare readonly mContext: GeneralZhenRongMainWin;
  /** The chosen place, from 0 to 9. */
  private _position = 0;

  override OnOpen(): void {
    this.AddClick(this.btnFormation, () => GG.ViewManager.open('GeneralFormationPanel'));
    this.AddClick(this.btnInfo, this._openInfo);
    this.AddClick(this.btnWear, this._wearBest);
    this.AddClick(this.btnStrengthen, this._strengthen);
    this.AddClick(this.btnLock, this._switchLock);
    // The general is read at the moment of the tap, so the button follows the place chosen by
    // then.
    this.AddClick(this.btnTrait, () => GG.ViewManager.open('GeneralCampTeXingPanel', this._general?.GetCamp()));
    // A plain callback property, set before _show first fills the rows.
    this.places.onChoose = (position, dbid) => this._choose(position, dbid);
    this.follow(this._show);
  }

  override OnClose(): void {
    // The window outlives this page among its tabs, so without the reset the landscape would stay
    // behind the next one.
    this.mContext.showLandscape('');
  }

  GetGuideTarget(): Record<number, DisplayObject | undefined> {
    const { mainList } = this.places;
    mainList.validateNow();
    const second = mainList.getElementAt(1);
    // Target 3 is the third head while the second place of the battle line is taken, and otherwise
    // the same head as target 1.
    const third = GG.GeneralModel.mBattleList[1] ? mainList.getElementAt(2) : second;
    const free = mainList.getElementAt(GG.GeneralModel.GetCanBattlePos());
    return { 1: second, 2: this.btnWear, 3: third, 4: this.btnStrengthen, 5: free };
  }

  private get _general(): NewGeneralInfo | undefined {
    return GG.GeneralModel.GetActPetInfo(GG.GeneralModel.GetDbidByPos(this._position));
  }

  private _show(): void {
    const { GeneralModel: model } = GG;
    // Runs when the chosen place has nobody, for instance after its general was taken out, and
    // moves on to the place the model names. Rows count from 1, so row 2 with place 1 gives 1 * 5
    // + 1 = 6; Math.max keeps a row of 0 from making the position negative.
    if (!model.GetDbidByPos(this._position)) {
      const [row, place] = model.GetBattleIdx();
      this._position = Math.max(0, row - 1) * half + place;
    }
    this.places.show(this._position);
    this.btnFormation.redPoint.visible = model.IsCheckZhenRongCanBattle();
    this.btnStrengthen.redPoint.visible = GG.HeroEquipModel.IsAllPosEquipStre();
    // With nobody on the place, the general's part of the page is left as it was.
    if (this._general) this._showGeneral(this._general);
  }

  private _showGeneral(general: NewGeneralInfo): void {
    this.mContext.showLandscape(`wujiangBg_0${general.GetCamp()}`);
    this.figure.ShowMyGeneral(general);
    this.caption.show(general);
    this.power.text = general.GetZhenRongPower();
    UIHelper.SetVisible(this.btnTrait, general.IsShowCombSkill());
    this.btnTrait.icon = general.GetCampTeXingIcon();
    this.btnInfo.redPoint.visible = GG.genGemModel.isGeneralGemRedPoint(general);
    // Must come before hasBetter is read below, since show sets the red points from which
    // hasBetter is worked out. The gear goes by the position; the kind of general is passed along
    // for the detail window.
    this.gear.show(this._position, general.mPetId);
    this.btnWear.redPoint.visible = this.gear.hasBetter;
    this.btnLock.icon = general.GetBtnLockStr();
    this.btnLock.label = general.mLock ? '已锁定' : '未锁定';
  }

  private _choose(position: number, dbid: number): void {
    // An empty place cannot be chosen: the tap leads to the formation window and _position keeps
    // its value.
    if (!dbid) {
      GG.ViewManager.open('GeneralFormationPanel');
      return;
    }
    this._position = position;
    this.follow(this._show);
  }

  private _openInfo(): void {
    // Static state of another panel, set before the window opens so that it is already 0 by then.
    GeneralMainListPanel.SELECT_IDX = 0;
    GG.ViewManager.openUI('GeneralMainInfoWin', 'GeneralMainInfoPanel', 0, this._general);
  }

  private _wearBest(): void {
    // The same hasBetter drives the red point of the button, so the dot and the effect of a tap
    // agree.
    if (this.gear.hasBetter) this.gear.wearBest();
    else GG.UserTips.InfoTip('暂无可装备物品');
  }

  private _strengthen(): void {
    // A negative result is taken to mean that nothing is worn on this place, so there is nothing
    // to strengthen.
    if (GG.HeroEquipModel.GetWearEquipPos(this._position) < 0) GG.UserTips.InfoTip('请先佩戴装备');
    else openStrengthening(this._position);
  }

  private _switchLock(): void {
    const { _general: general } = this;
    // Sends the opposite of the present state. Icon and label are not touched here; they change
    // when _showGeneral runs again.
    if (general) GG.GeneralModel.SendGeneralLock(general.mPetDbid, !general.mLock);
  }
}
