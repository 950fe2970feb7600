import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { DateUtils } from '../../../core/time/DateUtils';
import { serverClock } from '../../../core/time/serverClock';
import { TimerManager } from '../../../core/timer/TimerManager';
import { column, group } from '../../../engine/ui/Group';
import type { Label } from '../../../engine/ui/Label';
import { ProgressBar } from '../../../engine/ui/ProgressBar';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { BaseEuiView } from '../../../ui/framework/BaseEuiView';
import { LayerManager } from '../../../ui/framework/LayerManager';
import { Color } from '../../../ui/widgets/Color';
import '../tables';
import { whole } from '../../../ui/framework/skinParts';

const STEP = 100;
const STEPS_PER_SECOND = 1000 / STEP;
const STOP = 1;

const line = { look: 'number', wordWrap: false } as const;

const TianJiangBoxSkin = skin(
  'TianJiangBoxSkin',
  {},
  group(
    'infoGp',
    { left: 52, bottom: 440, width: 250, height: 140, touchEnabled: false, touchChildren: false },
    image({ source: 'ui_input_bg', ...whole }),
    column(
      { left: 14, verticalCenter: 0, gap: 6 },
      label('surpTime', line),
      label('nextTime', line),
      label('canGetCount', line),
      label('surpCount', line),
    ),
  ),
  image('arrowImg', {
    source: 'tyzy_cbtc1',
    x: 50,
    scaleX: -1,
    bottom: 396,
    width: 48,
    height: 48,
    touchEnabled: true,
  }),
  image('btnPick', { source: 'ui_tjbw_icon_cj', left: 312, bottom: 468, width: 84, height: 84, touchEnabled: true }),
  part(ProgressBar)('proBar', { horizontalCenter: 0, verticalCenter: 44, width: 220, height: 22, visible: false }),
);

function tell(label: Label, name: string, value: string): void {
  label.textFlow = value ? [{ text: name }, { text: value, style: { color: Color.Green } }] : [];
}

/** Treasure boxes fall on the main city: how long, how many, and the bar of the one that the player opens. */
export class TianJiangBox extends skinned(BaseEuiView, TianJiangBoxSkin) {
  static override LAYER_LEVEL = LayerManager.UI_BATTLE;

  /** The box that the player stands before; 0 for none. */
  private _boxId = 0;
  /** Its bar runs. */
  private _isOpening = false;

  protected override initUI(): void {
    this.proBar.slides = false;
    this.proBar.labelDisplay!.visible = false;
    this.proBar.maximum = STEPS_PER_SECOND * GG.Config.TreasureBoxConfig.showtime;
  }

  override OnOpen(): void {
    this.AddClick(this.arrowImg, this._fold);
    this.AddClick(this.btnPick, this._togglePick);
    this.observe(MessageDef.CITY_BOX_CLICK, this._reach);
    this.observe(MessageDef.CITY_BOX_BAR_START, this._begin);
    this.observe(MessageDef.CITY_BOX_SUCCECE, this._take);
    this.observe(MessageDef.CITY_BOX_CANEL, this._cancel);
    this.observe(MessageDef.CITY_BOX_FAILURE, this._checkLimit);
    this.observe(MessageDef.CITY_BOX_ACT_UPDATE, this._checkLimit);
    this.observe(MessageDef.MAIN_CITY_EXIT, this.CloseSelf);
    this.AddLoopTimer(1000, this._showTimes);
    this.follow(this._showCounts);
  }

  override OnClose(): void {
    this._cancel();
    this._setAuto(false);
  }

  // What is told

  private _showTimes(): void {
    const { roundnum, roundtime } = GG.Config.TreasureBoxConfig;
    const { BoxActOpenTime: start, CurRound: round } = GG.CityModel;
    const left = (seconds: number) => DateUtils.format_1(1000 * Math.max(0, start + seconds - serverClock.seconds));
    tell(this.surpTime, '活动剩余时间：', left(roundnum * roundtime));
    tell(this.nextTime, '下波刷新时间：', round < roundnum ? left(round * roundtime) : '');
    if (serverClock.seconds >= start + roundnum * roundtime) this.CloseSelf();
  }

  private _showCounts(): void {
    const { MyBoxCount, SurpBoxCount, AutoPick } = GG.CityModel;
    tell(this.canGetCount, '可采集宝箱：', `${MyBoxCount}/${GG.Config.TreasureBoxConfig.maxcnt}`);
    tell(this.surpCount, '当前剩余宝箱：', String(SurpBoxCount));
    this.btnPick.source = AutoPick ? 'ui_tjbw_icon_cjz' : 'ui_tjbw_icon_cj';
  }

  private _fold(): void {
    this.infoGp.visible = !this.infoGp.visible;
    this.arrowImg.source = this.infoGp.visible ? 'tyzy_cbtc1' : 'tyzy_cbtc2';
  }

  // Going from box to box

  private get _hasEnough(): boolean {
    return GG.CityModel.MyBoxCount >= GG.Config.TreasureBoxConfig.maxcnt;
  }

  private _togglePick(): void {
    if (this._hasEnough) GG.UserTips.ErrorTip('采集数量已达上限');
    else this._setAuto(!GG.CityModel.AutoPick);
  }

  private _setAuto(isOn: boolean): void {
    if (isOn !== GG.CityModel.AutoPick) GG.CityModel.AutoPick = isOn;
  }

  private _checkLimit(): void {
    if (this._hasEnough) this._setAuto(false);
  }

  // Opening one

  /** The player stands before a box; the one that he was opening stays closed. */
  private _reach(box: number): void {
    if (this._isOpening) GG.CityModel.openBox(this._boxId, STOP);
    this._reset();
    this._boxId = box;
    GG.CityModel.openBox(box);
  }

  private _begin(box: number): void {
    const hasLeft = !this._boxId;
    this._reset();
    this._boxId = box;
    this._isOpening = this.proBar.visible = true;
    if (hasLeft) this._cancel();
    else this.AddTimer(STEP, this.proBar.maximum, this._fill);
  }

  private _fill(): void {
    this.proBar.value++;
    if (this.proBar.value < this.proBar.maximum) return;
    this._reset();
    GG.CityModel.rewardBox(this._boxId);
  }

  private _take(): void {
    this._reset();
    this._checkLimit();
  }

  /** The player walked away, maybe before the server has allowed him to open the box. */
  private _cancel(): void {
    const box = this._boxId;
    this._boxId = 0;
    if (!this._isOpening) return;
    GG.CityModel.openBox(box, STOP);
    this._reset();
    this._setAuto(false);
  }

  private _reset(): void {
    TimerManager.ins().remove(this._fill, this);
    this._isOpening = this.proBar.visible = false;
    this.proBar.value = 0;
  }
}
