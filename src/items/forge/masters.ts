import { GG } from '../../core/registry/GG';
import { ForgeType } from '../constants/ForgeType';
import type { ForgeMasterRow } from './tables';

/** What each work of the forge is called. */
export const TYPE_TO_NAME: Readonly<Record<ForgeType, string>> = {
  [ForgeType.BOOST]: '强化',
  [ForgeType.REFINE]: '精炼',
  [ForgeType.GEM]: '镶嵌',
};

/** The next stage of the whole body, if there is one. */
export const nextMaster = (type: ForgeType): ForgeMasterRow | undefined =>
  GG.ForgeModel.GetMasterConfig(type)?.[GG.ForgeModel.GetForgeStageLevel(type) + 1];

/** Whether every slot has the level that the next stage asks for. */
export function isMasterDue(type: ForgeType): boolean {
  const next = nextMaster(type);
  const role = GG.SubRoles.GetRoleData();
  return next !== undefined && role !== undefined && next.level <= role.GetMinEquipIndexAndLevel(type)[1];
}
