import { ResDataPath } from '../../../assets/ResDataPath';
import type { ThingInfo } from '../../../battle/records/ThingInfo';
import { GeneralConst } from '../../../general/constants/GeneralConst';

/** Shown for who has no picture. */
const UNKNOWN = 'ui_fb_BOSStx';

/** The head of an enemy. */
export function enemyHead({ param }: ThingInfo): string {
  const name = param?.head || param?.icon;
  return name ? ResDataPath.GetPetHeadImgPath(name) : UNKNOWN;
}

export const jobPicture = (kind: number | undefined): string => GeneralConst.JOB_IMG[kind ?? 0] ?? '';

export const levelText = (level: number | undefined): string => `Lv.${level ?? 0}`;
