/*
 * Draws one milestone with its picture, its goal and its reward. The kind of milestone picks
 * picture and unit, so a goal of 50 reads 50次 for recruits and 50个 for ingots; a row without a
 * type counts as ingots.
 */
import { GG } from '../../../../core/registry/GG';
import { image, label } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { type RowLook, RowState } from '../../../../shared/activities/ActivityRow';
import { activityRowSkin } from '../../../../shared/activities/activitySkins';
import { type ActivityType80Data, countsRecruits, type MilestoneRow } from '../ActivityType80Data';
import { type CountedEntry, CountedItem } from './CountedPage';

const ActivityType80ItemSkin = activityRowSkin(
  'ActivityType80ItemSkin',
  image('imgTitle', { x: 16, y: 8, height: 32 }),
  label('lbCount', { look: 'heading', size: 22, x: 160, y: 12, width: 300, wordWrap: false }),
);

/** A milestone and its reward. */
export class ActivityType80Item extends skinned(CountedItem<MilestoneRow, ActivityType80Data>, ActivityType80ItemSkin) {
  protected override describe({ data, row }: CountedEntry<ActivityType80Data, MilestoneRow>): RowLook {
    const { index, count, reward } = row;
    this.imgTitle.source = countsRecruits(row) ? 'ui_kfhd_zi_gjzm' : 'ui_kfhd_zi_xhyb';
    this.lbCount.text = `${count}${countsRecruits(row) ? '次' : '个'}`;
    const look = { text: '', rewards: reward, action: '领取' };
    const act = () => GG.NewActivityModel.SendReward(data.id, index);
    // The milestone's index is the key of its counts. Reached 1 and taken 0 is claimable, 1 and 1
    // is claimed. 0 and 0 is neither, as IsGet() asks for a count above 0, and falls through to
    // the open state.
    if (data.IsCan(index)) return { ...look, state: RowState.Claimable, act };
    if (data.IsGet(index)) return { ...look, state: RowState.Claimed, stamp: 'ui_kfhd_gjyl_ylq', act };
    return { ...look, state: RowState.Open, stamp: 'ui_kfhd_icon_wdc', act };
  }
}
