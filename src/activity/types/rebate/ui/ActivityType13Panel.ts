/*
 * Plays the draw of a rebate factor on two wheels, one for the ones and one for the tenths. A
 * press asks the activity for a try; the result arrives later, is queued there and calls back into
 * `_spin`. Once both wheels stand still, `_stopped` claims the result and starts on the next one
 * in the queue. A result is therefore claimed after it was shown, or at the latest when the page
 * closes.
 */
import { MessageDef } from '../../../../core/events/MessageDef';
import { CommonUtils } from '../../../../core/helpers/CommonUtils';
import { GG } from '../../../../core/registry/GG';
import { StringUtils } from '../../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../../core/text/TextFlowMaker';
import { column, row } from '../../../../engine/ui/Group';
import { label } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { activitySkin, bannerHeight } from '../../../../shared/activities/activitySkins';
import { dottedButton } from '../../../../ui/widgets/small/dottedButtons';
import { panel } from '../../../../ui/widgets/small/panel';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import { DrawPage } from '../../../ui/DrawPage';
import type { ActivityType13Data, RebateRow } from '../ActivityType13Data';
import { digitWheel } from './ActivityType13Item';
import { digitsOf } from './digitsOf';

const large = { look: 'title', size: 40 } as const;

const base = (id: 'lbBase' | 'lbNextBase', caption: string, x: number) =>
  panel(
    { x, y: bannerHeight + 420, width: 330, height: 116 },
    column(
      { gap: 6, align: 'center', horizontalCenter: 0, verticalCenter: 0 },
      label({ text: caption, look: 'note' }),
      label(id, { ...large, textColor: 0xf5d061, height: 44 }),
    ),
  );

const ActivityType13Skin = activitySkin(
  'ActivityType13Skin',
  row(
    { y: bannerHeight + 32, x: 24, width: 672, gap: 24, justify: 'center' },
    label('lbMoney', { look: 'outlined' }),
    label('lbCount', { look: 'outlined' }),
  ),
  row(
    { y: bannerHeight + 100, horizontalCenter: 0, gap: 12, align: 'center' },
    label({ text: '返利', look: 'heading', size: 32 }),
    digitWheel('wheel1'),
    label({ text: '.', ...large, size: 90 }),
    digitWheel('wheel2'),
    label({ text: '倍', look: 'heading', size: 32 }),
  ),
  row(
    { y: bannerHeight + 316, horizontalCenter: 0, gap: 6, align: 'center' },
    label({ text: '再充值' }),
    label('lbNextMoney', { ...large, textColor: 0x58bc58 }),
    label({ text: '元，可获得' }),
    label('lbNextTries', { ...large, textColor: 0x58bc58 }),
    label({ text: '次赐福' }),
  ),
  base('lbBase', '当前返利基数', 24),
  base('lbNextBase', '下一档返利基数', 366),
  dottedButton('btnBless', { label: '赐福', horizontalCenter: 0, y: bannerHeight + 600, width: 260, height: 76 }),
);

const amountOf = (tier: RebateRow | undefined) => tier && CommonUtils.overLength(tier.cardinal.count);

const green = 0x58bc58;
/**
 * Milliseconds for each digit that passes.
 */
const stepTime = 100;

/** Two wheels show by how much a recharge is multiplied. */
export class ActivityType13Panel extends skinned(DrawPage<ActivityType13Data>, ActivityType13Skin) {
  /** The last factor, in hundredths. */
  private _factor = 0;

  override OnOpen(): void {
    super.OnOpen();
    this.AddClick(this.btnBless, this._try);
    this.observe(MessageDef.ACTIVITY_TURN_END_UPDATE, this._stopped);
    // From here on results wait to be shown instead of being claimed on arrival.
    this.activity.present(() => this._spin());
  }

  /** Claims the result even if the player does not wait for the wheels. */
  override OnClose(): void {
    // The wheels are stopped first, so no end message follows for a result that the next line
    // claims. That line empties the whole queue, the result on show included.
    for (const wheel of [this.wheel1, this.wheel2]) wheel.Clean();
    this.activity.present(undefined);
    this._factor = 0;
  }

  override UpdateContent(): void {
    const { activity } = this;
    const { money, tries } = activity.nextTry;
    this.lbNextMoney.text = money;
    this.lbNextTries.text = tries;
    this.lbCount.text = `剩余次数：${activity.numCurCount}`;
    this.lbMoney.textFlow = TextFlowMaker.generateTextFlow(
      `累计充值：${StringUtils.addColor(activity.moneyCount, green)}`,
    );
    // Before the first try is earned there may be no current tier, and then `amountOf` gives
    // undefined instead of a number.
    this.lbBase.text = amountOf(activity.baseConfig);
    this.lbNextBase.text = amountOf(activity.baseNextConfig);
    UIHelper.ShowRedPoint(this.btnBless, activity.hasReward());
    // Setting a digit in the middle of a turn would shift it, and the steps still to come would
    // end on a wrong one.
    if (!this._isTurning) this._showFactor();
  }

  private get _isTurning(): boolean {
    return this.wheel1.isTurning || this.wheel2.isTurning;
  }

  private _showFactor(): void {
    // A factor of 121 hundredths gives 1 and 2, read as 1.2 with the point between the wheels.
    const [ones, tenths] = digitsOf(this._factor);
    this.wheel1.SetDigit(ones);
    this.wheel2.SetDigit(tenths);
  }

  private _try(): void {
    if (this._isTurning) GG.UserTips.InfoTip('赐福返利中~');
    else this.activity.sendGetRecord();
  }

  private _spin(): void {
    const { result } = this.activity;
    // A result that arrives during a turn stays queued; `_stopped` comes back for it.
    if (!result || this._isTurning) return;
    this._factor = result.record ?? 0;
    const [ones, tenths] = digitsOf(this._factor);
    // The ones take 60 to 69 steps and the tenths 30 to 39, so the tenths stand still first and
    // the ones are revealed last.
    this.wheel1.Start(ones, 6, stepTime);
    this.wheel2.Start(tenths, 3, stepTime);
  }

  private _stopped(): void {
    // Each wheel sends the end message, so the first one to stop is passed over here.
    if (this._isTurning) return;
    // Claiming takes the result off the queue, so it must come before `_spin`, which would
    // otherwise show the same one again.
    this.activity.claimResult();
    this._spin();
  }
}
