import { GG } from '../../core/registry/GG';

/** The clips of a halo, above and below who wears it. */
export function haloClips(halo: number): { upSkin: string; downSkin: string } | undefined {
  const row = GG.Config.HaloSkinConfig?.[halo];
  if (!row) return undefined;
  const { pid = '' } = row;
  return row.combination === 1 ? { upSkin: `${pid}_shang`, downSkin: `${pid}_xia` } : { upSkin: '', downSkin: pid };
}

export function guardClip(guard: number): string | undefined {
  const row = GG.Config.GuardSkinConfig?.[guard];
  return row && (row.pid ?? '');
}

/** The clips below and above a player whose formation it is. */
export function formationClips(formation: number): readonly string[] {
  return GG.Config.ArrayBasicsConfig?.[formation]?.scene ?? [];
}
