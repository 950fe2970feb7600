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
import { PageTurner } from '../../../ui/widgets/lists/PageTurner';
import { pagedList } from '../../../ui/widgets/lists/pagedRows';
import type { Fan, Follow, FriendState, Person } from '../FriendData';
import { FriendModel } from '../FriendModel';
import { FriendItem, friendRow } from './FriendItem';

const gap = 6;
const rows = FriendModel.MAX_COUNT;
const listHeight = rows * (friendRow.height + gap) - gap;
/** Where counters and buttons stand, below the pages. */
export const footer = {
  bottom: 962 - listHeight - 168,
  horizontalCenter: 0,
  width: friendRow.width,
  height: 84,
} as const;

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
  declare private _pages: PageTurner;
  private readonly _players = new ArrayCollection<Follow | Fan | Person>([]);

  protected abstract players(): readonly (Follow | Fan | Person)[];
  /** Fills the counters. */
  protected abstract showCounts(): void;

  override OnOpen(): void {
    GG.FriendModel.FriendData.curState = this.state;
    this.list.dataProvider = this._players;
    this._pages = new PageTurner(this.scroller, this.list, this.pageBtn, rows);
    this.observe(MessageDef.PAGE_BUTTON_UPDATE, (page) => this._pages.turnTo(page));
    for (const event of [MessageDef.FRIEND_DATA_REFRESH, MessageDef.FANS_DATA_REFRESH, MessageDef.FRIEND_GIVE]) {
      this.observe(event, this._refresh);
    }
    // A VIP may follow more players.
    this.observe(MessageDef.VIP_LEVEL_CHANGE, this.showCounts);
    this.AddEvent(UIEvent.CHANGE_END, () => this._pages.settle(), this, this.scroller);
    this._pages.reset();
    this._refresh();
  }

  private _refresh(): void {
    this._players.replaceAll(this.players());
    this._pages.setCount(this._players.length);
    this.nobody.visible = !this._players.length;
    this.showCounts();
  }
}
