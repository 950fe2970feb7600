/*
 * Draws one activity of the guild's list: its pictures, times, rewards and two kinds of red
 * marker. The plain dot is worked out from GangModel whenever the row gets data, while tagPoint is
 * handed to the tag binder, which is told about it in addEvents and released in delEvents. Both
 * markers stand at the same corner.
 */
import { GG } from '../../../core/registry/GG';
import { rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import type { TagType } from '../../../redpoint/constants/TagType';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { redPoint, whole } from '../../../ui/framework/skinParts';
import { tagBinder } from '../../../ui/framework/tagBinder';
import { ItemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import type { ActivityRow } from '../../tables';

/**
 * A table row with an optional tag, added by the panel for entries that have a marker of their
 * own.
 */
export type ActivityEntry = ActivityRow & { tag?: TagType };

const dot = { right: 6, top: 6 } as const;

const GangActivityItemSkin = skin(
  'GangActivityItemSkin',
  { width: 672, height: 152 },
  image('ItemBg', { ...whole, width: 672, height: 152 }),
  image('imgChosen', { source: pictures.rowChosen, ...whole, alpha: 0.35, visible: false }),
  image('Kind', { x: 18, verticalCenter: 0, width: 96, height: 96 }),
  image('fbType', { x: 132, y: 18 }),
  label('Time', { look: 'outlined', size: 20, x: 136, y: 84, width: 250 }),
  rowList('dList', { itemRenderer: ItemBaseNotName, gap: 8, right: 20, verticalCenter: 0, touchEnabled: false }),
  redPoint(dot),
  image('tagPoint', { source: 'tyzy_red', visible: false, ...dot }),
).withStates({ selected: { imgChosen: { visible: true } } });

/** What the guild does together. */
export class GangActivityItem extends skinned(ItemRenderer<ActivityEntry>, GangActivityItemSkin) {
  protected override addEvents(): void {
    this._bindTag();
  }

  /**
   * Undoes the registration of _bindTag, so that the binder does not go on holding the image of a
   * removed row.
   */
  protected override delEvents(): void {
    tagBinder().unRegisterTag(this.tagPoint);
  }

  protected override dataChanged(): void {
    const { acticon, mapicon, nameicon, actime, rewardshow } = this.data;
    this.Kind.source = acticon;
    this.ItemBg.source = mapicon;
    this.fbType.source = nameicon;
    // Each time is followed by a space, so two times read as "12:00 18:00 ".
    this.Time.text = actime.map((time) => `${time} `).join('');
    this.dList.dataProvider = rewardshow;
    this.redPoint.visible = this._isWaiting();
    // A row already on the stage may receive another entry with another tag, so it binds again.
    // Off the stage nothing is registered here.
    if (this.stage) this._bindTag();
  }

  /** The first row robs grain, the second fights the guild's boss. */
  private _isWaiting(): boolean {
    // The choice goes by position in the list, not by id, so reordering the table moves these dots
    // to other activities.
    const { GangModel } = GG;
    if (this.itemIndex === 0) return GangModel.CanRob();
    return this.itemIndex === 1 && GangModel.GangBossStatus;
  }

  private _bindTag(): void {
    // The data may not be there yet when the events are added. Then, as for an entry without a
    // tag, 0 is registered.
    tagBinder().registerTag(this.data?.tag ?? 0, this.tagPoint);
  }
}
