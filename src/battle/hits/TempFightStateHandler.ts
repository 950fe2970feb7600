import { ActionPlayPriority, FightActionState } from '../constants/actions';
import { ThingType } from '../constants/things';
import { FightDelayUtil } from '../engine/FightDelayUtil';
import { DialogDataManager } from '../records/DialogDataManager';
import type { FightAvatarViewBase } from '../things/FightAvatarViewBase';

const SPEECH = 1000;

/** Monsters that have a line for certain skills say it first and take the hit afterwards. */
export const TempFightStateHandler = {
  /** Answers whether the thing speaks first; `react` comes after that. */
  speak(thing: FightAvatarViewBase, skillId: number, react: () => void): boolean {
    const { data, tempState } = thing;
    const isMonster = data?.type === ThingType.Monster || data?.type === ThingType.Boss;
    if (!isMonster || tempState.isLock || !DialogDataManager.ins().hasBubble(data.avatarId ?? '', skillId))
      return false;
    tempState.isLock = true;
    tempState.state = FightActionState.SuperDam;
    tempState.priority = ActionPlayPriority.Ultimate;
    tempState.speaksOf = skillId;
    const end = () => {
      // Things are pooled: this one may have been reused for someone else since the hit.
      if (thing.data !== data || tempState.speaksOf !== skillId) return;
      tempState.clean();
      react();
    };
    FightDelayUtil.delay(SPEECH, end, tempState);
    return true;
  },
};
