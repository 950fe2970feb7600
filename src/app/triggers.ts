import { WorldBossTrigger } from '../boss/world/WorldBossTrigger';
import { FightType } from '../fight/model/constants/FightType';
import { GuildBossTrigger } from '../guild/GuildBossTrigger';
import { registerTrigger } from '../scene/map/MapActivityTriggerBase';
import { BGMZTrigger } from '../scene/models/triggers/BGMZTrigger';
import { GangMapTrigger } from '../scene/models/triggers/GangMapTrigger';
import { NmrqMapTrigger } from '../scene/models/triggers/NmrqMapTrigger';

/** The rules of each kind of activity map. */
export function registerTriggers(): void {
  registerTrigger(FightType.Gang, GangMapTrigger);
  registerTrigger(FightType.GuildBoss, GuildBossTrigger);
  registerTrigger(FightType.WorldBoss, WorldBossTrigger);
  registerTrigger(FightType.BGMZ, BGMZTrigger);
  registerTrigger(FightType.BGMZBoss, BGMZTrigger);
  registerTrigger(FightType.Nmrq, NmrqMapTrigger);
}
