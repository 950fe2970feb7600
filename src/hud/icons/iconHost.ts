import { EventState } from '../../activity/ActivityModel';
import { GG } from '../../core/registry/GG';
import { GameServer } from '../../core/time/GameServer';
import { TimerManager } from '../../core/timer/TimerManager';
import type { GameEvent } from '../../engine/base/events';
import type { DisplayObject } from '../../engine/display/DisplayObject';
import type { Group } from '../../engine/ui/Group';
import type { AnySkin } from '../../engine/ui/skin';
import type { TagType } from '../../redpoint/constants/TagType';
import type { BaseView } from '../../ui/framework/BaseView';
import type { IconClass } from './iconRules';
import { MainFuncButton } from './MainFuncButton';
import type { RuleIconBase } from './RuleIconBase';

/** One icon of a screen. */
export interface IconRow {
  /** Decides about the icon; a row without it is left out. */
  cls?: IconClass;
  /** Nothing for rules that choose the picture themselves. */
  icon?: string;
  /** Its red dot, and which of several that the tag has. */
  tag?: TagType;
  param?: string;
  skin?: string | AnySkin;
  /** Given to the rule. */
  id?: number;
}

// biome-ignore lint/suspicious/noExplicitAny: a mixin takes any constructor
type Constructor<T> = new (...args: any[]) => T;

/**
 * For panels that carry icons. They build their groups once, in `initUI`, and call `openIcons` in `OnOpen`. Of a panel
 * that is kept, the icons stay as they are while it is closed.
 */
export function iconHost<B extends Constructor<BaseView>>(base: B) {
  return class IconHost extends base {
    /** By the button. */
    readonly ruleList = new Map<DisplayObject, RuleIconBase>();

    /** Answers the new buttons, in the order of their rows. */
    _addRuleToGroup(group: Group, rows: readonly IconRow[]): MainFuncButton[] {
      return rows.flatMap((row) => (row.cls ? this._addIcon(group, row.cls, row) : []));
    }

    /** Binds what closing has released, and asks every rule in the next frame. */
    openIcons(): void {
      this.addIconRuleEvent();
      this.addRuleEvent();
      this.startUpdateRule();
    }

    override DoClose(): void {
      super.DoClose();
      this.removeRuleEvent();
      for (const rule of this.ruleList.values()) TimerManager.ins().removeAll(rule);
    }

    /** For icons that come while the panel is open. */
    addLateIcons(group: Group, rows: readonly IconRow[]): void {
      for (const button of this._addRuleToGroup(group, rows)) {
        const rule = this.ruleList.get(button)!;
        this._bindIcon(button, rule);
        rule.addEvent();
        rule.update();
      }
    }

    addIconRuleEvent(): void {
      for (const [button, rule] of this.ruleList) this._bindIcon(button, rule);
    }

    _bindIcon(button: DisplayObject, { tar, _redTag_, _param_ }: RuleIconBase): void {
      this.AddClick(button, this.onTap);
      if (_redTag_ && tar.redPoint) this.registerTag(_redTag_, tar.redPoint, _param_);
    }

    addRuleEvent(): void {
      for (const rule of this.ruleList.values()) rule.addEvent();
    }

    removeRuleEvent(): void {
      for (const rule of this.ruleList.values()) rule.removeEvent();
    }

    startUpdateRule(): void {
      TimerManager.ins().doNext(this.updateRules, this);
    }

    updateRules(): void {
      for (const rule of this.ruleList.values()) rule.update();
    }

    onTap({ currentTarget, target }: GameEvent): void {
      const rule = this.ruleList.get(currentTarget as DisplayObject);
      if (rule && isAnnounced(rule.activityId)) GG.UserTips.InfoTip('活动即将开启，请耐心等候');
      else rule?.tapExecute(target as DisplayObject);
    }

    _addIcon(group: Group, cls: IconClass, { skin, icon = '', id, tag, param }: IconRow): MainFuncButton {
      const button = group.addChild(new MainFuncButton(skin));
      button.name = button.icon = icon;
      const rule = new cls(button);
      if (id) rule.setId(id);
      rule._redTag_ = tag;
      rule._param_ = param;
      this.ruleList.set(button, rule);
      return button;
    }
  };
}

function isAnnounced(activityId: number): boolean {
  const event = GG.ActivityModel.activityIconDataList.get(activityId);
  return event?.type === EventState.waiting && event.endtime > GameServer.serverTime;
}
