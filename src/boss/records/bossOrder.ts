import { GG } from '../../core/registry/GG';

/** What every boss of a list answers. */
export interface IBossInfo {
  readonly id: number;
  GetConfig(): object | undefined;
}

/** First those whom the player can fight, then the fallen ones, then those above his level; each by id. */
export function bossWeight(id: number, level: number, isDead: boolean): number {
  if (GG.actorModel.level < level) return 10000 * id;
  return isDead ? 1000 * id : id;
}
