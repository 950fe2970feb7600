/*
 * Shows one row of the donation table: the item to give, how many of it the player owns, and a
 * button to donate it. The first entry of the row's cost decides the item, both for the display
 * and for the payment. The daily limit is checked in two places, for the red dot when the row is
 * drawn and again when the button is pressed.
 */
import { GG } from '../../../core/registry/GG';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import { itemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { dottedButton } from '../../../ui/widgets/small/dottedButtons';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import type { DonateRow } from '../../tables';

const GangJanXianItemSkin = skin(
  'GangJanXianItemSkin',
  { width: 600, height: 124 },
  image({ source: pictures.row, ...whole }),
  itemBaseNotName('imgIcon', { x: 14, verticalCenter: 0 }),
  label('itemName', { look: 'heading', size: 22, x: 124, y: 14, wordWrap: false }),
  label('had_txt', { look: 'note', x: 280, y: 16, wordWrap: false }),
  label('desc_txt', { look: 'note', x: 124, y: 50, width: 300, height: 62 }),
  dottedButton('btnApply', { label: '捐献', right: 16, verticalCenter: 0, width: 140 }),
);

/** Something that can be donated to the guild. */
export class GangJanXianItem extends skinned(ItemRenderer<DonateRow>, GangJanXianItemSkin) {
  protected override addEvents(): void {
    this.AddClick(this.btnApply, this._donate);
  }

  protected override dataChanged(): void {
    // Only the first cost entry is used. The assertion relies on each row having one; an empty
    // cost list would throw here.
    const { id } = this.data.cost[0]!;
    const item = GG.GetItem(id);
    const owned = GG.UserBag.GetCount(id);
    this.itemName.text = item?.name ?? '';
    this.imgIcon.data = { type: 1, id, count: 0 };
    this.desc_txt.textFlow = TextFlowMaker.generateTextFlow(item?.desc ?? '');
    this.had_txt.text = `（拥有：${owned}）`;
    // Once the day's donations are used up the dot stays off, however many of the item are owned.
    UIHelper.ShowRedPoint(this.btnApply, owned > 0 && !isDoneForToday());
  }

  private _donate(): void {
    const { id, cost } = this.data;
    // Two ids meet here: the row's id is what the request carries, while the cost's id, renamed to
    // item, is what the bag is searched for.
    const { id: item, count } = cost[0]!;
    // The limit is tested before the bag, so a player who has finished for today hears that and is
    // not sent looking for more items.
    if (isDoneForToday()) GG.UserTips.showTips(`捐献次数已达上限,每天可捐献${GG.Config.GuildConfig.maxcount}次`);
    else if (GG.UserBag.GetCount(item) < count) GG.UserTips.showTips('道具不足');
    else GG.GangModel.SendGetJuanXuanList(id);
  }
}

/**
 * With a limit of 5, a count of 4 gives false and 5 gives true. An unknown count is taken as 0,
 * and so is a missing limit, which makes 0 >= 0 true and thus blocks donating.
 */
const isDoneForToday = (): boolean => (GG.GangModel.mCoutributeCount ?? 0) >= (GG.Config.GuildConfig.maxcount ?? 0);
