/*
 * Shows four pieces of equipment and two treasures for one place of the formation and opens the
 * matching window when one is tapped. show must run first: it stores the place and the general's
 * kind, which the tap handlers read later, and sets the red points, which hasBetter reads. The
 * array index of an item is its slot number in every call to the models.
 */
import { GG } from '../../../core/registry/GG';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { BagType } from '../../../items/constants/BagType';
import { UserBag } from '../../../items/UserBag';
import { generalEquipItem } from '../../../shared/formation/GeneralEquipItem';
import { heroTreasure } from '../../../shared/formation/HeroTreasure';
import { Component } from '../../../ui/framework/Component';

const right = { right: 0 } as const;

const PlaceGearSkin = skin(
  'PlaceGearSkin',
  { width: 696, height: 330, touchEnabled: false, touchThrough: true },
  generalEquipItem('equip0'),
  generalEquipItem('equip1', { y: 112 }),
  generalEquipItem('equip2', right),
  generalEquipItem('equip3', { ...right, y: 112 }),
  heroTreasure('treasure0', { y: 224 }),
  heroTreasure('treasure1', { ...right, y: 224 }),
);

const slots = [0, 1, 2, 3];

/** The equipment and the treasures that belong to a place of the formation, whoever stands there. */
export class PlaceGear extends skinned(Component, PlaceGearSkin) {
  private _position = 0;
  private _kind = 0;

  /**
   * The order matters, as the index is passed on as the slot; swapping two entries would show and
   * equip the wrong piece.
   */
  private get _equipment() {
    return [this.equip0, this.equip1, this.equip2, this.equip3];
  }
  private get _treasures() {
    return [this.treasure0, this.treasure1];
  }

  /** `kind` is the general's. */
  show(position: number, kind: number): void {
    // Stored for the taps: the handlers are attached without a place and look it up when they run,
    // so they need not be attached again when another place is shown.
    this._position = position;
    this._kind = kind;
    const { HeroEquipModel: equipment, HeroTreasureModel: treasures } = GG;
    this._equipment.forEach((item, slot) => {
      item.SetItemInfo(equipment.GetHeroEquipPosData(position, slot), slot);
      item.SetRedPoint(equipment.DoOneBattleEquip(position, slot) !== undefined);
    });
    this._treasures.forEach((item, slot) => {
      item.updateView(slot, treasures.GetHeroTreaPosData(position, slot));
      item.redPoint.visible = treasures.CheckEquipRedPoint(position, slot);
    });
  }

  /** Whether the bag holds something better than what is worn. */
  get hasBetter(): boolean {
    // Reads the red points as the last show left them and asks no model, so it is as fresh as that
    // call.
    return [...this._equipment, ...this._treasures].some(({ redPoint }) => redPoint.visible);
  }

  /** Puts on whatever is better. */
  wearBest(): void {
    for (const slot of slots) {
      // Asked again per slot instead of relying on the red points, because the handle of the
      // better piece is needed. Slots without one send nothing.
      const better = GG.HeroEquipModel.DoOneBattleEquip(this._position, slot);
      if (better) GG.HeroEquipModel.SendHeroEquipUpOrDown(this._position, better.handle, slot);
    }
    // Treasures are handled by one call for the whole place, not slot by slot.
    GG.HeroTreasureModel.ExchangeBw(this._position);
  }

  protected override addEvents(): void {
    this._equipment.forEach((item, slot) => {
      this.AddClick(item, () => this._openEquipment(slot));
    });
    this._treasures.forEach((item, slot) => {
      item.setPart(slot);
      item.setCallback(this, this._openTreasure);
    });
  }

  private _openEquipment(placeId: number): void {
    const { _position: battleId, _kind: generalId } = this;
    // An empty slot ends up with itemId 0, whether the data, its item or the id is absent. The tap
    // then offers a choice if the bag has pieces for this slot, or else a hint.
    const { id: itemId = 0 } = GG.HeroEquipModel.GetHeroEquipPosData(battleId, placeId)?.item ?? {};
    if (itemId) GG.ViewManager.open('EquipComDetailedWin', { itemId, placeId, battleId, generalId });
    else if (UserBag.getHeroPartEquip(placeId).length) GG.ViewManager.open('HeroEquipChoose', placeId, battleId);
    else GG.UserTips.InfoTip('暂无装备可佩带!');
  }

  private _openTreasure(slot: number): void {
    // Same three steps as for equipment: details of what is worn, a choice from the bag, or a
    // hint.
    const worn = GG.HeroTreasureModel.GetHeroTreaPosData(this._position, slot);
    if (worn?.itemid) GG.ViewManager.open('HeroBwDetail', worn, slot);
    else if (GG.UserBag.getItemListConcat(BagType.HERO_TREASURE).length) {
      GG.ViewManager.open('HeroBwChoose', slot, this._position);
    } else GG.UserTips.InfoTip('暂无宝物可佩戴');
  }
}

export const placeGear = part(PlaceGear);
