import type { GameCityPanel } from '../src/hud/city/ui/GameCityPanel';
import { GameMapType } from '../src/scene/constants/GameMapType';
import { GameScene } from '../src/scene/map/GameScene';
import type { TestGame } from './client';

/** Goes to the city and unfolds the icons over it. */
export async function enterCity(game: TestGame): Promise<GameCityPanel> {
  GameScene.SetShowState(GameMapType.MainCity);
  await game.pass(500);
  const city = game.view('GameCityPanel');
  if (!city.topGouond1.visible) await game.tap(city.btnSS);
  return city;
}
