import { button } from '../../engine/ui/Button';
import { checkBox } from '../../engine/ui/CheckBox';
import { UIEvent } from '../../engine/ui/events';
import { group, row } from '../../engine/ui/Group';
import { label } from '../../engine/ui/parts';
import { scroller } from '../../engine/ui/Scroller';
import { skinned } from '../../engine/ui/skin';
import { popupSkin } from '../framework/PopupView';
import { away } from '../framework/skinParts';
import { UIHelper } from '../widgets/UIHelper';
import { UserWarn } from './UserWarn';
import { WarnDialog } from './WarnDialog';
import type { CommonWarnOptions, WarnCallback, WarnText } from './warnOptions';

const CommonWarnSkin = popupSkin(
  'CommonWarnSkin',
  { title: '提 示', gap: 26 },
  scroller(
    { maxHeight: 640 },
    group(label('warnLabel', { width: 540, textAlign: 'center', size: 24, lineSpacing: 8 })),
  ),
  checkBox('Check', { label: '不再提示', ...away }),
  row(
    { gap: 36 },
    button('btnCancal', { label: '取消', skinName: 'BlueButtonSkin', minWidth: 190 }),
    button('btnSure', { label: '确定', minWidth: 190 }),
  ),
);

/** Asks, perhaps with a box to tick that belongs to whoever asks. */
export class CommonWarnPanel extends skinned(WarnDialog, CommonWarnSkin) {
  private _flags: Record<string, unknown> | undefined;
  private _flag = '';

  static show(
    text: WarnText,
    confirm?: WarnCallback['func'],
    confirmOwner?: unknown,
    cancel?: WarnCallback['func'],
    cancelOwner?: unknown,
    state = 'normal',
    options?: CommonWarnOptions,
  ): void {
    const no = cancel ? { func: cancel, thisObj: cancelOwner } : undefined;
    UserWarn.ins().setCommonWarnLabel(text, { func: confirm, thisObj: confirmOwner }, no, state, options);
  }

  override OnOpen(): void {
    super.OnOpen();
    this.AddClick(this.btnSure, this.confirm);
    this.AddClick(this.btnCancal, this.cancel);
    this.AddEvent(UIEvent.CHANGE, this._writeFlag, this, this.Check);
  }

  override OnClose(): void {
    super.OnClose();
    this._flags = undefined;
  }

  fill(
    text: WarnText,
    confirm: WarnCallback | undefined,
    cancel: WarnCallback | undefined,
    state: string,
    options: CommonWarnOptions | undefined,
  ): void {
    this.setCallbacks(confirm, cancel);
    this.showText(text);
    // The box of an earlier question must not write for this one.
    this._flags = undefined;
    UIHelper.SetVisible(this.Check, false);
    this.currentState = state;
    this.commonDialog.title = options?.title || '提 示';
    this.btnSure.label = options?.sureName || '确定';
    this.btnCancal.label = options?.cancalName || '取消';
    if (options?.showCheck) this._bind(options);
  }

  private _bind({ checkName, cObj, cName }: CommonWarnOptions): void {
    UIHelper.SetVisible(this.Check, true);
    this.Check.label = checkName || '不再提示';
    this._flags = cObj && cName ? (cObj as Record<string, unknown>) : undefined;
    this._flag = cName ?? '';
    this.Check.selected = Boolean(this._flags?.[this._flag]);
  }

  private _writeFlag(): void {
    const flags = this._flags;
    if (flags && flags[this._flag] !== undefined && flags[this._flag] !== null) flags[this._flag] = this.Check.selected;
  }
}
