import type { ActNoticeType } from '../../activity/constants/ActNoticeType';
import { Deblocking } from '../../core/deblocking/Deblocking';
import { LocationProperty } from '../../core/host/LocationProperty';
import { GG } from '../../core/registry/GG';
import type { ViewIndexDef } from '../../ui/navigation/constants/ViewIndexDef';
import { follow, type open } from '../../ui/navigation/Route';
import type { MainFuncButton } from './MainFuncButton';
import { RuleIconBase, untilEnd } from './RuleIconBase';

export interface IconClass {
  new (button: MainFuncButton): RuleIconBase;
  /** False for icons that stay hidden whatever happens. */
  isInUse(): boolean;
}

/** When one icon of a main screen is shown, how it looks, and where it leads. */
export interface IconRule {
  /** The timed event that shows and times the icon. Until it begins, a tap asks for patience. */
  event?: ActNoticeType;
  /** The event has hours of its own: its schedule only counts down. */
  hasOwnHours?: boolean;
  /** Hidden while nothing may cost money. */
  isPaid?: boolean;
  /** The function that must be unlocked. */
  unlock?: number;
  /** Asked last, once the conditions above hold. It may set the icon's picture and `actId`. */
  isShown?: (icon: RuleIconBase) => boolean;
  /** When the offer ends, in server seconds. The icon counts down to it. */
  endTime?: () => number;
  /** Runs on the icon while it is shown. */
  effect?: string | (() => string | undefined);
  /** The effect lies above that many parts of the button; above all of them if nothing is said. */
  effectDepth?: number;
  /** Opens a window, goes to a go-to id, or does something else. */
  tap?: ReturnType<typeof open> | ViewIndexDef | ((icon: RuleIconBase) => unknown);
}

const above = 99;

/** For icons that are ready, but not in use. */
export const never = (): boolean => false;

/** Makes the class of each rule, under the same name. */
export function iconClasses<Name extends string>(rules: Readonly<Record<Name, IconRule>>): Record<Name, IconClass> {
  const made = Object.entries<IconRule>(rules).map(([name, rule]) => [name, iconClass(rule)]);
  return Object.fromEntries(made) as Record<Name, IconClass>;
}

export function iconClass(rule: IconRule) {
  const { event = 0, effect, effectDepth = above, tap } = rule;
  return class extends RuleIconBase {
    static isInUse = (): boolean => isInUse(rule);

    override activityId = event;
    override effZorder = effectDepth;

    checkShowIcon(): boolean {
      const isShown = isOffered(rule, this);
      if (rule.endTime) this.setTime(isShown ? rule.endTime() : 0, untilEnd);
      return isShown;
    }

    override getEffName(): string | undefined {
      return typeof effect === 'function' ? effect() : effect;
    }

    override tapExecute(): void {
      const isEarly = event && !rule.hasOwnHours && GG.ActivityModel.CheckIsWaitOpen(event);
      if (isEarly) GG.UserTips.InfoTip('等待活动开启');
      else if (typeof tap === 'function') tap(this);
      else if (typeof tap === 'number') GG.ViewManager.Guide(tap);
      else if (tap) follow(tap);
    }
  };
}

const isInUse = ({ isPaid, isShown }: IconRule): boolean =>
  isShown !== never && !(isPaid && LocationProperty.UnRecharge());

/** Whether the icon would be shown, as far as its rule decides. */
export function isOffered(rule: IconRule, icon: RuleIconBase): boolean {
  if (!isInUse(rule)) return false;
  if (rule.unlock && !Deblocking.IsDeblocking(rule.unlock)) return false;
  if (rule.event && !rule.hasOwnHours && !GG.ActivityModel.CheckIsActivityShowBtn(rule.event)) return false;
  return rule.isShown?.(icon) ?? true;
}
