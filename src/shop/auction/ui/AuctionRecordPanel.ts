/*
 * Lists finished sales, the newest first, with one tab for the records of everybody and one for
 * those of the guild. Opening selects the tab of the current house, has UpdateContent follow the
 * model and asks the server for the records. Choosing another tab changes the house and asks
 * again. The records themselves stay in GG.AuctionModel; the panel keeps just the number of the
 * house.
 */
import { GG } from '../../../core/registry/GG';
import { list } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skin, skinned } from '../../../engine/ui/skin';
import { tabBar } from '../../../engine/ui/TabBar';
import { pictures } from '../../../engine/ui/theme';
import { BaseView } from '../../../ui/framework/BaseView';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { whole } from '../../../ui/framework/skinParts';
import { AuctionHouse } from '../AuctionInfo';
import { AuctionRecordItem } from './AuctionRecordItem';

const AuctionRecordTabSkin = skin(
  'AuctionRecordTabSkin',
  { width: 200, height: 60 },
  image('ground', { source: pictures.tab, ...whole }),
  label('itemNameTxt', { look: 'button', horizontalCenter: 0, verticalCenter: 0, wordWrap: false }),
).withStates({ selected: { ground: { source: pictures.tabChosen } } });

class AuctionRecordTab extends skinned(ItemRenderer<string>, AuctionRecordTabSkin) {
  protected override dataChanged(): void {
    this.itemNameTxt.text = this.data;
  }
}

const AuctionRecordPanelSkin = pageSkin(
  'AuctionRecordPanelSkin',
  tabBar('tabbar', { itemRenderer: AuctionRecordTab, gap: 10, horizontalCenter: 0, y: 12 }),
  scroller(
    'conGroup',
    { x: 12, y: 84, width: 696, height: 974 },
    list('recordList', { itemRenderer: AuctionRecordItem, gap: 8 }),
  ),
  label('tipGroup', { text: '暂无成交记录', look: 'note', size: 26, horizontalCenter: 0, y: 460, wordWrap: false }),
);

/** What was sold lately, to everybody or within the guild. */
export class AuctionRecordPanel extends skinned(BaseView, AuctionRecordPanelSkin) {
  static override NAME = '成交记录';
  static override TITLE = '拍卖行';
  static override ICON = 'pmh_cjjl';
  static override SCREEN_FULL = true;

  /** The places of the tabs are the numbers of the houses. */
  private _house = AuctionHouse.World;

  override OnOpen(): void {
    // The place of each label is used as an AuctionHouse value, so the order here has to match
    // those numbers.
    this.tabbar.dataProvider = ['全服记录', '联盟记录'];
    this.tabbar.selectedIndex = this._house;
    this.AddItemClick(this.tabbar, this._choose);
    this.follow(this.UpdateContent);
    GG.AuctionModel.sendAuctionRecord(this._house);
  }

  UpdateContent(): void {
    const { recordInfos } = GG.AuctionModel;
    // Sorts a copy, because sort works in place and would otherwise reorder the model's own array.
    // A deal at 200 comes before one at 100.
    const sorted = [...recordInfos].sort((one, other) => other.dealtime - one.dealtime);
    this.recordList.dataProvider = sorted;
    // The list and the note about no records take turns: exactly one of them is visible.
    this.conGroup.visible = sorted.length > 0;
    this.tipGroup.visible = !sorted.length;
  }

  private _choose(): void {
    const { selectedIndex: house } = this.tabbar;
    if (house === AuctionHouse.Guild && !GG.actorModel.HasGuild()) {
      // The tab bar has already moved to the pressed tab, so it is set back to the house whose
      // records are still shown.
      this.tabbar.selectedIndex = this._house;
      GG.UserTips.showTips('您没有加入联盟');
    } else if (house !== this._house) {
      this._house = house;
      // The other house's records start from the top, not from where the last list was left.
      this.recordList.scrollV = 0;
      this.askEveryMinute(() => GG.AuctionModel.sendAuctionRecord(house));
    }
  }
}
