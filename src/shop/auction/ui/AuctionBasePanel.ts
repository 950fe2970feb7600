/*
 * Shows the goods of one auction house as a paged list with the player's quota, a quality filter
 * and a note for an empty result. A subclass picks the house through aucType. Opening the panel
 * wires the clicks and the timer, follows UpdateContent and then asks the server for the list.
 * UpdateContent reads the model afresh, filters the goods and hands the same result to the list
 * and to the page turner, so that both agree on the count.
 */
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { StringUtils } from '../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { UIEvent } from '../../../engine/ui/events';
import { group } from '../../../engine/ui/Group';
import { list } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { BaseView } from '../../../ui/framework/BaseView';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { whole } from '../../../ui/framework/skinParts';
import { pageButton } from '../../../ui/widgets/lists/PageButton';
import { PageTurner } from '../../../ui/widgets/lists/PageTurner';
import { pagedList } from '../../../ui/widgets/lists/pagedRows';
import { panel } from '../../../ui/widgets/small/panel';
import type { AuctionHouse, AuctionInfo } from '../AuctionInfo';
import { AuctionItem, auctionRow } from './AuctionItem';

const [rows, gap] = [4, 8];
/**
 * The last row has no gap below it: rows 100 high would give 4 * 108 - 8 = 424.
 */
const height = rows * (auctionRow.height + gap) - gap;

/**
 * The position is the meaning: 0 lets everything through, 1 to 5 are compared with the item's
 * quality, and the last entry stands for the player's own bids. A new entry in between shifts the
 * qualities.
 */
const filters = ['全部拍品', '绿色品质', '蓝色品质', '紫色品质', '橙色品质', '红色品质', '我的竞价'];
const myBids = filters.length - 1;

const filterSize = { width: 200, height: 54 } as const;

const FilterItemSkin = skin(
  'AuctionFilterSkin',
  filterSize,
  label('labelDisplay', { horizontalCenter: 0, verticalCenter: 0, wordWrap: false }),
).withStates({ selected: { labelDisplay: { textColor: 0xffd84a } } });

class FilterItem extends skinned(ItemRenderer<string>, FilterItemSkin) {
  protected override dataChanged(): void {
    this.labelDisplay.text = this.data;
  }
}

/**
 * The filter panel starts hidden and grows with the number of filters: 7 * 54 = 378 high. The page
 * button's place follows from the list's height.
 */
const AuctionPanelSkin = pageSkin(
  'AuctionPanelSkin',
  group(
    'ratioGroup',
    { ...filterSize, width: 300, x: 12, y: 14, touchEnabled: true },
    image({ source: pictures.tab, ...whole }),
    label('ratioTxt', { x: 24, verticalCenter: 0, wordWrap: false }),
  ),
  group(
    'selectGroup',
    { ...filterSize, right: 12, y: 14, touchEnabled: true },
    image({ source: pictures.tab, ...whole }),
    label('selectTxt', { x: 24, verticalCenter: 0, wordWrap: false }),
    image('selectImg', { width: 28, height: 28, right: 14, verticalCenter: 0 }),
  ),
  group(
    'conGroup',
    { ...whole, touchEnabled: false, touchThrough: true },
    scroller(
      'm_Scroller',
      { x: 12, y: 82, width: auctionRow.width, height },
      pagedList('auctionList', { rows, gap, itemRenderer: AuctionItem }),
    ),
    pageButton('pageBtn', { horizontalCenter: 0, y: 82 + height + 10 }),
  ),
  label('noGoods', { look: 'note', size: 26, horizontalCenter: 0, y: 460, wordWrap: false }),
  panel(
    'qualityGroup',
    { width: filterSize.width, height: filters.length * filterSize.height, right: 12, y: 70, visible: false },
    list('filterList', { itemRenderer: FilterItem }),
  ),
);

const green = 0x58bc59;

/** What one of the houses sells, in pages. */
export abstract class AuctionBasePanel extends skinned(BaseView, AuctionPanelSkin) {
  static override SCREEN_FULL = true;

  /**
   * Set by a field of the subclass, so it has no value yet while this class is being constructed;
   * it is first read on opening.
   */
  protected abstract readonly aucType: AuctionHouse;
  private readonly _pages = new PageTurner(this.m_Scroller, this.auctionList, this.pageBtn, rows);
  /**
   * Index into filters. It is kept in the panel object, and OnOpen writes it back into the list.
   */
  private _filter = 0;

  override OnOpen(): void {
    this.filterList.dataProvider = filters;
    this.filterList.selectedIndex = this._filter;
    this.qualityGroup.visible = false;
    this.AddClick(this.selectGroup, () => this._unfold(!this.qualityGroup.visible));
    this.AddItemClick(this.filterList, this._choose);
    this.AddClick(this.ratioGroup, () => {
      GG.ViewManager.open('AuctionCostTipPanel', GG.AuctionModel.showRatioPanel());
    });
    // A finished scroll and a press on the page button both go through the page turner, which
    // keeps the two in step.
    this.AddEvent(UIEvent.CHANGE_END, () => this._pages.settle(), this, this.m_Scroller);
    this.observe(MessageDef.PAGE_BUTTON_UPDATE, (page) => this._pages.turnTo(page));
    // Once a second each row in the list gets a tick, without the whole content being built again.
    this.AddLoopTimer(1000, () => {
      for (const row of this.auctionList.children) (row as AuctionItem).tick();
    });
    this._pages.reset();
    this.follow(this.UpdateContent);
    // Sent last, when the handlers are in place and the content is followed, so the answer finds
    // the panel ready.
    GG.AuctionModel.sendAuctionList(this.aucType);
  }

  UpdateContent(): void {
    const { AuctionModel: model } = GG;
    const quota = StringUtils.addColor(model.getRemainRatio(), green);
    this.ratioTxt.textFlow = TextFlowMaker.generateTextFlow(`我的拍卖额度：${quota}`);
    this.selectTxt.text = filters[this._filter];
    this._showArrow();
    // Before the server has answered, the house has no list and counts as empty.
    const shown = (model.auctionLists.get(this.aucType) ?? []).filter((info) => this._isShown(info));
    this.auctionList.dataProvider = shown;
    // Counts the filtered goods, not all of the house, or there would be pages without rows.
    this._pages.setCount(shown.length);
    this.conGroup.visible = shown.length > 0;
    this.noGoods.visible = !shown.length;
    this.noGoods.text = this.emptyText();
  }

  /** Hook: what stands in an empty house. */
  protected emptyText(): string {
    return '暂无拍品';
  }

  private _isShown({ itemid, offername }: AuctionInfo): boolean {
    const { _filter: filter } = this;
    const row = GG.AuctionModel.getConfigByItemId(itemid);
    // Applies before any filter: goods without a table row, or above the player's level, stay
    // hidden even among his own bids.
    if (!row || row.showlevel > GG.actorModel.level) return false;
    if (filter === myBids) return offername === GG.actorModel.name;
    // Filter 3 passes only items of quality 3; an item that GetItem does not find passes filter 0
    // alone.
    return !filter || GG.GetItem(itemid)?.quality === filter;
  }

  private _choose(): void {
    // The filter must be stored before UpdateContent is followed again, since that reads it for
    // the caption and the goods.
    this._filter = this.filterList.selectedIndex;
    this._unfold(false);
    this.follow(this.UpdateContent);
  }

  private _unfold(isOpen: boolean): void {
    this.qualityGroup.visible = isOpen;
    this._showArrow();
  }

  private _showArrow(): void {
    // The arrow points up while the filter list is open and down while it is closed.
    this.selectImg.source = this.qualityGroup.visible ? 'tyzy_xiangshang' : 'tyzy_xiangxia';
  }
}
