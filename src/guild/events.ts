/*
 * Adds the guild's messages to the shared `EventArgs` interface, giving the arguments that go with
 * each. It holds types only and does nothing at run time.
 */
import type { MessageDef } from '../core/events/MessageDef';
import type { Sproto } from '../net/schema';

declare module '../core/events/EventArgs' {
  interface EventArgs {
    [MessageDef.GANGMAP_AUTO_TASK]: [isOn: boolean];
    [MessageDef.GCLD_RECORD]: [records: Sproto['plunderCity_challenge_data'][]];
    /**
     * Both are city ids, in the order in which `GcldMapPanel._march` takes them.
     */
    [MessageDef.GCLD_MOVE]: [from: number, to: number];
    [MessageDef.LMZB_CITY_INFO]: [city: Sproto['sc_guild_castle_get_info_request']];
    [MessageDef.LMZB_RANK_INFO_1]: [ranking: Sproto['sc_guild_castle_rank_info_request']];
    [MessageDef.LMZB_RANK_INFO_2]: [ranking: Sproto['sc_guild_castle_rank_info_request']];
    /**
     * This one carries a list of skills, the next a single skill.
     */
    [MessageDef.GANG_SKILL_UP]: [skills: readonly Sproto['guild_skill'][]];
    [MessageDef.GANG_SKILL_LEARN_UP]: [skill: Sproto['guild_skill']];
    [MessageDef.GANG_UPDATA_PROTECTOR_INFO]: [protector: Sproto['sc_guild_protector_info_request']];
    [MessageDef.GANG_UPDATA_PROTECTOR_TASK_INFO]: [tasks: Sproto['sc_guild_protector_task_info_request']];
  }
}
