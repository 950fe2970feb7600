import { GG } from '../../../core/registry/GG';
import { partId, parts } from '../baguaRules';
import type { RingPart } from './BaGuaRing';

/** The parts of a card on the ring, with their levels. */
export function partsOf(type: number): (RingPart | undefined)[] {
  const rows = GG.Config.baguapaiPartConfig?.[type];
  const card = GG.BaGuaPModel.GetBaGuaInfo(type);
  return Array.from({ length: parts }, (_, place) => {
    const id = partId(type, place);
    const row = rows?.[id];
    return row && { picture: row.pic, level: card?.GetAwakeDate(id)?.level ?? 0 };
  });
}
