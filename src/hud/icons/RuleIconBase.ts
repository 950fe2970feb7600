import { EventState, type TimedEvent } from '../../activity/ActivityModel';
import { ActNoticeType } from '../../activity/constants/ActNoticeType';
import type { HeardArgs } from '../../core/events/EventArgs';
import { follow } from '../../core/events/follow';
import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { GameServer } from '../../core/time/GameServer';
import { TimerManager } from '../../core/timer/TimerManager';
import type { Container } from '../../engine/display/Container';
import type { DisplayObject } from '../../engine/display/DisplayObject';
import type { TagType } from '../../redpoint/constants/TagType';
import { createClip, type UiClip } from '../../ui/widgets/clips';
import { UIHelper } from '../../ui/widgets/UIHelper';
import { countdownText } from './countdownText';
import type { MainFuncButton } from './MainFuncButton';

const untilStart = '开始';
export const untilEnd = '结束';

const endLook = { source: 'ui_zjm_kaiqishijian', textColor: 0xff2929 };
const startLook = { source: 'ui_zjm_kaiqishijian2', textColor: 0x00ff00 };

const usualEffect = 'eff_ui_huodongtubiao';

/**
 * Decides whether one icon of a main screen is shown, how it looks, and what a tap does. While the screen is open it asks
 * its test again whenever something has changed that the test has asked for, and when its countdown is through. Most
 * rules are rows of the tables in `rules/`.
 */
export abstract class RuleIconBase {
  /** A timed event (`ActNoticeType`) without whose schedule the icon is hidden; 0 for none. */
  activityId = 0;
  /** What the screen's table says of the icon, or what the rule chose: usually the id of an activity. */
  actId = 0;
  /** Events whose arguments the test needs. */
  updateMessage: readonly MessageDef[] | undefined;
  /** Where the effect stands, and among which of the button's parts. */
  effX = 45;
  effY = 45;
  effZorder = 0;
  /** The red dot that the screen binds anew whenever it opens. */
  _redTag_: TagType | undefined;
  _param_: string | undefined;
  protected ruleEff: UiClip | undefined;
  private _effectName = '';
  private isIconShow = true;
  private _endTime = 0;
  private _suffix = '';
  private _unfollow = (): void => {};

  constructor(readonly tar: MainFuncButton) {}

  /** Takes the arguments of the event that asks; none when the screen does. It may set the picture and the countdown. */
  abstract checkShowIcon(args: HeardArgs<MessageDef>): boolean;

  tapExecute(_target: DisplayObject): void {}

  /** The effect that runs on the icon while it is shown. */
  getEffName(): string | undefined {
    return undefined;
  }

  setId(id: number): void {
    this.actId = id;
  }

  get IconShow(): boolean {
    return this.isIconShow;
  }

  /** Asks now, and again after each change until `removeEvent`. An event's arguments are news only once. */
  update(...args: HeardArgs<MessageDef>): void {
    let news = args;
    this._unfollow();
    this._unfollow = follow(() => {
      this._ask(news);
      news = [];
    });
  }

  ShowOrHideIcon(isShown: boolean): void {
    if (isShown) this.DoShow();
    else this.DoHide();
  }

  DoShow(): void {
    this.isIconShow = true;
    UIHelper.SetVisible(this.tar, true);
    const name = this.getEffName();
    if (name) this._playEffect(name);
    else this._endEffect();
  }

  DoHide(): void {
    this.isIconShow = false;
    UIHelper.SetVisible(this.tar, false);
    this._endEffect();
  }

  setIcon(source: string): void {
    this.tar.icon = source;
  }

  /** Counts down to a moment in server seconds; one that is past ends the countdown. */
  setTime(endTime: number, suffix = ''): void {
    this._endTime = endTime;
    this._suffix = suffix;
    const isAhead = endTime > GameServer.serverTime;
    showAround(this.tar.time_txt, isAhead);
    if (!isAhead) TimerManager.ins().remove(this.updateTime, this);
    else {
      if (!TimerManager.ins().isExists(this.updateTime, this))
        TimerManager.ins().doTimer(1000, 0, this.updateTime, this);
      this.updateTime();
    }
  }

  updateTime(): void {
    const remaining = this._endTime - GameServer.serverTime;
    if (remaining > 0) {
      this._showTime(remaining);
      return;
    }
    TimerManager.ins().remove(this.updateTime, this);
    showAround(this.tar.time_txt, false);
    this.update();
  }

  setStartTips(isShown: boolean, text?: string): void {
    const { startTipsLabel } = this.tar;
    if (startTipsLabel && text) startTipsLabel.text = text;
    showAround(startTipsLabel, isShown);
  }

  setBar(maximum: number, value: number): void {
    const { valueBar } = this.tar;
    if (!valueBar) return;
    valueBar.maximum = maximum;
    valueBar.value = value;
    showAround(valueBar, true);
  }

  DefEffe(name?: string): string {
    return name || usualEffect;
  }

  addEvent(): void {
    for (const event of this.updateMessage ?? []) GG.MessageCenter.addListener(event, this.update, this);
  }

  /** A countdown goes on. */
  removeEvent(): void {
    this._unfollow();
    GG.MessageCenter.removeAll(this);
  }

  private _ask(args: HeardArgs<MessageDef>): void {
    const isWanted = this.checkShowIcon(args);
    this.setStartTips(false);
    this.ShowOrHideIcon(isWanted && this._followSchedule());
    GG.MessageCenter.dispatch(MessageDef.RULE_ICON_CHANGED);
  }

  /** Counts down to what comes next of the timed event. False when the server has announced none. */
  private _followSchedule(): boolean {
    if (this.activityId <= 0) return true;
    const event = GG.ActivityModel.activityIconDataList.get(this.activityId);
    if (event) this._countDownTo(event);
    return event !== undefined;
  }

  private _countDownTo({ type, starttime, endtime }: TimedEvent): void {
    const now = GameServer.serverTime;
    if (type === EventState.waiting && starttime > now) this.setTime(starttime, untilStart);
    else if (type === EventState.running && endtime > now) {
      this.setTime(endtime, this.activityId === ActNoticeType.guildDL ? '' : untilEnd);
    }
  }

  private _showTime(remaining: number): void {
    const { time_txt, Block } = this.tar;
    if (!time_txt) return;
    time_txt.text = countdownText(remaining, this._suffix);
    if (!this._suffix) return;
    const { source, textColor } = this._suffix === untilEnd ? endLook : startLook;
    time_txt.textColor = textColor;
    if (Block) Block.source = source;
  }

  private _playEffect(name: string): void {
    this.ruleEff ??= createClip(false);
    if (this._effectName !== name) this.ruleEff.loadUIEftLoop(name);
    this._effectName = name;
    if (this.ruleEff.parent) return;
    this.ruleEff.x = this.effX;
    this.ruleEff.y = this.effY - 4;
    this.tar.addChildAt(this.ruleEff, Math.min(this.effZorder, this.tar.numChildren));
  }

  private _endEffect(): void {
    this.ruleEff?.destory();
    this.ruleEff = undefined;
    this._effectName = '';
  }
}

/** Shows or hides the group that holds a part, with everything in it. */
function showAround(part: DisplayObject | undefined, isShown: boolean): void {
  const around: Container | null | undefined = part?.parent;
  if (around) around.visible = isShown;
}
