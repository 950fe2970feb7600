import type { FightType } from '../battle/constants/FightType';
import { GG } from '../core/registry/GG';
import { AutoDoCheckBox } from '../ui/widgets/timing/AutoDoCheckBox';
import { UserFb } from './campaign/UserFb';

/** Asked first by a button that begins a battle. Says so if one is on. */
export function isFighting(): boolean {
  if (!GG.UserFb.IsFighting()) return false;
  GG.UserTips.ErrorTip('在副本中');
  return true;
}

export interface Chain {
  kind: FightType;
  seconds?: number;
  /** What the box says, and what while it counts. */
  texts?: readonly [idle: string, count: string];
  /** Whether the model lets the battles go on: a defeat ends that, a challenge begins it anew. */
  isOn: boolean;
  challenge(): void;
  /** The model lets them go on no more: the player has unticked the box, or left a battle. */
  stop(): void;
}

/**
 * Battles that follow each other without a tap, to be called when their page opens. `CheckAuto` of the box counts down
 * to the next one, whenever the server has told how far the player is; `Stop` ends that when the page closes.
 */
export function armChain(box: AutoDoCheckBox, { kind, seconds = 3, texts, isOn, challenge, stop }: Chain): void {
  const go = () => {
    if (UserFb.CheckFighting()) challenge();
  };
  // Whoever comes for the first time may look around.
  const isKnown = AutoDoCheckBox.recordAuto.has(kind);
  box.SetInfo(kind, seconds, go, (isTapped) => Number(UserFb.CheckFighting(isTapped)), box, texts);
  box.whenStopped = stop;
  if (isOn && isKnown && AutoDoCheckBox.IsAuto(kind)) return;
  stop();
  box.CloseAuto();
}
