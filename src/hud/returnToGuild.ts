import { FightType } from '../battle/constants/FightType';
import { GG } from '../core/registry/GG';
import { GameScene } from '../scene/map/GameScene';
import { GameMapChildType } from '../ui/framework/mapHost';

/** Whoever leaves the map of his guild was looking at the guild. */
export function returnToGuild(): void {
  const wasOnMap = GameScene.GetPrevMapType() === GameMapChildType.Activity;
  if (wasOnMap && GG.ActivityCityModel.getPrevMapType() === FightType.Gang) GG.ViewManager.open('GangMainWin');
}
