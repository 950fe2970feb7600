import type { FightActionInfo } from '../../battle/actions/FightActionInfo';
import type { FightActionManager } from '../../battle/actions/FightActionManager';
import type { FightInfo } from '../../battle/actions/FightInfo';

export interface FollowView {
  getActionId(): string;
  play(key: string): void;
  destory(): void;
}

/** The effects that go with what someone does. Those that go with his next action, too, stay. */
export class FollowEffects<Effect extends FollowView> {
  /** By their place in the list of the action; nothing for an effect that is not known. */
  readonly list: (Effect | undefined)[] = [];

  constructor(private readonly _create: (actionSet: FightInfo) => Effect) {}

  show(action: FightActionInfo | undefined, actions: FightActionManager): void {
    const wanted = action?.followEfts ?? [];
    for (const effect of this.list.splice(wanted.length)) effect?.destory();
    wanted.forEach(({ actionId, actionKey }, index) => {
      const actionSet = actions.getPlayerFightInfo(actionId);
      if (this.list[index]?.getActionId() !== actionSet?.id) {
        this.list[index]?.destory();
        this.list[index] = actionSet && this._create(actionSet);
      }
      this.list[index]?.play(actionKey);
    });
  }

  destory(): void {
    for (const effect of this.list.splice(0)) effect?.destory();
  }
}
