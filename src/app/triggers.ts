import { FightType } from '../battle/constants/FightType';
import { WorldBossTrigger } from '../boss/world/WorldBossTrigger';
import { GuildBossTrigger } from '../guild/GuildBossTrigger';
import { registerTrigger } from '../scene/map/MapActivityTriggerBase';
import { BGMZTrigger } from '../scene/map/triggers/BGMZTrigger';
import { GangMapTrigger } from '../scene/map/triggers/GangMapTrigger';
import { NmrqMapTrigger } from '../scene/map/triggers/NmrqMapTrigger';

/** The rules of each kind of activity map. */
export function registerTriggers(): void {
  registerTrigger(FightType.Gang, GangMapTrigger);
  registerTrigger(FightType.GuildBoss, GuildBossTrigger);
  registerTrigger(FightType.WorldBoss, WorldBossTrigger);
  registerTrigger(FightType.BGMZ, BGMZTrigger);
  registerTrigger(FightType.BGMZBoss, BGMZTrigger);
  registerTrigger(FightType.Nmrq, NmrqMapTrigger);
}
