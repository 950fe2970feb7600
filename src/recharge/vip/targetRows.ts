import { rowsOf } from '../../config/tables';
import { Deblocking } from '../../core/deblocking/Deblocking';
import { GG } from '../../core/registry/GG';
import { TargetStatus } from './TargetStatus';
import type { VipTargetRow } from './tables';

/** A target with what the player has done for it. */
export interface VipTargetEntry {
  row: VipTargetRow;
  length: number;
  progress: number;
  status: TargetStatus;
}

/** One of several ways is enough. */
export function isTargetOpen({ Unlockid }: Pick<VipTargetRow, 'Unlockid'>): boolean {
  const ids = typeof Unlockid === 'number' ? [Unlockid] : (Unlockid ?? []);
  return !ids.length || ids.some((id) => Deblocking.Check(id, true));
}

const [first, behind, last] = [-10_000, 100, 10_000];

function weightOf({ row, status }: VipTargetEntry): number {
  if (status === TargetStatus.taken) return row.id + last;
  if (!isTargetOpen(row)) return row.id + behind;
  return status === TargetStatus.reached ? row.id + first : row.id;
}

/** The targets of a type: those with a reward first, those that are done last. */
export function targetsOf(type: number): VipTargetEntry[] {
  const told = new Map(GG.goldSystemModel.getData(type)?.targets.map((target) => [target.id, target]));
  const entries = rowsOf(GG.Config.ArtifactTargetConfig?.[type]).flatMap((row) => {
    const target = told.get(row.id);
    return target ? [{ row, length: row.condition.value, progress: target.progress, status: target.status }] : [];
  });
  return entries.sort((one, other) => weightOf(one) - weightOf(other));
}
