/*
 * Shows the list of level gifts under a banner. Opening requests the gift data and passes
 * UpdateContent to follow; each run of that method builds the list afresh from levelGifts, so the
 * panel keeps no copy of its own.
 */
import { GG } from '../../../core/registry/GG';
import type { DisplayObject } from '../../../engine/display/DisplayObject';
import { image } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { activityRows, bannerHeight } from '../../../shared/activities/activitySkins';
import { BaseView } from '../../../ui/framework/BaseView';
import { levelGifts } from '../levelGifts';
import { FuliLvGiftBagItem } from './FuliLvGiftBagItem';

const FuliLvGiftBagSkin = skin(
  'FuliLvGiftBagSkin',
  { width: 720, height: 1070 },
  image('imgBg', { source: 'ui_kfcc_cjjl', x: 0, y: 0, width: 720, height: bannerHeight }),
  activityRows(FuliLvGiftBagItem),
);

/** Gifts for the levels that the player reaches. */
export class FuliLvGiftBagPanel extends skinned(BaseView, FuliLvGiftBagSkin) {
  static override ICON = 'tyzy_cjjl';
  static override NAME = '冲级奖励';
  static override TITLE = '冲级奖励';
  static override TAG = TagType.LvGiftBag;

  /**
   * A function rather than a value, so the model is asked whenever the tab is checked and not
   * while the class loads.
   */
  static IsShowTar = (): boolean => GG.FuliModel.hasLevelGift();

  override OnOpen(): void {
    GG.FuliModel.SendGetLvGiftData();
    this.follow(this.UpdateContent);
  }

  UpdateContent(): void {
    this.list.dataProvider = levelGifts();
  }

  /**
   * Step 1 of a guide points at the button of the first row. Without a first row the target is
   * undefined, so users of the record must allow for that.
   */
  GetGuideTarget(): Record<number, DisplayObject | undefined> {
    return { 1: (this.list.getChildAt(0) as FuliLvGiftBagItem | undefined)?.btnAct };
  }
}
