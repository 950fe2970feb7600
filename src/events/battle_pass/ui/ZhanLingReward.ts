/*
 * Supplies the season's side of the reward track: its rows, its buyer test, its claim and unlock
 * actions and the step to start from. RewardTrackPage is built around these members, while OnOpen
 * adds the guide, the header and the button to the draw. Levels, rewards and the bought state are
 * all read from the pass model at the time of the call, so the page holds no copy of them.
 */
import { rowsOf } from '../../../config/tables';
import { GG } from '../../../core/registry/GG';
import { skin, skinned } from '../../../engine/ui/skin';
import { AllPeopleFund } from '../../../recharge/constants/AllPeopleFund';
import { TagType } from '../../../redpoint/constants/TagType';
import { dottedButton } from '../../../ui/widgets/small/dottedButtons';
import type { PassLevelRow } from '../tables';
import { passHeader } from './PassHeader';
import { pageSize, RewardTrackPage, trackParts } from './RewardTrackPage';
import { ZhanLingGuideType } from './ZhanLingGuide';
import { ZLRewShowItem } from './ZLRewShowItem';

const ZhanLingRewardSkin = skin(
  'ZhanLingRewardSkin',
  pageSize,
  passHeader('header'),
  ...trackParts(ZLRewShowItem),
  dottedButton('btnDraw', { label: '战令抽奖', x: 0, bottom: 6 }),
);

/** The season's pass. */
export class ZhanLingReward extends skinned(RewardTrackPage<PassLevelRow>, ZhanLingRewardSkin) {
  static override ICON = 'ui_zl_yqz_ryzl';
  static override TAG = TagType.ZhanLingReward;

  protected readonly banner = 0;
  protected readonly unlockLabel = '购买圣令';

  override OnOpen(): void {
    super.OnOpen();
    this.guide.show(ZhanLingGuideType.RongYaoZhanLing);
    this.header.openFor(this, '前往任务', () => {
      GG.ViewManager.close('ZhanLingMainPanel');
      GG.ViewManager.open('ZhanLingTaskMainWin');
    });
    this.registerTag(TagType.ZhanLingTask, this.header.redPoint);
    this.AddClick(this.btnDraw, () => GG.ViewManager.open('ZhanLingDrawWin'));
    this.registerTag(TagType.ZhanLingDraw, this.btnDraw.redPoint);
  }

  override UpdateContent(): void {
    super.UpdateContent();
    // The fund's dot depends on another model, so it is set with each update of the content and
    // not through a tag like the other two dots.
    this.header.btnFund.redPoint.visible = GG.PeopleGroupModel.IsGroupRed(AllPeopleFund.PUTONGZHANLING);
  }

  protected isBuyer = () => GG.ZhanLingModel.unlockType > 0;
  protected isRed = () => GG.ZhanLingModel.CheckLvRewardRp();
  protected listRows = () => rowsOf(GG.ZhanLingModel.OrderLevelConfig);
  protected unlock = () => GG.ViewManager.open('ZhanLingAdvacedUnlockPanel');

  protected claim = () => {
    // The same test that lights the dot guards the claim, so with nothing to take only a tip
    // appears and no request is made.
    if (this.isRed()) GG.ZhanLingModel.takeLevelRewards();
    else GG.UserTips.InfoTip('没有可领取奖励');
  };

  protected findStep(): number {
    const { ZhanLingModel: model } = GG;
    const rows = this.listRows();
    // The last claimable row is taken: if levels 3, 4 and 5 wait, the step is 5.
    const waiting = rows.findLast((row) => model.isClaimable(row));
    // With nothing to claim it is the first level not yet reached, such as 8 for a pass at level
    // 7. When every level is reached and claimed, or there are no rows, the result is 0.
    return (waiting ?? rows.find(({ level }) => level > model.zhanLingLv))?.level ?? 0;
  }
}
