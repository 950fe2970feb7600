/*
 * Shows one treasure slot in one of three states: locked, open but empty, or filled. updateView
 * picks the state and remembers the slot, and a later tap hands that slot to the callback
 * registered through setCallback. Setting isOpen skips the unlock check both in drawing and in
 * tapping, so it has to be set before updateView for the picture to match.
 */
import { Deblocking } from '../../core/deblocking/Deblocking';
import { GG } from '../../core/registry/GG';
import { image } from '../../engine/ui/parts';
import { part, skin, skinned } from '../../engine/ui/skin';
import type { HeroTreasureInfo } from '../../general_gear/treasure/HeroTreasureInfo';
import { ItemRenderer } from '../../ui/framework/ItemRenderer';
import { redPoint, whole } from '../../ui/framework/skinParts';
import { itemIcon } from '../../ui/widgets/item/ItemIcon';

const heroTreasureSkin = skin(
  'heroTreasureSkin',
  { width: 96, height: 96, touchChildren: false },
  image({ source: 'ui_beibao_di', ...whole }),
  image('imgType', { source: 'ui_wj_js_baowu', left: 16, right: 16, top: 16, bottom: 16 }),
  itemIcon('icon', { horizontalCenter: 0, verticalCenter: 0 }),
  image('imgLock', { source: 'ui_wj_zr_suotou1', horizontalCenter: 0, verticalCenter: 0, width: 56, height: 56 }),
  redPoint({ right: -6, top: -6 }),
);

type Tapped = (slot: number) => void;

/** The treasure that generals on a place of the formation wear in a slot. */
export class HeroTreasure extends skinned(ItemRenderer, heroTreasureSkin) {
  /** Shows treasures even if the player has not unlocked them, as for another player's generals. */
  isOpen = false;
  private _slot = 0;
  /**
   * One pair at most: a further setCallback replaces the earlier one, and without any a tap has no
   * effect.
   */
  private _callback: { owner: unknown; tapped: Tapped } | undefined;

  setPart(slot: number): void {
    this._slot = slot;
  }

  getPart(): number {
    return this._slot;
  }

  /** Called with the slot when it is tapped. */
  setCallback(owner: unknown, tapped: Tapped): void {
    this._callback = { owner, tapped };
  }

  updateView(slot: number, worn: HeroTreasureInfo | undefined): void {
    this._slot = slot;
    const isOpen = this.isOpen || GG.HeroTreasureModel.CheckBwOpen();
    // A treasure counts as worn when the slot is open and itemid is not 0. A record with itemid 0
    // is therefore drawn like an empty slot, with the type picture.
    const treasure = isOpen && worn?.itemid ? worn : undefined;
    this.imgLock.visible = !isOpen;
    this.imgType.visible = isOpen && !treasure;
    // The dot is just switched off here, for a locked slot; on an open slot it keeps whatever the
    // owner has set.
    if (!isOpen) this.redPoint.visible = false;
    this.icon.visible = treasure !== undefined;
    this.icon.setData(GG.GetItem(treasure?.itemid ?? 0));
    if (treasure) this.icon.setTreasure(treasure.camp, treasure.attrs[0]?.type);
  }

  protected override addEvents(): void {
    this.AddClick(this, this._tap);
  }

  private _tap(): void {
    if (!this.isOpen && !isUnlocked()) return;
    // The owner is passed as this, so a plain method can be registered without binding it.
    this._callback?.tapped.call(this._callback.owner, this._slot);
  }
}

/** If not, the player is told what is missing. */
function isUnlocked(): boolean {
  // Without an openId in the configuration there is nothing to check, so the tap is refused with a
  // "coming soon" tip.
  const { openId } = GG.Config.baowuBaseConfig ?? {};
  if (openId !== undefined) return Deblocking.Check(openId);
  GG.UserTips.InfoTip('敬请期待');
  return false;
}

export const heroTreasure = part(HeroTreasure);
