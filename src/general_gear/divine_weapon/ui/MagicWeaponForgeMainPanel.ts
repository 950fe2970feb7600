import { ItemConfig } from '../../../config/ItemConfig';
import { Checker } from '../../../core/checks/Checker';
import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { GG } from '../../../core/registry/GG';
import { StringUtils } from '../../../core/text/StringUtils';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection';
import { button } from '../../../engine/ui/Button';
import type { ListItemEvent } from '../../../engine/ui/events';
import { grid, group, row } from '../../../engine/ui/Group';
import { list } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { GeneralKind } from '../../../shared/general/GeneralKind';
import { BaseView } from '../../../ui/framework/BaseView';
import { inMiddle } from '../../../ui/framework/growing';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { WindowBgType } from '../../../ui/framework/WindowBgType';
import { powerLabel } from '../../../ui/widgets/attr/PowerLabel';
import '../../../ui/widgets/lists/arrowButtons';
import { MagicWeaponConst } from '../../../shared/general/MagicWeaponConst';
import { circleProgressBar } from '../../../ui/widgets/bars/CircleProgressBar';
import { panel } from '../../../ui/widgets/small/panel';
import { commonStarLevelItem } from '../../../ui/widgets/small/pictureRows';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { Forging } from '../constants';
import type { MagicWeaponInfo } from '../MagicWeaponInfo';
import { grades } from '../weaponRules';
import { magicWeaponForgeIconItem } from './MagicWeaponForgeIconItem';
import { type FedGrade, MagicWeaponForgeMainItem } from './MagicWeaponForgeMainItem';

const size = 260;
const circle = { x: 360 - size / 2, y: 150, width: size, height: size } as const;

const MagicWeaponForgeMainSkin = pageSkin(
  'MagicWeaponForgeMainSkin',
  ...inMiddle(
    0,
    555,
    label('labName', { look: 'title', horizontalCenter: 0, y: 14, wordWrap: false }),
    powerLabel('power', { horizontalCenter: 0, y: 56 }),
    commonStarLevelItem('stars', { horizontalCenter: 0, y: 114 }),
    image({ source: 'ui_sbxt_bgquan', ...circle }),
    circleProgressBar('arc0', circle),
    circleProgressBar('arc1', circle),
    circleProgressBar('arc2', circle),
    image('imgElement', { x: 360 - 60, y: circle.y + size / 2 - 60, width: 120, height: 120 }),
    magicWeaponForgeIconItem('icon0', { x: 494, y: 180 }),
    magicWeaponForgeIconItem('icon1', { x: 265, y: 424 }),
    magicWeaponForgeIconItem('icon2', { x: 36, y: 180 }),
    button('btnLeft', { skinName: 'LeftButtonSkin', x: 30, y: 340 }),
    button('btnRight', { skinName: 'RightButtonSkin', right: 30, y: 340 }),
    panel(
      { x: 12, y: 562, width: 696, height: 92 },
      label({ text: '属性加成', look: 'heading', x: 24, y: 12 }),
      grid('attributes', { columns: 3, horizontalGap: 30, verticalGap: 0, horizontalCenter: 0, y: 46 }),
    ),
    list('list', { x: 12, y: 662, gap: 6, itemRenderer: MagicWeaponForgeMainItem }),
    group(
      { x: 12, y: 974, width: 696, height: 86, touchThrough: true },
      row(
        'gpFeed',
        { gap: 40, horizontalCenter: 0, verticalCenter: 0 },
        button('upBtn', { label: '神锻', width: 220, height: 72 }),
        button('oneKeyBtn', { label: '一键神锻', width: 220, height: 72 }),
      ),
      button('tupoBtn', { label: '突破', width: 260, height: 72, horizontalCenter: 0, verticalCenter: 0 }),
    ),
    panel(
      'gpMax',
      { x: 12, y: 662, width: 696, height: 134, visible: false },
      image({ source: 'ui_tyzy_yimanji', horizontalCenter: 0, verticalCenter: 0 }),
    ),
  ),
);

const forged = 'eff_ui_duanzao';
/** Each grade fills its third of the circle, from above on. */
const third = 120;

/** Forges one element of a divine weapon with three grades of material, level by level. */
export class MagicWeaponForgeMainPanel extends skinned(BaseView, MagicWeaponForgeMainSkin) {
  static override NAME = '神锻';
  static override TITLE = '神锻';
  static override ICON = 'ui_fy1_sd';
  static override OPENID = DeblockingType.TYPE_2135;
  static override BG = WindowBgType.MAGIC_WEAPON_BG;

  /** The kind of general. */
  declare readonly mId: number;
  /** The element that is shown, from 1, and the chosen grade of material, 1 to 3. */
  mChooseIdx = 1;
  mChooseType = 1;
  private readonly _arcs = [this.arc0, this.arc1, this.arc2];
  private readonly _icons = [this.icon0, this.icon1, this.icon2];

  override OnOpen(): void {
    this._arcs.forEach((arc, index) => {
      arc.SetDivision(3);
      arc.SetStartAngle(-90 + third * index);
      arc.SetImgBar(`ui_sbxt_bgjdt${index || ''}`);
    });
    this.AddClick(this.btnLeft, () => this._turn(-1));
    this.AddClick(this.btnRight, () => this._turn(1));
    this.AddClick(this.upBtn, () => this._feed(Forging.OneMaterial));
    this.AddClick(this.oneKeyBtn, () => this._feed(Forging.AllMaterials));
    this.AddClick(this.tupoBtn, this._breakThrough);
    this.AddItemClick(this.list, ({ itemIndex }: ListItemEvent) => {
      this.mChooseType = itemIndex + 1;
    });
    this.follow(this.UpdateContent);
  }

  UpdateContent(): void {
    const element = this._element;
    if (!element) return;
    UIHelper.setGray(this.btnLeft, this._hasElement(-1));
    UIHelper.setGray(this.btnRight, this._hasElement(1));
    this._showElement(element);
    this._showArcs(element);
    this._showGrades(element);
    const [isMax, isFull] = [element.IsMaxSD(), element.IsAllMaxExpSD()];
    this.gpMax.visible = isMax;
    this.gpFeed.visible = !isMax && !isFull;
    this.tupoBtn.visible = !isMax && isFull;
  }

  private get _element(): MagicWeaponInfo | undefined {
    return GG.MagicWeaponModel.GetInfo(this.mId, this.mChooseIdx);
  }

  private _showElement(element: MagicWeaponInfo): void {
    const { Pos, SD } = element;
    const level = StringUtils.numberToChinese(SD.level);
    this.labName.text = `${level}阶 ${GeneralKind.GetName(this.mId)}神兵 ${MagicWeaponConst.GetName(Pos)}`;
    this.imgElement.source = MagicWeaponConst.ITEM_ICON[Pos];
    this.stars.level = SD.level;
    const attributes = element.GetSDAttrs();
    this.power.text = ItemConfig.CalcAttrScoreValue(attributes);
    UIHelper.SetGroupAttrs(this.attributes, attributes);
  }

  private _showArcs(element: MagicWeaponInfo): void {
    const isMax = element.IsMaxSD();
    for (const place of grades) {
      const row = element.GetSDCfgByType(place);
      const used = element.GetSDExpByType(place);
      this._icons[place]!.SetInfo(row, element.GetSDShowCost(place), used, isMax);
      const part = row?.proexp ? (row.exp * used) / row.proexp : 0;
      this._arcs[place]!.SetValue(isMax ? 100 : Math.floor(100 * part));
    }
  }

  /** What is left to be fed; nothing at the last level. */
  private _showGrades(element: MagicWeaponInfo): void {
    const rows = element.IsMaxSD() ? [] : element.GetSDCfgByLevel();
    this.list.dataProvider = new ArrayCollection<FedGrade>(
      rows.map((row, place) => ({ row, used: element.GetSDExpByType(place) })),
    );
    this.list.selectedIndex = this.mChooseType - 1;
  }

  private _hasElement(direction: number): boolean {
    return GG.MagicWeaponModel.GetInfo(this.mId, this.mChooseIdx + direction) !== undefined;
  }

  private _turn(direction: number): void {
    if (!this._hasElement(direction)) return;
    this.mChooseIdx += direction;
    this.mChooseType = 1;
    this.follow(this.UpdateContent);
  }

  private _feed(way: Forging): void {
    const { mChooseIdx: element, mChooseType: grade } = this;
    if (this._element?.IsMaxExpSDByType(grade)) {
      GG.UserTips.InfoTip('神锻经验已满');
    } else if (Checker.Datas(this._element?.GetSDCost(grade - 1), true, true)) {
      UIHelper.PlayEff(this._icons[grade - 1]!, forged, 1.2);
      GG.MagicWeaponModel.SendShenDuan(this.mId, element, grade, way);
    }
  }

  private _breakThrough(): void {
    if (!this._element?.IsAllMaxExpSD()) return;
    GG.MagicWeaponModel.SendShenDuan(this.mId, this.mChooseIdx, this.mChooseType, Forging.Breakthrough);
  }
}
