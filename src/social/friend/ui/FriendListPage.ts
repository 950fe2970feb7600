/*
 * Provides the page that the lists of players share: a skin builder with scroller, page buttons
 * and room for a footer, and a view that fills it. A subclass names its state, its players and its
 * counters; OnOpen sets up the paging and then hands the two refreshing methods to follow. Page
 * buttons and swipes both end in one PageTurner, which is told the row count after each refill.
 */
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection';
import { UIEvent } from '../../../engine/ui/events';
import type { List } from '../../../engine/ui/List';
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
/**
 * The last row needs no gap below it: six rows give 6 * (124 + 6) - 6 = 774, which puts the footer
 * 962 - 774 - 168 = 20 above the bottom.
 */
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
      pagedList('list', { rows, gap, itemRenderer: FriendItem, whenEmpty: empty }),
    ),
    pageButton('pageBtn', { horizontalCenter: 0, y: listHeight + 12 }),
    ...more,
  ) as Skin<ListParts & PartsOf<C>>;

/** Players in pages of six, which buttons or a finger turn. */
export abstract class FriendListPage extends BaseView {
  declare readonly scroller: Scroller;
  declare readonly list: List;
  declare readonly pageBtn: PageButton;

  protected abstract readonly state: FriendState;
  declare private _pages: PageTurner;

  protected abstract players(): readonly (Follow | Fan | Person)[];
  /** Fills the counters. */
  protected abstract showCounts(): void;

  override OnOpen(): void {
    // Has to come before the list gets data, since each FriendItem reads curState once, while it
    // is constructed.
    GG.FriendModel.FriendData.curState = this.state;
    this._pages = new PageTurner(this.scroller, this.list, this.pageBtn, rows);
    this.observe(MessageDef.PAGE_BUTTON_UPDATE, (page) => this._pages.turnTo(page));
    this.AddEvent(UIEvent.CHANGE_END, () => this._pages.settle(), this, this.scroller);
    this._pages.reset();
    // Comes last because _showPlayers already needs _pages.
    for (const show of [this._showPlayers, this.showCounts]) this.follow(show);
  }

  private _showPlayers(): void {
    // A copy, so that the collection doesn't share the model's own array.
    this.list.dataProvider = new ArrayCollection<Follow | Fan | Person>([...this.players()]);
    // Counted after the new data is in: when the 13th player leaves, 12 rows make two pages
    // instead of three.
    this._pages.setCount(this.list.numElements);
  }
}
