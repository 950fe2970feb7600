/*
 * Lists the milestones and writes above them how much the player has done so far. The rows come
 * from the base; the total is the activity's haveCount, set from the server's message.
 */
import { TextFlowMaker } from '../../../../core/text/TextFlowMaker';
import { label } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { activityRows, activitySkin } from '../../../../shared/activities/activitySkins';
import { type ActivityType80Data, countsRecruits, type MilestoneRow } from '../ActivityType80Data';
import { ActivityType80Item } from './ActivityType80Item';
import { CountedPage } from './CountedPage';

const ActivityType80Skin = activitySkin(
  'ActivityType80Skin',
  label('lbCount', { look: 'outlined', size: 22, x: 24, y: 258, wordWrap: false }),
  activityRows(ActivityType80Item),
);

/** Rewards for recruiting, or for spending ingots. */
export class ActivityType80Panel extends skinned(CountedPage<MilestoneRow, ActivityType80Data>, ActivityType80Skin) {
  protected override readonly timeColor = 0x54de6a;

  override UpdateContent(): void {
    super.UpdateContent();
    const { activity } = this;
    // The first row speaks for all: its type decides the caption and whether the total is shown.
    // With no rows, or a type that isn't given, the label is hidden; without a row there is also
    // no caption to choose.
    const [first] = activity.GetConfig();
    this.lbCount.visible = first?.type !== undefined;
    if (!first) return;
    const caption = countsRecruits(first) ? '已高级招募次数：' : '已消耗元宝个数：';
    this.lbCount.textFlow = TextFlowMaker.generateTextFlow(`|C:0xffffff&T:${caption}|${activity.haveCount}`);
  }
}
