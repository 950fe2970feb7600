import type { Attribute } from '../../../core/attr/AttributeData';
import { Checker, type Cost } from '../../../core/checks/Checker';
import type { TouchEvent } from '../../../engine/input/touch';
import type { Button } from '../../../engine/ui/Button';
import type { Group } from '../../../engine/ui/Group';
import { BaseView } from '../../framework/BaseView';
import { GeneralAttributeUp2 } from '../attr/GeneralAttributeUp';
import { reuseLines } from '../attr/reuseLines';
import { RoleSendUpgradeData, SendKind } from './RoleSendUpgradeData';

interface AttributeGains {
  curAttrs: readonly Attribute[];
  nextAttrs?: readonly Attribute[] | undefined;
  removeAll?: boolean;
  /** 1: the next list holds the values that will be reached; else it holds the gains themselves. */
  style?: number;
}

/**
 * Base of pages that raise something step by step, and by themselves if the player likes. Set `btns` and `autoBtns`
 * before the base's `OnOpen`; call the base's `UpdateContent` first in your own, at every change that the model tells.
 */
export class BaseAdvancePanel extends BaseView {
  /** Each asks for one step; its place is handed to `SendAdvance`. */
  btns: readonly Button[] = [];
  /** The first starts and stops the automatic steps, any other asks for one of them. */
  autoBtns: readonly Button[] = [];
  private _driver: RoleSendUpgradeData | undefined;

  /** Makes automatic steps possible. The label is that of the first automatic button while it rests. */
  CreateAuto(label: string): void {
    this._driver = new RoleSendUpgradeData(
      (isOn) => {
        const [button] = this.autoBtns;
        if (button) button.label = isOn ? '停止' : label;
      },
      (kind) => this.SendAutoAdvance(kind),
      () => this.GetCost(),
      () => false,
    );
  }

  get isRunning(): boolean {
    return this._driver?.mIsAuto ?? false;
  }

  /** Hook: what a step costs. Nothing costs nothing; an empty list lets no step pass. */
  GetCost(): readonly Cost[] | undefined {
    return [];
  }
  /** Hooks: ask the server for a step. */
  SendAdvance(_index: number): void {}
  SendAutoAdvance(_kind: SendKind): void {}
  /** Hook: the last step is reached, or the player looks at something else. */
  StopAuto(): boolean {
    return false;
  }

  UpdateContent(): void {
    if (!this.isRunning) return;
    if (this.StopAuto()) this._driver?.Stop();
    else this._driver?.Continue();
  }

  override OnOpen(..._args: unknown[]): void {
    for (const button of this.autoBtns) this.AddClick(button, this._tapAuto);
    for (const button of this.btns) this.AddClick(button, this._tap);
  }

  override OnClose(): void {
    this.StopRun();
  }

  /** Ends the automatic steps. */
  StopRun(): void {
    this._driver?.Stop();
  }

  /** Fills a group with the attributes and what the next step adds; lines that are there are used again. */
  SetGroupAttrs(group: Group, { curAttrs, nextAttrs = [], removeAll = false, style }: AttributeGains): void {
    const fill = style === 1 ? GeneralAttributeUp2.setData : GeneralAttributeUp2.setData2;
    reuseLines(group, curAttrs.length, GeneralAttributeUp2, removeAll).forEach((line, index) => {
      fill(line, nextAttrs[index], curAttrs[index]);
    });
  }

  private _tap({ currentTarget }: TouchEvent): void {
    const cost = this.GetCost();
    if (!cost || Checker.Datas(cost, true, true)) this.SendAdvance(this.btns.indexOf(currentTarget as Button));
  }

  private _tapAuto({ currentTarget }: TouchEvent): void {
    if (currentTarget === this.autoBtns[0]) this._driver?.Toggle();
    else this._driver?.SendOnce();
  }
}

export { SendKind };
