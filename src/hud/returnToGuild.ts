import { FightType } from '../battle/constants/FightType';
import { GG } from '../core/registry/GG';
import { GameScene } from '../scene/map/GameScene';
import { GameMapChildType } from '../ui/framework/mapHost';

/** Whoever leaves the map of his guild was looking at the guild, unless he had to leave that, too. */
export function returnToGuild(): void {
  const { ActivityCityModel: model } = GG;
  const hasLeft = GameScene.GetPrevMapType() === GameMapChildType.Activity && !model.isInMap();
  const wasAtGuild = hasLeft && model.getPrevMapType() === FightType.Gang;
  if (wasAtGuild && GG.GangModel.HasGang()) GG.ViewManager.open('GangMainWin');
}
