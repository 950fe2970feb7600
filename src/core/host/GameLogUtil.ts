import { GG } from '../registry/GG';
import { GamePointType } from './GamePointType';
import { LocationProperty } from './LocationProperty';

/** What the host page is told of the player's way through the game. */
export class GameLogUtil {
  static Point(id: number, param?: unknown): void {
    if (LocationProperty.IsGamePointUnOutside()) return;
    LocationProperty.GamePoint({ id, type: GamePointType[id] ?? '', param });
  }

  static UpSetPlayer(): void {
    if (!LocationProperty.HasUpSetPlayerInfo()) return;
    const { level, power } = GG.actorModel;
    const mission = Math.max(0, GG.UserFb.guanqiaID || 0);
    LocationProperty.UpSetPlayerInfo({ level: level || 0, mission, power: power || 0 });
  }
}
