import { GG } from '../../../core/registry/GG';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection';
import type { ListItemEvent } from '../../../engine/ui/events';
import type { Group } from '../../../engine/ui/Group';
import type { List } from '../../../engine/ui/List';
import { BaseListView } from '../../framework/BaseListView';
import { BaseAdvancePanel } from '../advance/BaseAdvancePanel';
import { UIHelper } from '../UIHelper';
import { headCell, markArrows } from './headPageSkin';
import { ListLRBtnCtrl } from './ListLRBtnCtrl';

/** The things in their order, and the place of the chosen one: the same on all pages. */
export interface HeadChoice<T> {
  mIconList: T[];
  selectIndex: number;
}

/** A page about the chosen thing. */
export abstract class HeadPage<T> extends BaseAdvancePanel {
  override OnOpen(): void {
    super.OnOpen();
    this.follow(this.UpdateContent);
  }

  /** Why the page cannot show a thing; nothing if it can. */
  refusalOf(_thing: T): string | undefined {
    return undefined;
  }

  /** The player has chosen another one, which is not to be raised by itself. */
  otherChosen(): void {
    this.StopRun();
    this.follow(this.UpdateContent);
  }
}

/** A panel on `headPageSkin`: the player chooses one of many things, and each tab is a `HeadPage` about it. */
export abstract class HeadPanel<T> extends BaseListView {
  declare readonly iconList: List;
  declare readonly gpLeft: Group;
  declare readonly gpRight: Group;

  protected abstract readonly choice: HeadChoice<T>;
  private readonly _things = new ArrayCollection<T>();
  private _arrows: ListLRBtnCtrl | undefined;

  protected abstract allThings(): T[];
  /** Sorts them in place. */
  protected abstract sort(things: T[]): T[];
  /** Whether the player can do something for it. */
  protected abstract isWaiting(thing: T): boolean;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.iconList.dataProvider = this._things;
    this._arrows = new ListLRBtnCtrl(this.iconList, this.gpLeft, this.gpRight, headCell.width);
  }

  override OnOpen(): void {
    this.choice.mIconList = this.allThings();
    this.choice.selectIndex = 0;
    this._sort();
    super.OnOpen();
    this.follow(this._refresh);
    this.AddItemClick(this.iconList, ({ itemIndex }: ListItemEvent) => this.choose(itemIndex));
  }

  override SetTabIndex(index: number): void {
    super.SetTabIndex(index);
    this._markArrows();
  }

  protected choose(index: number): void {
    const { choice, _page: page } = this;
    const thing = choice.mIconList[index];
    const refusal = thing && page?.refusalOf(thing);
    if (refusal) GG.UserTips.InfoTip(refusal);
    else if (thing && index !== choice.selectIndex) {
      choice.selectIndex = index;
      page?.otherChosen();
      UIHelper.ScrollHIndex(this.iconList, Math.max(0, index - 2), headCell.width + headCell.gap);
    }
    this.mark();
  }

  /** Shows which one is chosen. */
  protected mark(): void {
    this.iconList.selectedIndex = this.choice.selectIndex;
    this._markArrows();
  }

  private get _page(): HeadPage<T> | undefined {
    const page = this.GetCurViewStackElement();
    return page instanceof HeadPage ? page : undefined;
  }

  /** The thing stays chosen, wherever it stands now. */
  private _refresh(): void {
    const { choice } = this;
    const chosen = choice.mIconList[choice.selectIndex]!;
    this._sort();
    choice.selectIndex = Math.max(0, choice.mIconList.indexOf(chosen));
    this.mark();
  }

  private _sort(): void {
    this._things.replaceAll(this.sort(this.choice.mIconList));
  }

  /** Only on the first page the arrows tell of those that wait. */
  private _markArrows(): void {
    this._arrows?.OnRefresh();
    const isFirst = this.mTabView?.selectedIndex === 0;
    markArrows(this, isFirst ? this.choice.mIconList.map((thing) => this.isWaiting(thing)) : []);
  }
}
