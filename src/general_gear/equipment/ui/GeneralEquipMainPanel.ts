/*
 * Lets the player choose a place and one of its four slots, shows the piece there, and strengthens
 * the pieces of the whole place. `_position` and `_slot` are the only state; piece, attributes and
 * prices are read anew from the model whenever they are needed. A choice sets these two and then
 * draws through `_show`, while a tap on the button only sends requests.
 */
import { Checker, type Cost } from '../../../core/checks/Checker';
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import type { DisplayObject } from '../../../engine/display/DisplayObject';
import { column, row } from '../../../engine/ui/Group';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { generalEquipItem } from '../../../shared/formation/GeneralEquipItem';
import { placeRows } from '../../../shared/formation/PlaceRows';
import { stepBox } from '../../../shared/growth/StepBox';
import { showSteps } from '../../../shared/items/attributeSteps';
import { BaseView } from '../../../ui/framework/BaseView';
import { inMiddle } from '../../../ui/framework/growing';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { WindowBgType } from '../../../ui/framework/WindowBgType';
import { itemIcon } from '../../../ui/widgets/item/ItemIcon';
import { showItemName } from '../../../ui/widgets/item/itemColors';
import { addItems } from '../../../ui/widgets/item/itemSums';
import { entryButton } from '../../../ui/widgets/small/dottedButtons';
import { panel } from '../../../ui/widgets/small/panel';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { laggingSlots, strengthenCost } from '../pieceSteps';
import { idOf, type WornPiece } from '../placeStrength';
import type { GeneralEquipWin } from './GeneralEquipWin';

const [left, right] = [{ x: 60 }, { right: 60 }];

/**
 * `gpEmpty` covers the area of `gpAttrs` and `step`, from 404 to 704; `_showPiece` shows either
 * the one or the other two.
 */
const GeneralEquipMainSkin = pageSkin(
  'GeneralEquipMainSkin',
  ...inMiddle(
    400,
    710,
    panel(
      { x: 12, y: 8, width: 696, height: 386 },
      generalEquipItem('item0', { ...left, y: 40 }),
      generalEquipItem('item1', { ...left, y: 210 }),
      generalEquipItem('item2', { ...right, y: 40 }),
      generalEquipItem('item3', { ...right, y: 210 }),
      label('labName', { look: 'title', horizontalCenter: 0, y: 18 }),
      itemIcon('pieceIcon', { horizontalCenter: 0, y: 84, scaleX: 1.5, scaleY: 1.5, touchEnabled: true }),
      row(
        { gap: 24, horizontalCenter: 0, y: 256 },
        entryButton('btnRefine', { label: '精炼', icon: 'dz_jl' }),
        entryButton('btnStar', { label: '升星', icon: 'wj_sx' }),
        entryButton('btnRebirth', { label: '重生', icon: 'wj_zbcs' }),
      ),
    ),
    panel(
      'gpAttrs',
      { x: 12, y: 404, width: 696, height: 154 },
      column('attrs', { gap: 10, horizontalCenter: 0, y: 32 }),
    ),
    stepBox('step', { x: 12, y: 570, text: '强化' }),
    panel(
      'gpEmpty',
      { x: 12, y: 404, width: 696, height: 300 },
      label({ text: '请先佩戴装备', look: 'note', horizontalCenter: 0, verticalCenter: 0 }),
    ),
    placeRows('places', { x: 12, y: 716, hasDots: false }),
  ),
);

const forged = 'eff_ui_duanzao';

/** Strengthens what is worn on a place of the formation: one tap raises all pieces that lag behind. */
export class GeneralEquipMainPanel extends skinned(BaseView, GeneralEquipMainSkin) {
  static override ICON = 'dz_qh';
  static override NAME = '强化';
  static override TITLE = '强化';
  static override BG = WindowBgType.GENERAL_ZHENRONG;
  static override TAG = TagType.GeneralEquipStre;

  /**
   * Only declared, so that no field of this class overwrites the value which the base class holds.
   */
  declare readonly mContext: GeneralEquipWin;
  private _position = 0;
  /** The chosen slot; -1 while nothing is worn on the place. */
  private _slot = -1;
  /**
   * The index is the slot, so the order must match that of the model's pieces.
   */
  private readonly _slots = [this.item0, this.item1, this.item2, this.item3];

  override OnOpen(): void {
    this.observe(MessageDef.HERO_EQUIP_PLAUEFF, (slot) => UIHelper.PlayEff(this._slots[slot]!, forged, 1.2));
    this._slots.forEach((item, slot) => {
      this.AddClick(item, () => this._chooseSlot(slot));
    });
    this.AddClick(this.step.btnUp, this._strengthen);
    this.AddClick(this.pieceIcon, this._describe);
    this.AddClick(this.btnRefine, () => GG.ViewManager.open('HeroEquipDetailMain', 0, this._position));
    this.AddClick(this.btnStar, () => this._openHall('HeroEquipStar'));
    this.AddClick(this.btnRebirth, () => this._openHall('HeroEquipBereborn'));
    // The handlers stand before the first choice, which already draws.
    this.places.onChoose = (position, dbid) => this._tapPlace(position, dbid);
    this._choosePlace(this.mContext.position);
  }

  GetGuideTarget(): Record<number, DisplayObject> {
    return { 1: this.step.btnUp };
  }

  private get _piece(): WornPiece | undefined {
    return GG.HeroEquipModel.GetHeroEquipPosData(this._position, this._slot);
  }

  /** Begins with the piece that was strengthened least. */
  private _choosePlace(position: number): void {
    this._position = position;
    // Both fields are set before `_show` is handed on, as it reads them.
    this._slot = GG.HeroEquipModel.GetWearEquipPos(position);
    this.follow(this._show);
  }

  /**
   * A place without a general or without pieces is refused with a hint, and the old choice stays.
   */
  private _tapPlace(position: number, dbid: number): void {
    if (!dbid) GG.UserTips.InfoTip('请先上阵武将');
    else if (GG.HeroEquipModel.GetWearEquipPos(position) < 0) GG.UserTips.InfoTip('请先佩戴装备!');
    else this._choosePlace(position);
  }

  private _chooseSlot(slot: number): void {
    // An empty slot cannot be chosen, and a second tap on the chosen one draws nothing anew.
    if (!GG.HeroEquipModel.CheckPosHasEquip(this._position, slot)) GG.UserTips.InfoTip('请先佩戴装备!');
    else if (slot !== this._slot) {
      this._slot = slot;
      this.follow(this._show);
    }
  }

  private _show(): void {
    const { HeroEquipModel: model } = GG;
    // The chosen piece may have been taken off since; the choice then moves to the least
    // strengthened one left. With none left it is -1, and no slot is marked.
    if (!idOf(this._piece)) this._slot = model.GetWearEquipPos(this._position);
    this.places.show(this._position);
    this._slots.forEach((item, slot) => {
      item.ChooseItem(slot === this._slot);
      item.SetItemInfo(model.GetHeroEquipPosData(this._position, slot), slot, true);
    });
    this._showPiece();
    this._showStep();
  }

  private _showPiece(): void {
    // Without a piece all values fall to 0, and the id alone decides below which parts are
    // visible.
    const { id = 0, attrs: { strengthen = 0, zhenying = 0, shengjie = 0 } = {} } = this._piece?.item ?? {};
    const item = id ? GG.GetItem(id) : undefined;
    for (const part of [this.pieceIcon, this.gpAttrs, this.step]) part.visible = id > 0;
    this.gpEmpty.visible = !id;
    this.pieceIcon.setData(item);
    this.pieceIcon.setEquipCampAndAwake(zhenying, shengjie);
    showItemName(this.labName, item);
    const levelOf = (level: number) => GG.HeroEquipModel.GetSAttrBy(id, level);
    showSteps(this.attrs, levelOf(strengthen), levelOf(strengthen + 1));
  }

  private _showStep(): void {
    const canRise = this._piece && strengthenCost(GG.Config, this._piece, this._slot);
    // Whether there is a next step depends on the chosen piece, but the price is that of all slots
    // the tap raises. If the chosen piece can rise, `laggingSlots` finds at least one slot, so a
    // last price exists.
    this.step.show(canRise && this._prices.at(-1)?.price);
    this.step.btnUp.redPoint.visible = GG.HeroEquipModel.IsPosEquipStre(this._position);
  }

  /** The slots that the next tap raises, each with the price of all up to it. */
  private get _prices(): { slot: number; price: readonly Cost[] }[] {
    // Prices run on: if slots 1 and 2 lag and cost 3 stones each, the entries are 3 and 6. The bag
    // does not shrink between two requests of one tap, so single prices would let the same stones
    // pay twice.
    const pieces = GG.HeroEquipModel.GetHeroEquipData(this._position) ?? [];
    let price: readonly Cost[] = [];
    return laggingSlots(GG.Config, pieces).map((slot) => {
      price = addItems(price, strengthenCost(GG.Config, pieces[slot]!, slot) ?? []);
      return { slot, price };
    });
  }

  /** As many of them as the player can pay. */
  private _strengthen(): void {
    // With 5 stones and prices of 3 and 6 the first slot is sent and the loop ends at the second.
    // The order of the slots therefore decides who gets the goods when they run short.
    for (const { slot, price } of this._prices) {
      if (!Checker.Datas(price, true, true)) return;
      GG.HeroEquipModel.SendHeroEquipStrengthen(this._position, slot);
    }
  }

  private _describe(): void {
    const { _position: battleId, _slot: placeId } = this;
    const general = GG.GeneralModel.GetActPetInfo(GG.GeneralModel.GetDbidByPos(battleId));
    // `generalId` stays undefined when the model knows no general there; without an item no window
    // opens.
    const place = { itemId: idOf(this._piece), placeId, battleId, generalId: general?.mPetId, isWeer: true };
    if (place.itemId) GG.ViewManager.open('EquipComDetailedWin', place);
  }

  private _openHall(page: 'HeroEquipStar' | 'HeroEquipBereborn'): void {
    // Place and slot go along, so that the hall can begin with the piece chosen here.
    GG.ViewManager.openUI('HeroEquipMain', page, this._position, this._slot);
  }
}
