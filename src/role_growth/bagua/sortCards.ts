import { GG } from '../../core/registry/GG';
import type { BaguaTypeRow } from './tables';

/** First the battle card, then those that are activated, the best before the others. */
function weightOf({ type, quality, sort }: BaguaTypeRow): number {
  const model = GG.BaGuaPModel;
  if (model.IsBattleId(type)) return sort - 1_000_000;
  return model.IsAwake(type) ? sort - 1000 * quality : sort;
}

export const sortCards = (cards: BaguaTypeRow[]): BaguaTypeRow[] =>
  cards.sort((one, other) => weightOf(one) - weightOf(other));
