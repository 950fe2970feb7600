/*
 * Shows a strip that either counts down to an event or offers the way to it. SetData must come
 * first, since it fixes the event, the form and the end in server time, and OnOpen starts a count
 * only if a type is set. From then on _count runs every second and closes the strip when the time
 * is up. A tap ends in the same Close, in the counting form only when it hits the close picture.
 */
import { GG } from '../../../core/registry/GG';
import { GameServer } from '../../../core/time/GameServer';
import { TimerManager } from '../../../core/timer/TimerManager';
import type { TouchEvent } from '../../../engine/input/touch';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { BaseView } from '../../../ui/framework/BaseView';
import { whole } from '../../../ui/framework/skinParts';
import { Color } from '../../../ui/widgets/Color';
import { UIHelper } from '../../../ui/widgets/UIHelper';

const MainGameNoticeSkin = skin(
  'MainGameNoticeSkin',
  { width: 420, height: 84, touchEnabled: true },
  image({ source: 'ui_zjm_bossdi', ...whole }),
  image('icon', { width: 64, height: 64, left: 10, verticalCenter: 0 }),
  label('typeLabel', { look: 'outlined', left: 86, top: 12, wordWrap: false }),
  label('lbAnswerInfo', { look: 'number', left: 86, top: 46, wordWrap: false }),
  label('gotoLabel', { text: '立即前往', look: 'number', left: 86, top: 46 }),
  image('imgAnswerClose', { source: pictures.close, width: 44, height: 44, right: 8, top: 8, touchEnabled: true }),
);

/** Announces one of two events between the servers, or leads to it while it runs. */
export class MainGameNoticeView extends skinned(BaseView, MainGameNoticeSkin) {
  /**
   * The types and the forms are separate sets of numbers, and 31 occurs in both, so the arguments
   * of SetData must not be swapped.
   */
  static readonly TYPE_CROSSBATTER = 30;
  static readonly TYPE_XIANDAO = 31;
  static readonly SHOW_TYPE_TIME = 31;
  static readonly SHOW_TYPE_GOTO = 32;

  private mType = 0;
  private m_ShowType = MainGameNoticeView.SHOW_TYPE_TIME;
  /** Server seconds. */
  private m_EndTime = 0;

  protected override childrenCreated(): void {
    super.childrenCreated();
    UIHelper.SetLinkStyleLabel(this.gotoLabel);
  }

  /** Before it opens. */
  SetData(type: number, seconds: number, showType: number): void {
    this.mType = type;
    this.m_ShowType = showType;
    // An end point is kept instead of a falling number, so late or missed ticks do not make the
    // countdown drift.
    this.m_EndTime = GameServer.serverTime + seconds;
    this.gotoLabel.visible = this._isGoing;
    this.lbAnswerInfo.visible = !this._isGoing;
    TimerManager.ins().removeAll(this);
    this._showText();
  }

  /** One whose time is over closes at once. */
  override OnOpen(): void {
    this.AddClick(this, this._tapped);
    // The first count comes at once, so the text is there from the start. Without a type the end
    // would be 0, and that count would close the strip.
    if (this.mType) this.AddLoopTimer(1000, this._count);
  }

  Close(): void {
    this.removeFromParent();
    this.DoClose();
  }

  private get _isGoing(): boolean {
    return this.m_ShowType === MainGameNoticeView.SHOW_TYPE_GOTO;
  }

  private _showText(): void {
    const { TYPE_CROSSBATTER, TYPE_XIANDAO } = MainGameNoticeView;
    const texts: Readonly<Record<number, readonly [soon: string, now: string]>> = {
      [TYPE_CROSSBATTER]: ['跨服争霸', '跨服争霸正在进行'],
      [TYPE_XIANDAO]: ['仙道会活动', '仙道会预选赛正激烈进行'],
    };
    // A type without texts is logged and leaves the label and icon as they were.
    const own = texts[this.mType];
    if (!own) {
      console.log(`not impl type => ${this.mType}`);
      return;
    }
    this.typeLabel.text = own[this._isGoing ? 1 : 0];
    this.icon.source = 'ui_xdh_bt_xiandaohui';
  }

  private _count(): void {
    // Given 2 seconds, the counts find 2, 1 and 0, and the last one closes. A tick that comes late
    // would give less than 0 and is held at 0, so the test for the end still works.
    const rest = Math.max(0, this.m_EndTime - GameServer.serverTime);
    const seconds = { text: `${rest}s`, style: { color: Color.GREEN_LIGHT } };
    // In the other form this label is hidden, but the time runs on and closes the strip all the
    // same.
    if (!this._isGoing) this.lbAnswerInfo.textFlow = [{ text: '将在' }, seconds, { text: '后开始' }];
    if (!rest) this.Close();
  }

  private _tapped({ target }: TouchEvent): void {
    const isClosing = target === this.imgAnswerClose;
    // While the event is still to come, a tap beside the close picture does nothing.
    if (!isClosing && !this._isGoing) return;
    // Only this type sends a request. For the other one a tap just closes the strip.
    if (!isClosing && this.mType === MainGameNoticeView.TYPE_CROSSBATTER)
      GG.ActivityModel.sendActivityEnter(this.mType);
    this.Close();
  }
}
