import { GG } from '../../core/registry/GG';
import type { GeneralSoulRow } from './tables';

/** First the soul of the battles, then those that are activated, the best before the others. */
function weightOf({ id = 0, quality = 0, sortid = 0 }: GeneralSoulRow): number {
  const model = GG.GeneralSoulModel;
  if (model.HasBattle(id)) return sortid - 1_000_000;
  return model.HasGeneralSoulById(id) ? sortid - 1000 * quality : sortid;
}

export const sortSouls = (souls: readonly GeneralSoulRow[]): GeneralSoulRow[] =>
  [...souls].sort((one, other) => weightOf(one) - weightOf(other));
