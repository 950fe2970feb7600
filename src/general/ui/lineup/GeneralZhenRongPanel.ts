import { NewActivityJumpAssist } from '../../../activity/NewActivityJumpAssist';
import { Deblocking } from '../../../core/deblocking/Deblocking';
import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { MessageDef } from '../../../core/events/MessageDef';
import { LocationProperty } from '../../../core/host/LocationProperty';
import { GG } from '../../../core/registry/GG';
import type { DisplayObject } from '../../../engine/display/DisplayObject';
import { button } from '../../../engine/ui/Button';
import type { ListItemEvent } from '../../../engine/ui/events';
import { row } from '../../../engine/ui/Group';
import { rowList } from '../../../engine/ui/List';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { BaseView } from '../../../ui/framework/BaseView';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { WindowBgType } from '../../../ui/framework/WindowBgType';
import { ViewIndexDef } from '../../../ui/navigation/constants/ViewIndexDef';
import { powerLabel } from '../../../ui/widgets/attr/PowerLabel';
import { ChangedCells } from '../../../ui/widgets/lists/ChangedCells';
import { dottedButton, entryButton } from '../../../ui/widgets/small/dottedButtons';
import { panel } from '../../../ui/widgets/small/panel';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import type { NewGeneralInfo } from '../../NewGeneralInfo';
import { placeLocks } from '../../openPlaces';
import { generalShowPanel } from '../GeneralShowPanel';
import { generalCaption } from '../heads/GeneralCaption';
import { GeneralMainListPanel } from '../main/GeneralMainListPanel';
import { GeneralZhenRongHeadItem, type LineupPlace } from './GeneralZhenRongHeadItem';
import type { GeneralZhenRongMainWin } from './GeneralZhenRongMainWin';
import { explainLockedPlace } from './lockedPlace';
import { placeGear } from './PlaceGear';

const heads = { itemRenderer: GeneralZhenRongHeadItem, gap: 8, x: 92 };
const title = { look: 'heading', x: 0, width: 92, textAlign: 'center' } as const;
const bubble = { label: '充值解锁', skinName: 'GreenButtonSkin', right: 8, width: 150, height: 48, visible: false };

const GeneralZhenRongSkin = pageSkin(
  'GeneralZhenRongSkin',
  generalShowPanel('figure', { x: 360, y: 530, width: 1, height: 1, scaleX: 1.75, scaleY: 1.75, touchEnabled: false }),
  generalCaption('caption', { x: 190, y: 4 }),
  entryButton('btnLock', { x: 16, y: 4 }),
  entryButton('btnTrait', { label: '阵营特性', right: 16, y: 4 }),
  placeGear('gear', { x: 12, y: 122 }),
  entryButton('btnInfo', { icon: 'wj_wjxx', label: '详情', right: 16, y: 474 }),
  powerLabel('power', { horizontalCenter: 0, y: 556 }),
  row(
    { gap: 20, horizontalCenter: 0, y: 622 },
    dottedButton('btnWear', { label: '一键装备', width: 210, height: 68 }),
    dottedButton('btnStrengthen', { label: '强化', width: 210, height: 68 }),
    dottedButton('btnFormation', { label: '布阵', width: 210, height: 68 }),
  ),
  panel(
    { x: 12, y: 716, width: 696, height: 276 },
    label({ ...title, text: '上阵', y: 58 }),
    rowList('mainList', { ...heads, y: 18 }),
    label({ ...title, text: '助阵', y: 186 }),
    rowList('subList', { ...heads, y: 146 }),
    button('btnTopBubble', { ...bubble, y: 50 }),
    button('btnBottomBubble', { ...bubble, y: 178 }),
  ),
);

/** After these a place may show something else. */
const changes = [
  MessageDef.PET_BATTLE,
  MessageDef.PET_ASSISTBATTLE_CHANGE,
  MessageDef.HERO_EQUIP_UPDATE,
  MessageDef.HERO_TREASURE_UPDATE,
  MessageDef.PET_UPLEVEL,
  MessageDef.GENERAL_COM_INFO,
  MessageDef.GENERAL_GEM_iNIT,
  MessageDef.GENERAL_GEM_UPDATE,
];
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

  declare readonly mContext: GeneralZhenRongMainWin;
  /** The chosen place, from 0 to 9. */
  private _position = 0;
  private readonly _rows = [new ChangedCells(contentOf), new ChangedCells(contentOf)];

  override OnOpen(): void {
    for (const event of changes) this.observe(event, this._show);
    this.observe(MessageDef.GENERAL_UPDATE_LOCK, this._showLock);
    this.observe(MessageDef.PET_ACTIVE, this._showFormationDot);
    this.AddClick(this.btnFormation, () => GG.ViewManager.open('GeneralFormationPanel'));
    this.AddClick(this.btnInfo, this._openInfo);
    this.AddClick(this.btnWear, this._wearBest);
    this.AddClick(this.btnStrengthen, this._strengthen);
    this.AddClick(this.btnLock, this._switchLock);
    this.AddClick(this.btnTrait, () => GG.ViewManager.open('GeneralCampTeXingPanel', this._general?.GetCamp()));
    for (const button of [this.btnTopBubble, this.btnBottomBubble]) this.AddClick(button, openRecharge);
    [this.mainList, this.subList].forEach((list, type) => {
      list.dataProvider = this._rows[type];
      this.AddItemClick(list, ({ item }: ListItemEvent<LineupPlace>) => this._tapPlace(item));
    });
    this._show();
  }

  override OnClose(): void {
    this.mContext.showLandscape('');
  }

  GetGuideTarget(): Record<number, DisplayObject | undefined> {
    const { mainList } = this;
    mainList.validateNow();
    const second = mainList.getElementAt(1);
    const third = GG.GeneralModel.mBattleList[1] ? mainList.getElementAt(2) : second;
    return { 1: second, 2: this.btnWear, 3: third, 4: this.btnStrengthen };
  }

  private get _general(): NewGeneralInfo | undefined {
    return GG.GeneralModel.GetActPetInfo(GG.GeneralModel.GetDbidByPos(this._position));
  }

  private _show(): void {
    const { GeneralModel: model } = GG;
    if (!model.GetDbidByPos(this._position)) {
      const [row, place] = model.GetBattleIdx();
      if (!row) {
        this.mContext.CloseSelf();
        return;
      }
      this._position = (row - 1) * half + place;
    }
    this._rows[0]!.show(this._placesOf(0, model.mBattleList));
    this._rows[1]!.show(this._placesOf(1, model.mSZAssistBattleList));
    this._showFormationDot();
    this.btnStrengthen.redPoint.visible = GG.HeroEquipModel.IsAllPosEquipStre();
    this.btnTopBubble.visible = isOffered(DeblockingType.TYPE_2004);
    this.btnBottomBubble.visible = isOffered(DeblockingType.TYPE_2108);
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
    this.gear.show(this._position, general.mPetId);
    this.btnWear.redPoint.visible = this.gear.hasBetter;
    this._showLock();
  }

  private _showLock(): void {
    const { _general: general } = this;
    this.btnLock.icon = general?.GetBtnLockStr() ?? '';
    this.btnLock.label = general?.mLock ? '已锁定' : '未锁定';
  }

  private _showFormationDot(): void {
    this.btnFormation.redPoint.visible = GG.GeneralModel.IsCheckZhenRongCanBattle();
  }

  private _placesOf(type: 0 | 1, dbids: readonly number[]): LineupPlace[] {
    return placeLocks(type === 1).map((deblockId, idx) => {
      const isChoose = this._position === type * half + idx;
      return { type, idx, dbid: dbids[idx] ?? 0, isChoose, deblockId };
    });
  }

  private _tapPlace({ type, idx, dbid, deblockId }: LineupPlace): void {
    const position = type * half + idx;
    if (position === this._position) return;
    if (deblockId) explainLockedPlace(deblockId);
    else if (!dbid) GG.ViewManager.open('GeneralFormationPanel');
    else {
      this._position = position;
      this._show();
    }
  }

  private _openInfo(): void {
    GeneralMainListPanel.SELECT_IDX = 0;
    GG.ViewManager.openUI('GeneralMainInfoWin', 'GeneralMainInfoPanel', 0, this._general);
  }

  private _wearBest(): void {
    if (this.gear.hasBetter) this.gear.wearBest();
    else GG.UserTips.InfoTip('暂无可装备物品');
  }

  private _strengthen(): void {
    const [place, isAssistant] = [this._position % half, this._position >= half];
    if (GG.HeroEquipModel.GetWearEquipPos(this._position) < 0) GG.UserTips.InfoTip('请先佩戴装备');
    else GG.ViewManager.open('GeneralEquipWin', 0, place, isAssistant ? -1 : place, isAssistant ? place : -1);
  }

  private _switchLock(): void {
    const { _general: general } = this;
    if (general) GG.GeneralModel.SendGeneralLock(general.mPetDbid, !general.mLock);
  }
}

/** All that a place shows. */
function contentOf({ dbid, deblockId, isChoose, type, idx }: LineupPlace): readonly unknown[] {
  const { mLevel, mstar } = GG.GeneralModel.GetActPetInfo(dbid) ?? {};
  const { HeroTreasureModel: treasures } = GG;
  const hasTreasure = [0, 1].some((slot) => treasures.CheckEquipRedPoint(type * half + idx, slot));
  return [dbid, deblockId, isChoose, mLevel, mstar, hasTreasure];
}

const isOffered = (functionId: number): boolean =>
  !LocationProperty.UnRecharge() && !Deblocking.Check(functionId, true);

/** Some places open for those who recharge. */
function openRecharge(): void {
  if (GG.RechargeModel.getTotalMoney() <= 0) GG.ViewManager.open('NewRechargeAwardPanel');
  else if (!NewActivityJumpAssist.JumpToWin(ViewIndexDef.TYPE_4025, false)) GG.ViewManager.open('ZhuzaiMainWin');
}
