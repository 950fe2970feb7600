import { GG } from '../../../core/registry/GG';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection';
import { button } from '../../../engine/ui/Button';
import { Component } from '../../../engine/ui/Component';
import { type ListItemEvent, UIEvent } from '../../../engine/ui/events';
import { rowList } from '../../../engine/ui/List';
import { scroller } from '../../../engine/ui/Scroller';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { ListLRBtnCtrl } from '../../../ui/widgets/lists/ListLRBtnCtrl';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import type { CrossTeamBaseModel } from '../../team/CrossTeamBaseModel';
import { TeamItemCom, type TeamLevelEntry } from './TeamItemCom';

const [cardWidth, gap] = [200, 9];

const TeamCheckItemListSkin = skin(
  'TeamCheckItemListSkin',
  { width: 680, height: 388 },
  scroller(
    'mScroller',
    { horizontalCenter: 0, width: 3 * cardWidth + 2 * gap, height: 388 },
    rowList('checkpointList', { itemRenderer: TeamItemCom, gap }),
  ),
  button('beforeBtn', { skinName: 'LeftButtonSkin', left: -14, verticalCenter: -40 }),
  button('nextBtn', { skinName: 'RightButtonSkin', right: -14, verticalCenter: -40 }),
);

/** The levels of a team dungeon in a row. Those that are not open yet cannot be chosen. */
export class TeamCheckItemList extends skinned(Component, TeamCheckItemListSkin) {
  /** The player has chosen another level, which the model knows by its `index`. */
  onChoose: (() => void) | undefined;
  private readonly _levels = new ArrayCollection<TeamLevelEntry>();
  private readonly _arrows: ListLRBtnCtrl;
  private _chosen = 0;

  constructor() {
    super();
    this.checkpointList.dataProvider = this._levels;
    this._arrows = new ListLRBtnCtrl(this.checkpointList, this.beforeBtn, this.nextBtn, cardWidth);
    this.checkpointList.addEventListener(UIEvent.ITEM_TAP, this._choose, this);
  }

  showCheckItemList(model: CrossTeamBaseModel, position: number): void {
    this._levels.replaceAll(model.GetConfig().map((level) => ({ model, level })));
    this._select(position);
  }

  /** The chosen level stands second, the last one third. */
  private _select(position: number): void {
    this._chosen = this.checkpointList.selectedIndex = position;
    this.checkpointList.validateNow();
    const isLast = position === this._levels.length - 1;
    UIHelper.SetScrollHIndex(this.checkpointList, position - (isLast ? 2 : 1));
    this._arrows.OnRefresh();
  }

  private _choose({ item, itemIndex }: ListItemEvent<TeamLevelEntry>): void {
    const { model, level } = item;
    const isFree = model.canTurnTo(level.key);
    const lock = isFree && model.IsNotEnter(level.key);
    if (lock) GG.UserTips.InfoTip(lock);
    if (lock || !isFree) {
      this.checkpointList.selectedIndex = this._chosen;
      return;
    }
    model.index = itemIndex;
    this._select(itemIndex);
    this.onChoose?.();
  }
}

export const teamCheckItemList = part(TeamCheckItemList);
