import type { MessageDef } from '../core/events/MessageDef';
import type { PlayFunTipAtictyType } from '../hud/field/constants/PlayFunTipAtictyType';
import type { Sproto } from '../net/schema';

export type DamageRecord = readonly [rank: number, damages: readonly Sproto['boss_damage'][]];

declare module '../core/events/EventArgs' {
  interface EventArgs {
    [MessageDef.PUBLIC_BOSS_RECORD]: [record: DamageRecord];
    [MessageDef.PUBLIC_BOSS_RECORD_KILL]: [newestFirst: Sproto['public_boss_kill'][]];
    [MessageDef.PUBLIC_BOSS_REBORN]: [id: number | undefined, isShown: boolean];
    [MessageDef.CROSS_PUBLIC_BOSS_UPDATE]: [record: DamageRecord];
    [MessageDef.ANSWER_CHANGE]: [activity: PlayFunTipAtictyType];
    [MessageDef.AUTOFIGHT]: [isOn: boolean];
  }
}
