/*
 * Adds the argument lists of item events to the shared `EventArgs` interface, purely as types with
 * no effect at run time.
 */
import type { MessageDef } from '../core/events/MessageDef';
import type { Sproto } from '../net/schema';
import type { ItemData } from '../shared/items/ItemData';

declare module '../core/events/EventArgs' {
  interface EventArgs {
    [MessageDef.PET_EXLUEQUIP_STUNT_USER]: [skill: number | undefined];
    [MessageDef.PET_EXLUEQUIP_STUNT_UPLV]: [skill: { id?: number } | undefined];
    [MessageDef.BAG_JXITEMADD]: [star: ItemData];
    [MessageDef.BAG_ITEM_COUNT_CHANGE]: [isNearlyFull: boolean];
    [MessageDef.BAG_WILL_FULL]: [isNearlyFull: boolean];
    [MessageDef.FORGE_UPDATE]: [type: number];
    /**
     * The reply is optional because `ForgeModel` sends this event with one after a hero item is
     * composed, and without one after other recipes.
     */
    [MessageDef.COM_UPDATE]: [reply?: Sproto['cs_compound_hero_item_response']];
    [MessageDef.BAG_SMALTARRS]: [candidates: readonly ItemData[]];
    [MessageDef.BAG_SMALTARRS_LENGTH]: [placed: number];
    [MessageDef.BAG_SMALTARR]: [chosen: readonly ItemData[]];
  }
}
