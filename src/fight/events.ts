import type { MessageDef } from '../core/events/MessageDef';
import type { PointLike } from '../engine/display/geometry';
import type { FightType } from './model/constants/FightType';

declare module '../core/events/EventArgs' {
  interface EventArgs {
    [MessageDef.FIGHT_SPECIAL_BUFF_ADD]: [id: number];
    [MessageDef.FIGHT_UI_SHOW_HIDE]: [isShown: boolean];
    [MessageDef.GUANQIA_CHANGE]: [result?: number];
    [MessageDef.HANG_PROFIT_PLAY]: [site: PointLike];
    [MessageDef.FIGHT_START]: [type: FightType];
    [MessageDef.FIGHT_END]: [type: FightType, isWin: boolean];
    [MessageDef.FIGHT_SPECIAL_ENTITY_UPDATE]: [handler: number];
  }
}
