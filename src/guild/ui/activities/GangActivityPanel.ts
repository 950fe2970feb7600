/*
 * Lists the guild's activities and shows the details of the chosen one, with a button that leads
 * to it. OnOpen fills the list from the table and chooses the first row; a tap on another row runs
 * the same _choose. Only the index is kept, and both the details and the button look the row up
 * again through _chosen. This works because the list and the lookup take their rows from the same
 * table in the same order.
 */
import { rowsOf } from '../../../config/tables';
import { GG } from '../../../core/registry/GG';
import type { DisplayObject } from '../../../engine/display/DisplayObject';
import { button } from '../../../engine/ui/Button';
import type { ListItemEvent } from '../../../engine/ui/events';
import { list, rowList } from '../../../engine/ui/List';
import { label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { BaseView } from '../../../ui/framework/BaseView';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { ItemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { panel } from '../../../ui/widgets/small/panel';
import { type ActivityEntry, GangActivityItem } from './GangActivityItem';

/**
 * Ids of table rows, not positions in the list.
 */
const map = 1;
const dungeon = 2;

const GangActivitySkin = pageSkin(
  'GangActivitySkin',
  panel(
    { x: 12, y: 12, width: 696, height: 676 },
    scroller({ x: 12, y: 12, width: 672, height: 652 }, list('itemList', { itemRenderer: GangActivityItem, gap: 8 })),
  ),
  panel(
    { x: 12, y: 700, width: 696, height: 260 },
    label('Limit', { look: 'heading', size: 22, x: 24, y: 18, wordWrap: false }),
    label('OpenTime', { x: 260, y: 18, wordWrap: false }),
    label('Des', { x: 24, y: 56, width: 648, height: 84, lineSpacing: 6 }),
    rowList('dList', { itemRenderer: ItemBaseNotName, gap: 12, x: 24, y: 146 }),
  ),
  button('Tz', { label: '前往', horizontalCenter: 0, y: 978, width: 240, height: 76 }),
);

/** What the guild does together, when, and for what. */
export class GangActivityPanel extends skinned(BaseView, GangActivitySkin) {
  static override TITLE = '联盟';
  static override NAME = '活动';
  static override ICON = 'lm_lmhd';
  static override TAG = TagType.GangActivity;

  private _index = 0;

  override OnOpen(): void {
    // The dungeon's row is copied before the tag is added, so the shared table stays unchanged.
    // Other rows are passed on as they are.
    const entries = rowsOf(GG.Config.GuildActivityListConfig).map(
      (row): ActivityEntry => (row.id === dungeon ? { ...row, tag: TagType.GangFb } : row),
    );
    this.itemList.dataProvider = entries;
    this.AddItemClick(this.itemList, ({ itemIndex }: ListItemEvent) => this._choose(itemIndex));
    this.AddClick(this.Tz, this._go);
    // Comes after the data provider is set, so that the selection falls on a list that has its
    // rows.
    this._choose(0);
  }

  GetGuideTarget(): Record<number, DisplayObject> {
    return { 1: this.Tz };
  }

  private get _chosen() {
    return rowsOf(GG.Config.GuildActivityListConfig)[this._index];
  }

  private _choose(index: number): void {
    // Sets the list's selection and the panel's own index together, so the highlighted row and the
    // details below cannot differ.
    this._index = this.itemList.selectedIndex = index;
    const { _chosen: row } = this;
    // An empty table, or an index past its end, leaves the texts as they were.
    if (!row) return;
    this.Limit.text = `等级限制：${row.level}级`;
    this.Des.text = `活动说明：${row.acday}`;
    this.OpenTime.text = row.actime.join('');
    this.dList.dataProvider = row.rewardshow;
  }

  private _go(): void {
    const { _chosen: row } = this;
    // Being in a fight blocks every activity: the player gets a tip and nothing is opened.
    if (GG.UserFb.IsFighting()) GG.UserTips.ErrorTip('在副本中');
    else if (row) {
      GG.ViewManager.Guide(row.interface);
      // Only the entry with id 1 also closes the guild's main window, after its target has been
      // opened. For the others that window is left alone.
      if (row.id === map) GG.ViewManager.close('GangMainWin');
    }
  }
}
