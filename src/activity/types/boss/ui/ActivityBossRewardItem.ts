/*
 * Draws one target of the boss activity: a number of challenges, the player's progress towards it
 * and the reward. describe() turns the config row and the activity's current counts into a
 * RowLook, which the base ActivityRow works with. Nothing is stored in the row, so its state
 * follows from the data each time.
 */
import { GG } from '../../../../core/registry/GG';
import { StringUtils } from '../../../../core/text/StringUtils';
import { rowList } from '../../../../engine/ui/List';
import { image, label } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { pictures } from '../../../../engine/ui/theme';
import { ActivityRow, type RowLook, RowState } from '../../../../shared/activities/ActivityRow';
import { whole } from '../../../../ui/framework/skinParts';
import { ItemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import { dottedButton } from '../../../../ui/widgets/small/dottedButtons';
import { type ActivityType82Data, type BossRow, isReached } from '../ActivityType82Data';

const [enough, tooFew] = [0x66d266, 0xff632d];

const ActivityBossRewardItemSkin = skin(
  'ActivityBossRewardItemSkin',
  { width: 580, height: 148 },
  image({ source: pictures.row, ...whole }),
  label('lbText', { look: 'heading', size: 22, x: 18, y: 10, wordWrap: false }),
  rowList('rewards', { itemRenderer: ItemBaseNotName, gap: 8, x: 16, y: 42 }),
  label('lbProgress', { visible: false }),
  dottedButton('btnAct', { right: 14, y: 58, width: 136 }),
  image('imgState', { right: 24, y: 58, width: 116, height: 60 }),
);

/** What so many challenges are worth. */
export class ActivityBossRewardItem extends skinned(ActivityRow<BossRow>, ActivityBossRewardItemSkin) {
  protected override describe(row: BossRow): RowLook {
    const { Id, type, mark, markTask, markReward = [] } = row;
    // The row carries only the activity's id, so the challenges made and the targets already
    // claimed are fetched from the model.
    const { totalChallengeNum: made, targetAwards } = GG.NewActivityModel.GetActivityDataById(Id) as ActivityType82Data;
    const isDone = isReached(row, made);
    const reached = isDone ? RowState.Claimable : RowState.Waiting;
    // Claimed wins over reached, since a claimed target is still a reached one. With a mark of 10
    // and 7 challenges made the text ends in (7/10) in the tooFew colour and the row waits; once
    // isReached() holds it turns claimable, and it is claimed when targetAwards has its type.
    return {
      state: targetAwards.includes(type) ? RowState.Claimed : reached,
      text: markTask + StringUtils.addColor(`(${made}/${mark})`, isDone ? enough : tooFew),
      rewards: markReward,
      action: '领取',
      act: () => GG.NewActivityModel.SendReward(Id, type),
    };
  }
}
