/*
 * Shows a grid of sign-in days and, above it, the picture, effect and rewards of the chosen one.
 * `itemIndex` holds that choice as a day counted from 1, while list positions count from 0.
 * Opening the window and the LOGINDAYGIF message choose the first day not taken; a tap chooses its
 * own day and asks the model for a gift that is due. Both ways end in `_showDay`.
 */
import { rowsOf } from '../../../config/tables';
import { MessageDef } from '../../../core/events/MessageDef';
import { BitUtil } from '../../../core/helpers/BitUtil';
import { GG } from '../../../core/registry/GG';
import { StringUtils } from '../../../core/text/StringUtils';
import { button } from '../../../engine/ui/Button';
import type { ListItemEvent } from '../../../engine/ui/events';
import { group } from '../../../engine/ui/Group';
import { gridList, rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { showItemDetails } from '../../../ui/widgets/item/itemDetails';
import { ItemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { loopingEffect } from '../../../ui/widgets/small/LoopingEffect';
import type { LoginDayRow } from '../tables';
import { OpenDayGifItem } from './OpenDayGifItem';

const OpenDayGifSkin = popupSkin(
  'OpenDayGifSkin',
  { title: '登录豪礼', width: 676, gap: 18 },
  group(
    { width: 612, height: 250 },
    image('imgBG', { x: 0, y: 0, width: 612, height: 250 }),
    loopingEffect('groupEff', { x: 420, y: 86 }),
    label('labDay', { look: 'title', x: 32, y: 104, wordWrap: false }),
    button('imgLink', { skinName: 'BlueButtonSkin', label: '查看详情', x: 28, y: 168, width: 160, height: 60 }),
  ),
  rowList('listReward', { gap: 16, itemRenderer: ItemBaseNotName }),
  gridList('list', { columns: 5, horizontalGap: 10, verticalGap: 10, itemRenderer: OpenDayGifItem }),
);

/** Gifts for the first days on which the player signs in. */
export class OpenDayGifWin extends skinned(PopupView, OpenDayGifSkin) {
  /** The day whose gift is shown. */
  private itemIndex = 1;

  /**
   * Looks the row up by its key, whereas the grid goes by position, so keys have to run 1, 2, 3
   * without a gap for the two to agree.
   */
  private get nowConfig(): LoginDayRow | undefined {
    return GG.Config.SevenDayConfig?.[this.itemIndex];
  }

  override OnOpen(): void {
    super.OnOpen();
    this.list.dataProvider = rowsOf(GG.Config.SevenDayConfig);
    this.AddItemClick(this.list, this._tapDay);
    this.AddClick(this.imgLink, this._showPraised);
    this.observe(MessageDef.LOGINDAYGIF, this._turnToNext);
    this._turnToNext();
  }

  /** The first day whose gift was not taken. */
  GetIndex(): number {
    const { dayCnt, record, maxLoginDay } = GG.FuliModel.FuliData;
    let day = 1;
    // Record 0b1010 with `dayCnt` 3 stops at day 2. Once all three are taken the loop ends at 4,
    // which `maxLoginDay` cuts back to the last day there is.
    while (day <= dayCnt && BitUtil.Has(record, day)) day++;
    return Math.min(day, maxLoginDay);
  }

  private _turnToNext(): void {
    this.itemIndex = this.GetIndex();
    this.list.selectedIndex = this.itemIndex - 1;
    this._showDay();
  }

  private _showDay(): void {
    if (!this.nowConfig) return;
    const { index, image: picture = '', pic, rewards } = this.nowConfig;
    this.imgBG.source = picture;
    this.labDay.visible = index > 0;
    this.labDay.text = `第${StringUtils.numberToChinese(index)}天`;
    this.groupEff.show(pic);
    this.listReward.visible = rewards.length > 0;
    this.listReward.dataProvider = rewards;
  }

  private _tapDay({ itemIndex }: ListItemEvent): void {
    const day = itemIndex + 1;
    const { dayCnt, record } = GG.FuliModel.FuliData;
    // Has to come before the return below: the window opens on the first gift that is due, so the
    // tap that fetches it often hits the day already shown.
    if (day <= dayCnt && !BitUtil.Has(record, day)) GG.FuliModel.sendGetSevenReward(day);
    if (day === this.itemIndex) return;
    this.itemIndex = day;
    this._showDay();
  }

  private _showPraised(): void {
    // A missing row or an empty list leaves `praised` undefined, and the button then does nothing.
    const [praised] = this.nowConfig?.showrewards ?? [];
    if (praised) showItemDetails(praised.id, praised, praised.count);
  }
}
