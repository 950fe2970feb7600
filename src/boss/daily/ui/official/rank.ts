import type { OfficialRow } from '../../../../actor/tables';
import { GG } from '../../../../core/registry/GG';
import type { Image } from '../../../../engine/ui/Image';

/** The player's official rank and the next one, as far as there are such. */
export function ranksNow(): { rank: OfficialRow | undefined; next: OfficialRow | undefined } {
  const { lv } = GG.UserPosition;
  const { [lv]: rank, [lv + 1]: next } = GG.Config.officialProConfig ?? {};
  return { rank, next };
}

/** Emblem and title of a rank. */
export function showRank(emblem: Image, title: Image, rank: OfficialRow | undefined): void {
  emblem.source = rank?.show ?? '';
  title.source = rank?.name ?? '';
}

/** The points needed if there is no row for the player's rank. */
const fewPoints = 10;

/** Whether the player has enough points for the next rank; says so if not. */
export function hasPointsForNext(): boolean {
  const { needactive = 0 } = ranksNow().rank ?? { needactive: fewPoints };
  if (GG.UserPosition.actNum >= needactive) return true;
  GG.UserTips.InfoTip('活跃度不足');
  return false;
}
