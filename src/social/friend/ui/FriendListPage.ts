import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection';
import { UIEvent } from '../../../engine/ui/events';
import type { Label } from '../../../engine/ui/Label';
import type { List } from '../../../engine/ui/List';
import { label } from '../../../engine/ui/parts';
import { type Scroller, scroller } from '../../../engine/ui/Scroller';
import { type PartsOf, type Skin, type SkinNode, skin } from '../../../engine/ui/skin';
import { BaseView } from '../../../ui/framework/BaseView';
import { type PageButton, pageButton } from '../../../ui/widgets/lists/PageButton';
import { pagedList } from '../../../ui/widgets/lists/pagedRows';
import type { Fan, Follow, FriendState, Person } from '../FriendData';
import { FriendModel } from '../FriendModel';
import { FriendItem, friendRow } from './FriendItem';

const gap = 6;
const rows = FriendModel.MAX_COUNT;
const listHeight = rows * (friendRow.height + gap) - gap;
/** Where counters and buttons stand, below the pages. */
export const footer = { y: listHeight + 84, horizontalCenter: 0, width: friendRow.width, height: 84 } as const;

interface ListParts {
  scroller: Scroller;
  list: List;
  nobody: Label;
  pageBtn: PageButton;
}

/** The skin of a list of players; what else it has goes into the footer. */
export const friendListSkin = <C extends SkinNode[]>(name: string, empty: string, ...more: C) =>
  skin(
    name,
    { width: 720, height: 962 },
    scroller(
      'scroller',
      { width: friendRow.width, height: listHeight, horizontalCenter: 0 },
      pagedList('list', { rows, gap, itemRenderer: FriendItem }),
    ),
    label('nobody', { text: empty, look: 'note', size: 26, horizontalCenter: 0, y: 330, visible: false }),
    pageButton('pageBtn', { horizontalCenter: 0, y: listHeight + 12 }),
    ...more,
  ) as Skin<ListParts & PartsOf<C>>;

/** Players in pages of six, which buttons or a finger turn. */
export abstract class FriendListPage extends BaseView {
  declare readonly scroller: Scroller;
  declare readonly list: List;
  declare readonly nobody: Label;
  declare readonly pageBtn: PageButton;

  protected abstract readonly state: FriendState;
  private readonly _players = new ArrayCollection<Follow | Fan | Person>([]);
  private _page = 1;

  protected abstract players(): readonly (Follow | Fan | Person)[];
  /** Fills the counters. */
  protected abstract showCounts(): void;

  override OnOpen(): void {
    GG.FriendModel.FriendData.curState = this.state;
    this.list.dataProvider = this._players;
    this.observe(MessageDef.PAGE_BUTTON_UPDATE, this._turnTo);
    for (const event of [MessageDef.FRIEND_DATA_REFRESH, MessageDef.FANS_DATA_REFRESH, MessageDef.FRIEND_GIVE]) {
      this.observe(event, this._refresh);
    }
    this.AddEvent(UIEvent.CHANGE_END, this._settle, this, this.scroller);
    this._page = 1;
    this.scroller.stopAnimation();
    this.list.scrollH = 0;
    this._refresh();
  }

  private _refresh(): void {
    this._players.replaceAll(this.players());
    const pages = Math.max(1, Math.ceil(this._players.length / rows));
    this.pageBtn.setMax(pages);
    if (this._page > pages) this._turnTo(pages);
    this.pageBtn.setPage(this._page);
    this.nobody.visible = !this._players.length;
    this.showCounts();
  }

  private _turnTo(page: number): void {
    this._page = page;
    this.scroller.touchScrollH.throwTo((page - 1) * this.scroller.width);
  }

  /** A finger may leave the list between two pages. */
  private _settle(): void {
    const { width } = this.scroller;
    const page = 1 + Math.round(this.list.scrollH / width);
    this.pageBtn.setPage(page);
    if (Math.abs(this.list.scrollH - (page - 1) * width) > 1) this._turnTo(page);
    else this._page = page;
  }
}
