/*
 * Draws a general as a handbook card and opens his details on a tap. Data arrives either as a
 * HandbookCell or through SetItemId, which builds such a cell from an item; dataChanged then fills
 * the whole card from it. The star in the cell, or else the general's own, drives the stars,
 * background, frame, name colour and mask. The two crystal effects are told when the card's events
 * are added and removed.
 */
import { ResDataPath } from '../../assets/ResDataPath';
import { GG } from '../../core/registry/GG';
import { group } from '../../engine/ui/Group';
import { image, label } from '../../engine/ui/parts';
import { part, skin, skinned } from '../../engine/ui/skin';
import { GeneralConst } from '../../general/constants/GeneralConst';
import type { NewGeneralInfo } from '../../general/NewGeneralInfo';
import { ItemRenderer } from '../../ui/framework/ItemRenderer';
import { redPoint, whole } from '../../ui/framework/skinParts';
import { generalStarLevel } from '../../ui/widgets/heads/GeneralStarLevel';
import { EffectSlot } from '../../ui/widgets/item/EffectSlot';
import { GeneralKind } from './GeneralKind';

const GeneralHandbookHeadSkin = skin(
  'GeneralHandbookHeadSkin',
  { width: 160, height: 232 },
  image('imgBottom', whole),
  image('imgHead', { left: 6, right: 6, top: 6, height: 206 }),
  image('imgFrame', whole),
  group('gpEffect', { ...whole, touchEnabled: false }),
  image('imgCamp', { left: 4, top: 4, width: 36, height: 36 }),
  image('imgTab', { right: 4, top: 4, width: 36, height: 36 }),
  image({ source: 'ui_tyzy_hd', alpha: 0.6, left: 5, right: 5, bottom: 5, height: 32 }),
  generalStarLevel('star', { horizontalCenter: 0, bottom: 36, scaleX: 0.9, scaleY: 0.9 }),
  label('labName', { look: 'outlined', horizontalCenter: 0, bottom: 8, maxWidth: 148, wordWrap: false }),
  image('imgMask', { ...whole, touchEnabled: false }),
  redPoint({ right: -4, top: -6 }),
);

export interface HandbookCell {
  data: NewGeneralInfo;
  /** Whether the player ever had him. */
  isAct: boolean;
  /** Instead of his own. */
  star?: number;
  /** With his aptitude. */
  showZZ?: boolean;
}

/**
 * Star for an item that has none in its row, or that has no row.
 */
const usualStar = 2;
const bestQuality = 6;

/** A general of the handbook; a tap tells all about him. */
export class GeneralHandbookHeadItem extends skinned(ItemRenderer<HandbookCell>, GeneralHandbookHeadSkin) {
  /**
   * Two slots share gpEffect, one for each half of the crystal effect: index 0 loads
   * eff_mojing02_1 and index 1 loads eff_mojing02_2.
   */
  private readonly _crystal = [new EffectSlot(this.gpEffect), new EffectSlot(this.gpEffect)];
  /** Taps do nothing. */
  protected isInert = false;

  /** Shows whom a card brings; from then on taps do nothing. */
  SetItemId(itemId: number): void {
    // Set before the lookup, so the card stops answering taps even when the item leads to no
    // general and the method returns early.
    this.isInert = true;
    const { relationid = 0, star = usualStar } = GG.GetItem(itemId) ?? {};
    const general = GG.GeneralModel.GetGeneralHandbookInfo(relationid);
    if (!general) return;
    this.data = { data: general, isAct: true, star };
    // Has to follow the assignment of data, since dataChanged sets the dot from the general's
    // pending work.
    this.redPoint.visible = false;
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    // A star left undefined in the cell falls back to the general's own; a star of 0 would be
    // kept.
    const { data: general, isAct, star = general.mstar, showZZ = false } = this.data;
    // This quality follows from the star and decides name colour and mask. The frame below uses
    // the general's own quality instead.
    const quality = GeneralConst.GetQualityByStarLv(star);
    this.imgCamp.source = GG.GeneralModel.GetGeneralCampSource(general.GetCampType(), general.mPetId);
    this.labName.text = general.mName;
    this.labName.textColor = GeneralConst.GetTxtNameColorByQaulity(quality);
    this.imgTab.visible = showZZ && general.GetZiZhiSource() !== '';
    this.imgTab.source = general.GetZiZhiSource();
    this.imgFrame.source = frameOf(general.GetQuality(), star);
    this.imgBottom.source = GeneralConst.GetHandBookIconBottomByStarLv(star);
    this.imgHead.source = ResDataPath.GetGeneralHandbookHeadImgPath(GeneralKind.GetTJIcon(general.mPetId));
    this.star.StarLv = star;
    this.imgMask.visible = !isAct;
    // The mask is visible just for generals the player never had; quality 6 and above gets the
    // second picture.
    this.imgMask.source = quality >= bestQuality ? 'ui_wjzm2_kuan_andi2' : 'ui_wjzm2_kuan_andi1';
    this.redPoint.visible = hasWork(general);
    const hasCrystal = general.IsActMagicCrystal();
    this._crystal.forEach((slot, index) => {
      slot.show(hasCrystal ? `eff_mojing02_${index + 1}` : undefined);
    });
  }

  protected override addEvents(): void {
    for (const slot of this._crystal) slot.cameBack();
    this.AddClick(this, () => {
      // Both conditions are read at the moment of the tap, so SetItemId works whether it is called
      // before or after the listener is added.
      if (!this.isInert && this.data) GG.ViewManager.open('GeneralHandbookDetailPanel', this.data.data);
    });
  }

  protected override delEvents(): void {
    for (const slot of this._crystal) slot.wentAway();
  }
}

/**
 * His quality picks the table and the star picks the row: quality 5 with star 4 reads quality5 and
 * takes the last row whose star list contains 4. With no such table or row the source is empty.
 */
const frameOf = (kindQuality: number, star: number): string =>
  GG.Config.petbaseConfig?.[`quality${kindQuality}`]?.findLast((frame) => frame.star.includes(star))?.Icon ?? '';

function hasWork(general: NewGeneralInfo): boolean {
  const { generalHandbookModel: handbook } = GG.GeneralModel;
  const { mPetId } = general;
  return (
    general.IsRedHandbookPanel() || handbook.IsShowMagicCrystalActRp(mPetId) || handbook.IsRedMagicWeaponById(mPetId)
  );
}

export const generalHandbookHeadItem = part(GeneralHandbookHeadItem);
