import type { ActNoticeType } from '../../activity/constants/ActNoticeType';
import { Deblocking } from '../../core/deblocking/Deblocking';
import type { MessageDef } from '../../core/events/MessageDef';
import { LocationProperty } from '../../core/host/LocationProperty';
import { GG } from '../../core/registry/GG';
import type { WindowName } from '../../ui/framework/windowNames';
import type { MainFuncButton } from './MainFuncButton';
import { RuleIconBase } from './RuleIconBase';

export type IconClass = new (button: MainFuncButton) => RuleIconBase;

/** When one icon of a main screen is shown, how it looks, and where it leads. */
export interface IconRule {
  /** The timed event that shows and times the icon. Until it begins, a tap asks for patience. */
  event?: ActNoticeType;
  /** Hidden while nothing may cost money. */
  isPaid?: boolean;
  /** The function that must be unlocked. */
  unlock?: number;
  /** The client events after which the answers may be others. Without any the icon changes when the screen opens. */
  updates?: readonly MessageDef[];
  /** Asked after all that stands above. It may set the icon's picture, countdown and `actId`. */
  isShown?: (icon: RuleIconBase, args: readonly unknown[]) => boolean;
  /** Runs on the icon while it is shown. */
  effect?: string | (() => string | undefined);
  /** Above that many of the button's parts. */
  effectDepth?: number;
  /** Opens a window, goes to a go-to id, or does something else. */
  tap?: WindowName | number | ((icon: RuleIconBase) => void);
}

/** Makes the class of each rule, under the same name. */
export function iconClasses<Name extends string>(rules: Readonly<Record<Name, IconRule>>): Record<Name, IconClass> {
  const made = Object.entries<IconRule>(rules).map(([name, rule]) => [name, iconClass(name, rule)]);
  return Object.fromEntries(made) as Record<Name, IconClass>;
}

function iconClass(name: string, rule: IconRule): IconClass {
  const { event = 0, effect, effectDepth = 0 } = rule;
  const named = {
    [name]: class extends RuleIconBase {
      override activityId = event;
      override updateMessage = rule.updates;
      override effZorder = effectDepth;

      checkShowIcon(args: readonly unknown[]): boolean {
        return isAllowed(rule) && (rule.isShown?.(this, args) ?? true);
      }

      override getEffName(): string | undefined {
        return typeof effect === 'function' ? effect() : effect;
      }

      override tapExecute(): void {
        if (event && GG.ActivityModel.CheckIsWaitOpen(event)) GG.UserTips.InfoTip('等待活动开启');
        else follow(rule.tap, this);
      }
    },
  };
  return named[name]!;
}

function isAllowed({ isPaid, unlock, event }: IconRule): boolean {
  if (isPaid && LocationProperty.UnRecharge()) return false;
  if (unlock && !Deblocking.IsDeblocking(unlock)) return false;
  return !event || GG.ActivityModel.CheckIsActivityShowBtn(event);
}

function follow(tap: IconRule['tap'], icon: RuleIconBase): void {
  if (typeof tap === 'string') GG.ViewManager.open(tap);
  else if (typeof tap === 'number') GG.ViewManager.Guide(tap);
  else tap?.(icon);
}
