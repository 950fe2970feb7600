import { ItemConfig } from '../../../../config/ItemConfig';
import type { Attribute } from '../../../../core/attr/AttributeData';
import { Checker } from '../../../../core/checks/Checker';
import { MessageDef } from '../../../../core/events/MessageDef';
import type { RewardEntry } from '../../../../core/helpers/Util';
import { GG } from '../../../../core/registry/GG';
import { column, group, row } from '../../../../engine/ui/Group';
import { progressBar } from '../../../../engine/ui/ProgressBar';
import { image, label } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { stepBox } from '../../../../shared/growth/StepBox';
import { showSteps } from '../../../../shared/items/attributeSteps';
import { BaseView } from '../../../../ui/framework/BaseView';
import { inMiddle } from '../../../../ui/framework/growing';
import { pageSkin } from '../../../../ui/framework/pageSkin';
import { UserWarn } from '../../../../ui/tips/UserWarn';
import { powerLabel } from '../../../../ui/widgets/attr/PowerLabel';
import { itemIcon } from '../../../../ui/widgets/item/ItemIcon';
import { panel } from '../../../../ui/widgets/small/panel';
import { type Track, trackCost } from '../../pieceSteps';
import { idOf, type WornPiece } from '../../placeStrength';
import type { EquipmentHost } from './EquipmentHost';
import { heroEquip } from './HeroEquip';

/** The window shows the places of the formation above 150. */
const HeroEquipGrowthSkin = pageSkin(
  'HeroEquipGrowthSkin',
  ...inMiddle(
    325,
    840,
    panel(
      { x: 12, y: 150, width: 696, height: 168 },
      row(
        { gap: 64, horizontalCenter: 0, y: 18 },
        heroEquip('item0'),
        heroEquip('item1'),
        heroEquip('item2'),
        heroEquip('item3'),
      ),
    ),
    powerLabel('power', { horizontalCenter: 0, y: 334 }),
    panel(
      'gpPiece',
      { x: 12, y: 400, width: 696, height: 430 },
      itemIcon('pieceIcon', { horizontalCenter: 0, y: 24, scaleX: 1.3, scaleY: 1.3, touchEnabled: true }),
      row(
        { gap: 24, align: 'center', horizontalCenter: 0, y: 152 },
        label('labLevel', { look: 'heading', wordWrap: false }),
        image('imgArrow', { source: 'ui_jiantou_you', width: 28, height: 28 }),
        label('labNext', { look: 'heading', wordWrap: false }),
      ),
      group(
        { width: 640, height: 176, horizontalCenter: 0, y: 190 },
        column('attrs', { gap: 4, horizontalCenter: 0, verticalCenter: 0 }),
      ),
      progressBar('bar', { width: 560, height: 32, horizontalCenter: 0, bottom: 20 }),
    ),
    stepBox('step', { x: 12, y: 842 }),
    panel(
      'gpEmpty',
      { x: 12, y: 400, width: 696, height: 430 },
      label({ text: '该阵位暂无可提升的装备', look: 'note', horizontalCenter: 0, verticalCenter: 0 }),
    ),
  ),
);

/** A page on which the pieces of one place grow by steps, of which each level takes several. */
export abstract class PlaceGrowthPage extends skinned(BaseView, HeroEquipGrowthSkin) {
  declare readonly mContext: EquipmentHost;
  /** How a level is called, such as 3阶, and what stands there after the last one. */
  protected abstract readonly unit: string;
  protected abstract readonly lastLabel: string;
  protected abstract readonly track: Track;
  private readonly _slots = [this.item0, this.item1, this.item2, this.item3];

  override OnOpen(): void {
    this.observe(MessageDef.HERO_EQUIP_UPDATE, ({ id = 0, equipPos = 0 }) => {
      if (id === this.mContext.battleId) this._slots[equipPos]?.showEff();
    });
    this._slots.forEach((item, slot) => {
      this.AddClick(item, () => this.chooseSlot(slot));
    });
    this.AddClick(this.pieceIcon, () => {
      GG.ViewManager.open('HeroEquipDetailPanel', this.mContext.placeId, this.mContext.heroId);
    });
    this.AddClick(this.step.btnUp, this.tapStep);
    if (!this.mContext.heroId) GG.UserTips.InfoTip('请先上阵武将');
    this.follow(this.UpdateContent);
  }

  UpdateContent(): void {
    const { mContext: host } = this;
    const growing = this._slots.flatMap((_, slot) => (this._canGrow(slot) ? slot : []));
    if (!growing.includes(host.placeId)) host.placeId = growing[0] ?? -1;
    this._slots.forEach((item, slot) => {
      item.updateView(this._pieceIn(slot), slot, this._levelText(slot), this._canGrow(slot));
      item.ChooseItem(slot === host.placeId);
      item.SetRedPoint(this.canStep(host.battleId, slot));
    });
    this.power.text = ItemConfig.CalcAttrScoreValue(this.attributesOf(host.battleId));
    this._showPiece();
    host.showPlaces?.();
  }

  /** Whether a step can be paid for on a place. */
  hasWork(place: number): boolean {
    return this._slots.some((_, slot) => this.canStep(place, slot));
  }

  /** Hooks: whether a step can be paid for; what this growth has made of a piece at a level, and of a whole place. */
  protected abstract canStep(place: number, slot: number): boolean;
  protected abstract attributesAt(itemId: number, level: number): readonly Attribute[];
  protected abstract attributesOf(place: number): readonly Attribute[];
  /** Hook: the button was tapped. */
  protected abstract tapStep(): void;

  protected chooseSlot(slot: number): void {
    if (!GG.HeroEquipModel.CheckPosHasEquip(this.mContext.battleId, slot)) GG.UserTips.InfoTip('请先穿戴上装备');
    else if (this._canGrow(slot)) {
      this.mContext.placeId = slot;
      this.follow(this.UpdateContent);
    }
  }

  /** What a step costs the chosen piece; nothing after the last level. */
  protected get cost(): readonly RewardEntry[] | undefined {
    const { placeId: slot } = this.mContext;
    return trackCost(GG.Config, this.track, this._pieceIn(slot), slot);
  }

  protected get level(): number {
    return this._levelOf(this.mContext.placeId);
  }

  /** Until the chosen piece reaches its next level. */
  protected get stepsLeft(): number {
    const { placeId: slot } = this.mContext;
    const piece = this._pieceIn(slot);
    const { starexp = 0, singleclick = 1 } = this.track.row(GG.Config, piece, slot) ?? {};
    return Math.ceil((starexp - (piece.item?.attrs?.[this.track.progress] ?? 0)) / singleclick);
  }

  /** Whether the player has what a step takes; if not, he is led to where he can get it. */
  protected checkCost(): boolean {
    const { cost } = this;
    if (!cost || Checker.Datas(cost, false)) return cost !== undefined;
    GG.UserTips.InfoTip('道具不足');
    UserWarn.handleItemGetWay(cost[0]!.id);
    return false;
  }

  private _pieceIn(slot: number): WornPiece {
    return GG.HeroEquipModel.GetHeroEquipPosData(this.mContext.battleId, slot) ?? {};
  }

  /** Some pieces never grow in this way. */
  private _canGrow(slot: number): boolean {
    const piece = this._pieceIn(slot);
    return idOf(piece) > 0 && this.track.row(GG.Config, piece, slot) !== undefined;
  }

  private _levelOf(slot: number): number {
    return this._pieceIn(slot).item?.attrs?.[this.track.level] ?? 0;
  }

  private _levelText(slot: number): string {
    return this._canGrow(slot) ? `${this._levelOf(slot)}${this.unit}` : '';
  }

  private _showPiece(): void {
    const { placeId: slot } = this.mContext;
    const piece = this._pieceIn(slot);
    const [id, level] = [idOf(piece), this._levelOf(slot)];
    const { cost } = this;
    for (const part of [this.gpPiece, this.step]) part.visible = id > 0;
    this.gpEmpty.visible = !id;
    this.pieceIcon.SetItemId(id);
    this.labLevel.text = `${level}${this.unit}`;
    this.labNext.text = cost ? `${level + 1}${this.unit}` : this.lastLabel;
    showSteps(this.attrs, this.attributesAt(id, level), cost && this.attributesAt(id, level + 1));
    this.bar.maximum = cost ? (this.track.row(GG.Config, piece, slot)?.starexp ?? 1) : 1;
    this.bar.value = cost ? (piece.item?.attrs?.[this.track.progress] ?? 0) : 1;
    this.bar.labelDisplay!.visible = cost !== undefined;
    this.step.show(cost?.slice(0, 1));
    this.step.btnUp.redPoint.visible = this.canStep(this.mContext.battleId, slot);
  }
}
