import { GG } from '../../core/registry/GG';
import type { DisplayObject } from '../../engine/display/DisplayObject';
import { button } from '../../engine/ui/Button';
import { checkBox } from '../../engine/ui/CheckBox';
import { Component } from '../../engine/ui/Component';
import { UIEvent } from '../../engine/ui/events';
import { group, row } from '../../engine/ui/Group';
import { gridList } from '../../engine/ui/List';
import { label } from '../../engine/ui/parts';
import { scroller } from '../../engine/ui/Scroller';
import { skinned } from '../../engine/ui/skin';
import { popupSkin } from '../framework/PopupView';
import { away } from '../framework/skinParts';
import { ItemBase } from '../widgets/item/ItemBase';
import { UIHelper } from '../widgets/UIHelper';
import { UserWarn } from './UserWarn';
import { WarnDialog } from './WarnDialog';
import type { WarnCallback, WarnContent, WarnOptions, WarnState, WarnText } from './warnOptions';

const there = { visible: true, includeInLayout: true } as const;

const warnFrameSkin = popupSkin(
  'warnFrameSkin',
  { title: '提示', gap: 26 },
  scroller(
    'texts',
    { maxHeight: 640 },
    group(label('warnLabel', { width: 540, textAlign: 'center', size: 24, lineSpacing: 8 })),
  ),
  group('group', away),
  scroller(
    'rewards',
    { maxHeight: 420, ...away },
    gridList('itemList', { itemRenderer: ItemBase, columns: 4, gap: 12 }),
  ),
  checkBox('Check', { label: '本次登录不再提示', ...away }),
  row(
    { gap: 36 },
    button('notBtn', { label: '取消', skinName: 'BlueButtonSkin', minWidth: 190 }),
    button('sureBtn', { label: '确定', minWidth: 190 }),
  ),
).withStates({ sure: { notBtn: away }, Daily: { Check: there }, reward: { rewards: there } });

type Callback = WarnCallback['func'];
const record = (func: Callback, thisObj: unknown): WarnCallback | undefined => (func ? { func, thisObj } : undefined);

/** The parameters that all questions share, after their content. */
type Question = [
  confirm: WarnCallback | undefined,
  cancel: WarnCallback | undefined,
  state: WarnState,
  options: WarnOptions | undefined,
];

/**
 * The dialog that asks before something is done. Windows call `WarnWin.show`; models, which know no windows, use
 * `UserWarn`.
 */
export class WarnWin extends skinned(WarnDialog, warnFrameSkin) {
  /** Text is rich text: names of players go through `escapeMarkup` first. */
  static show(
    text: WarnText,
    confirm?: Callback,
    confirmOwner?: unknown,
    cancel?: Callback,
    cancelOwner?: unknown,
    state?: WarnState,
    options?: WarnOptions,
    _unused?: unknown,
    hasCross?: boolean,
  ): void {
    const [yes, no] = [record(confirm, confirmOwner), record(cancel, cancelOwner)];
    UserWarn.ins().setWarnLabel(text, yes, no, state, options, undefined, hasCross);
  }

  GetGuideTarget(): Record<number, DisplayObject> {
    return { 1: this.sureBtn };
  }

  /** The same, with a box that ends the reminders. */
  static showDaily(
    text: WarnText,
    confirm?: Callback,
    confirmOwner?: unknown,
    cancel?: Callback,
    cancelOwner?: unknown,
    state: WarnState = 'Daily',
    options?: WarnOptions,
    _unused?: unknown,
    hasCross?: boolean,
  ): void {
    WarnWin.show(text, confirm, confirmOwner, cancel, cancelOwner, state, options, undefined, hasCross);
  }

  /** Shows a component instead of text. */
  static ShowContent(
    content: WarnContent,
    confirm?: Callback,
    confirmOwner?: unknown,
    cancel?: Callback,
    cancelOwner?: unknown,
    state?: WarnState,
    options?: WarnOptions,
  ): void {
    const [yes, no] = [record(confirm, confirmOwner), record(cancel, cancelOwner)];
    UserWarn.ins().setWarnContent(content, yes, no, state, options);
  }

  /** Text, and what there is to be won. */
  static showReward(
    text: WarnText,
    confirm?: Callback,
    confirmOwner?: unknown,
    cancel?: Callback,
    cancelOwner?: unknown,
    state?: WarnState,
    options?: WarnOptions,
  ): void {
    const [yes, no] = [record(confirm, confirmOwner), record(cancel, cancelOwner)];
    UserWarn.ins().setshowReward(text, yes, no, state, options);
  }

  override OnOpen(): void {
    super.OnOpen();
    this.commonDialog.notClickMask = true;
    this.AddClick(this.sureBtn, this.confirm);
    this.AddClick(this.notBtn, this.cancel);
    this.AddEvent(UIEvent.CHANGE, this._dontRemind, this, this.Check);
  }

  showLabel(text: WarnText, hasCross: boolean, ...question: Question): void {
    this._fill(...question);
    this.commonDialog.showCloseBtn(hasCross);
    const [, cancel] = question;
    if (!cancel) UIHelper.SetVisible(this.notBtn, false);
    this.showText(text);
  }

  showContent(content: WarnContent, ...question: Question): void {
    this._fill(...question);
    this.group.addChild(typeof content === 'string' ? Object.assign(new Component(), { skinName: content }) : content);
    UIHelper.SetVisible(this.group, true);
    UIHelper.SetVisible(this.texts, false);
  }

  showReward(text: WarnText, ...question: Question): void {
    this._fill(...question);
    const [, , , options] = question;
    this.showText(text);
    this.itemList.dataProvider = options?.reward ?? [];
    if (options?.bHideSureBtn) UIHelper.SetVisible(this.sureBtn, false);
  }

  private _fill(...[confirm, cancel, state, options]: Question): void {
    this.setCallbacks(confirm, cancel, options);
    this.group.removeChildren();
    this.currentState = '';
    this.commonDialog.showCloseBtn(true);
    for (const part of [this.notBtn, this.sureBtn, this.texts]) UIHelper.SetVisible(part, true);
    UIHelper.SetVisible(this.group, false);
    this.currentState = state;
    this.Check.selected = false;
    this.sureBtn.label = options?.btnName || '确定';
    this.notBtn.label = options?.cancal || '取消';
    this.commonDialog.title = options?.title || '提示';
  }

  private _dontRemind(): void {
    GG.DailyModel.HaveTip = !this.Check.selected;
  }
}
