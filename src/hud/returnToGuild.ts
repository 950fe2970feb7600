import { FightType } from '../battle/constants/FightType';
import { GG } from '../core/registry/GG';
import { GameScene } from '../scene/map/GameScene';
import { GameMapChildType } from '../ui/framework/mapHost';

/** Whoever leaves the map of his guild was looking at the guild. */
export function returnToGuild(): void {
  const { ActivityCityModel: model } = GG;
  const hasLeft = GameScene.GetPrevMapType() === GameMapChildType.Activity && !model.isInMap();
  if (hasLeft && model.getPrevMapType() === FightType.Gang) GG.ViewManager.open('GangMainWin');
}
