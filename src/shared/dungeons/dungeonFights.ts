import type { FightType } from '../../battle/constants/FightType';
import { GG } from '../../core/registry/GG';
import { mayFight } from '../../fight/mayFight';
import { AutoDoCheckBox } from '../../ui/widgets/timing/AutoDoCheckBox';

/** Whether a battle is on; tells the player if so. For buttons that begin a battle. */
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
  /** Whether the model allows automatic battles: a defeat ends them, a challenge allows them again. */
  isOn: boolean;
  challenge(): void;
  /** Ends the automatic battles in the model, since the player has unticked the box or left a battle. */
  stop(): void;
}

/**
 * Sets up automatic battles; call it when their page opens. `CheckAuto` of the box starts the countdown to the next
 * one, after each message about the progress; call `Stop` when the page closes.
 */
export function armChain(box: AutoDoCheckBox, { kind, seconds = 3, texts, isOn, challenge, stop }: Chain): void {
  const go = () => {
    if (mayFight()) challenge();
  };
  // On the first visit nothing starts by itself.
  const isKnown = AutoDoCheckBox.recordAuto.has(kind);
  box.SetInfo(kind, seconds, go, (isTapped) => Number(mayFight(isTapped)), box, texts);
  box.whenStopped = stop;
  if (isOn && isKnown && AutoDoCheckBox.IsAuto(kind)) return;
  stop();
  box.CloseAuto();
}
