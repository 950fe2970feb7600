/*
 * Introduces a trial with its rules, its general and the tries that are left. `UpdateContent`
 * draws all of this from the activity's data, and the button leads on to `ExpriencePopPanel`,
 * which receives the activity's id and is where stages are chosen and fought.
 */
import { GG } from '../../../../core/registry/GG';
import { TextFlowMaker } from '../../../../core/text/TextFlowMaker';
import { group } from '../../../../engine/ui/Group';
import { label } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { activitySkin, bannerHeight } from '../../../../shared/activities/activitySkins';
import { dottedButton } from '../../../../ui/widgets/small/dottedButtons';
import { panel } from '../../../../ui/widgets/small/panel';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import { ActivityPanel } from '../../../ui/ActivityPanel';
import type { ActivityType11Data } from '../ActivityType11Data';
import { generalShowcase } from './GeneralShowcase';
import { triesText } from './triesText';

const experienSkin = activitySkin(
  'experienSkin',
  group(
    { width: 720, top: bannerHeight, bottom: 340, touchEnabled: false, touchThrough: true },
    generalShowcase('showcase', { verticalCenter: 0 }),
  ),
  panel(
    { x: 24, width: 672, height: 170, bottom: 156 },
    label('lbRule', { x: 24, y: 20, width: 624, height: 130, lineSpacing: 8 }),
  ),
  label('lbTries', { look: 'heading', horizontalCenter: 0, bottom: 108, wordWrap: false }),
  dottedButton('btnGo', { label: '前往挑战', horizontalCenter: 0, bottom: 16, width: 260, height: 76 }),
);

/** The way to the stages of a trial, and the general for whom it is held. */
export class ExpriencePanel extends skinned(ActivityPanel<ActivityType11Data>, experienSkin) {
  override OnOpen(): void {
    super.OnOpen();
    // Gives a closed activity the showcase's default general, as `UpdateContent` draws nothing
    // then.
    if (!this.activity.isOpenActivity()) this.showcase.show();
    this.AddClick(this.btnGo, this._go);
  }

  override UpdateContent(): void {
    const { activity } = this;
    if (!activity.isOpenActivity()) return;
    // Only the first stage is asked for the rule and the general. If the table has no row, the
    // showcase falls back to its default.
    const first = activity.getConfigByLevel(1);
    this.lbRule.textFlow = TextFlowMaker.generateTextFlow(first?.rule);
    this.showcase.show(first?.heroId, first?.assistantId);
    this.lbTries.textFlow = triesText(activity.remainCount);
    UIHelper.ShowRedPoint(this.btnGo, activity.hasReward());
  }

  private _go(): void {
    const { activity } = this;
    if (!activity.CheckOpen()) return;
    // The stage window opens only while a try is left; at 0 a tip takes its place.
    if (activity.remainCount > 0) GG.ViewManager.open('ExpriencePopPanel', this._activityId);
    else GG.UserTips.InfoTip('挑战次数不足');
  }
}
