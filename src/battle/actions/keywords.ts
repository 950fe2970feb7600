/*
 * Turns the words of the action and emitter tables into the enum values that the fight works with.
 * One generic `reader` is bound to each of the four word lists, so all of them treat letter case,
 * plain numbers and unknown words alike: 'FUKONG' and 'fukong' both give `Floating`.
 */
import { FightActionState } from '../constants/actions';
import { EmitterSendType, EmitterType, FightTriggerType } from '../constants/battle';

/** The words that the tables of actions and emitters use, in lower case. */
const triggerTypes: Record<string, FightTriggerType> = {
  wu: FightTriggerType.None,
  jitui: FightTriggerType.BeatBack,
  fukong: FightTriggerType.Floating,
  bofang: FightTriggerType.PlaySpeed,
  tujin: FightTriggerType.Advance,
  heiping: FightTriggerType.BlackScreen,
  shanghai: FightTriggerType.Hurt,
  xiyin: FightTriggerType.Gravitation,
  pudao: FightTriggerType.FlopDown,
  douping: FightTriggerType.Shaking,
  buff: FightTriggerType.Buff,
};

const states: Record<string, FightActionState> = {
  pu: FightActionState.Normal,
  ba: FightActionState.Dam,
  po: FightActionState.Broken,
  chaoba: FightActionState.SuperDam,
  wudi: FightActionState.Invincible,
};

const emitters: Record<string, EmitterType> = {
  pingshe: EmitterType.Shot,
  rockfall: EmitterType.Rockfall,
  potshot: EmitterType.Potshot,
};

const sendTypes: Record<string, EmitterSendType> = {
  yun: EmitterSendType.Uniform,
  jia: EmitterSendType.Accelerate,
  jan: EmitterSendType.Deceleration,
};

/** A number stands for itself, an unknown word for 0. */
const reader =
  <T extends number>(words: Record<string, T>) =>
  (value: string | number | undefined): T => {
    // Numbers pass through unchecked, even if the enum has no such member.
    if (typeof value === 'number') return value as T;
    // Only own keys count. A plain index would also find inherited members, so the word
    // 'constructor' would yield a function instead of 0.
    const key = value?.toLowerCase() ?? '';
    return Object.hasOwn(words, key) ? words[key] : (0 as T);
  };

export const readTriggerType = reader(triggerTypes);
export const readState = reader(states);
export const readEmitterType = reader(emitters);
export const readSendType = reader(sendTypes);
