/*
 * Types the arguments that each of these battle and city messages carries, by merging them into
 * the shared EventArgs interface; the dispatch of HANG_PROFIT_PLAY in AvatarDeaHandler, for
 * example, hands over exactly one point.
 */
import type { MessageDef } from '../core/events/MessageDef';
import type { PointLike } from '../engine/display/geometry';
import type { Sproto } from '../net/schema';
import type { FightType } from './constants/FightType';

declare module '../core/events/EventArgs' {
  interface EventArgs {
    [MessageDef.FIGHT_START]: [type: FightType];
    [MessageDef.FIGHT_END]: [type: FightType, isWin: boolean];
    [MessageDef.FIGHT_SPECIAL_ENTITY_UPDATE]: [handler: number];
    [MessageDef.HANG_PROFIT_PLAY]: [site: PointLike];
    [MessageDef.MAIN_CITY_INFO]: [line: number];
    [MessageDef.CITY_BOX_BAR_START]: [box: number];
    [MessageDef.CITY_BOX_SUCCECE]: [rewards: Sproto['reward_data'][]];
  }
}
