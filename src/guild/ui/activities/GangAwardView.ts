/*
 * Previews the rewards for each level of activity in a scrolling popup. The opener passes the
 * finished list, and GangAwardView gives it to the list after a short pause. Each GangAwardItem
 * then writes its level and shows its rewards, without asking the model or the tables for
 * anything.
 */
import type { RewardEntry } from '../../../core/helpers/Util';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { list, rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { popupSkin } from '../../../ui/framework/PopupView';
import { whole } from '../../../ui/framework/skinParts';
import { ItemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { GuildPopup } from '../GuildPopup';

/** What a level of activity is worth. */
export interface ActivityAward {
  /**
   * Holds the level, not points: GangTaskPanel fills it with the key of the level table, and the
   * row prints it as a level.
   */
  exp: number;
  reward: readonly RewardEntry[];
}

const GangSkinItemSkin = skin(
  'GangSkinItemSkin',
  { width: 540, height: 156 },
  image({ source: pictures.row, ...whole }),
  label('Des', { x: 18, y: 14, wordWrap: false }),
  rowList('Rewards', { itemRenderer: ItemBaseNotName, gap: 12, x: 18, y: 48 }),
);

export class GangAwardItem extends skinned(ItemRenderer<ActivityAward>, GangSkinItemSkin) {
  protected override dataChanged(): void {
    const { exp, reward } = this.data;
    // Bars part the pieces of the text, and the middle piece has its own colour. An exp of 5 gives
    // "活跃达到5级领取" with "5级" in green.
    this.Des.textFlow = TextFlowMaker.generateTextFlow(`活跃达到|C:0x66d226&T:${exp}级|领取`);
    this.Rewards.dataProvider = reward;
  }
}

/** Milliseconds before the rows are built, so that the popup opens smoothly. */
const pause = 100;

const GangAwardSkin = popupSkin(
  'GangAwardSkin',
  { title: '奖励预览' },
  scroller({ width: 548, height: 700 }, list('items', { itemRenderer: GangAwardItem, gap: 8, padding: 4 })),
);

/** What the levels of activity are worth. */
export class GangAwardView extends skinned(GuildPopup, GangAwardSkin) {
  override OnOpen(awards: readonly ActivityAward[] = []): void {
    super.OnOpen();
    // Runs once. Until then the popup is open with an empty list, and it stays empty if no awards
    // were passed.
    this.AddTimer(pause, 1, () => {
      this.items.dataProvider = awards;
    });
  }
}
