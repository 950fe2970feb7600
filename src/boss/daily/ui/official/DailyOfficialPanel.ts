import { Checker } from '../../../../core/checks/Checker';
import { GG } from '../../../../core/registry/GG';
import type { DisplayObject } from '../../../../engine/display/DisplayObject';
import { grid, group } from '../../../../engine/ui/Group';
import { progressBar } from '../../../../engine/ui/ProgressBar';
import { image, label } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { TagType } from '../../../../redpoint/constants/TagType';
import { BaseView } from '../../../../ui/framework/BaseView';
import { inMiddle } from '../../../../ui/framework/growing';
import { pageSkin } from '../../../../ui/framework/pageSkin';
import { powerLabel } from '../../../../ui/widgets/attr/PowerLabel';
import { Color } from '../../../../ui/widgets/Color';
import { dottedButton } from '../../../../ui/widgets/small/dottedButtons';
import { panel } from '../../../../ui/widgets/small/panel';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import { hasPointsForNext, ranksNow, showRank } from './rank';

const DailyOfficialSkin = pageSkin(
  'DailyOfficialSkin',
  ...inMiddle(
    0,
    800,
    powerLabel('powerLabel', { horizontalCenter: 0, y: 30 }),
    image('imgShow', { horizontalCenter: 0, y: 110, width: 400, height: 400 }),
    image('imgName', { horizontalCenter: 0, y: 520, width: 280, height: 72 }),
    panel(
      { x: 40, y: 620, width: 640, height: 100 },
      grid('attrList', { columns: 3, horizontalGap: 36, horizontalCenter: 0, verticalCenter: 0 }),
    ),
    group(
      'barGroup',
      { x: 60, y: 808, width: 600, height: 80 },
      label({ text: '活跃度', look: 'heading', x: 0, y: 0, wordWrap: false }),
      label('labLink', { right: 0, y: -8, height: 44, verticalAlign: 'middle', wordWrap: false, touchEnabled: true }),
      progressBar('bar', { left: 0, right: 0, y: 44, height: 32 }),
    ),
    dottedButton('btnReward', { label: '官职奖励', x: 110, y: 936, width: 220, height: 72 }),
    dottedButton('btnUp', { label: '晋 升', x: 390, y: 936, width: 220, height: 72 }),
    label('labTop', { text: '已达最高官职', look: 'heading', x: 390, y: 956, width: 220, textAlign: 'center' }),
  ),
);

/** The player's office, which he rises in by being active. */
export class DailyOfficialPanel extends skinned(BaseView, DailyOfficialSkin) {
  static override NAME = '官职';
  static override ICON = 'gz_gz';
  static override TITLE = '官职';
  static override TAG = TagType.RolePosition;

  override OnOpen(): void {
    this.AddClick(this.btnUp, () => hasPointsForNext() && GG.ViewManager.open('DailyOfficialUpgradeWin'));
    this.AddClick(this.btnReward, () => GG.ViewManager.open('DailyOfficialRewardWin'));
    this.AddClick(this.labLink, () => GG.UserTips.InfoTip('完成日常活跃任务获取活跃度'));
    UIHelper.SetLinkStyleLabel(this.labLink, '获取途径', Color.BlackFrameGreen);
    // At the top nothing more is needed.
    this.bar.labelFunction = (_, needed) =>
      needed > 0 ? `${GG.UserPosition.actNum}/${needed}` : `${GG.UserPosition.actNum}`;
    this.follow(this._show);
  }

  GetGuideTarget(): Record<number, DisplayObject> {
    return { 1: this.btnUp };
  }

  private _show(): void {
    const { lv, actNum, isSalary, rewardNum } = GG.UserPosition;
    const { rank, next } = ranksNow();
    this.powerLabel.text = GG.UserPosition.GetPower();
    UIHelper.SetGroupAttrs(this.attrList, rank?.attrpower);
    showRank(this.imgShow, this.imgName, rank);
    this.bar.maximum = rank?.needactive || -1;
    this.bar.value = actNum;
    this.btnUp.visible = next !== undefined;
    this.labTop.visible = !next;
    const canRise = next !== undefined && actNum >= (rank?.needactive ?? Infinity) && Checker.Datas(rank?.cost, false);
    UIHelper.ShowRedPoint(this.btnUp, canRise);
    UIHelper.ShowRedPoint(this.btnReward, (lv > 0 && !isSalary) || rewardNum < lv);
  }
}
