import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import type { Component } from '../../../engine/ui/Component';

// biome-ignore lint/suspicious/noExplicitAny: a mixin takes any constructor
type Constructor<T> = new (...args: any[]) => T;

const changes = [MessageDef.ITEM_COUNT_CHANGE, MessageDef.CHANGE_CURRENCYS] as const;

/** For widgets that compare a price with what the player has: on screen they write it anew whenever that may change. */
export function followingAmounts<B extends Constructor<Component>>(base: B) {
  return class FollowingAmounts extends base {
    /** Writes the last price once more; nothing where the window itself tells what the player has. */
    protected writeAgain: (() => void) | undefined;

    protected override onAddedToStage(): void {
      super.onAddedToStage();
      for (const event of changes) GG.MessageCenter.addListener(event, this._changed, this);
    }

    protected override onRemovedFromStage(): void {
      super.onRemovedFromStage();
      for (const event of changes) GG.MessageCenter.removeListener(event, this._changed, this);
    }

    _changed(): void {
      this.writeAgain?.();
    }
  };
}
