import { ResDataPath } from '../../assets/ResDataPath';
import { rowsOf } from '../../config/tables';
import { GG } from '../../core/registry/GG';
import type { Chapter } from './tables';

/** The campaign passes through all counties three times. */
const counties = 107;
/** The last county of each region. */
const lastOfRegion = [7, 14, 22, 31, 37, 43, 51, 60, 71, 80, 92, 100, 107];
/** County ids of the three rounds, both ends excluded. */
const rounds = [
  [0, 107],
  [108, 214],
  [215, 321],
] as const;
const stagesOfChapter = 5;

/** The chapter that is played. */
export const currentChapter = (): number => GG.UserFb.chapterId || 1;
export const chapterNow = (): Chapter | undefined => GG.Config.ChapteresRewardConfig?.[currentChapter()];

export const countyOf = (chapter: number): number => chapter % counties || counties;
export const regionOf = (county: number): number => 1 + lastOfRegion.findIndex((last) => last >= county);
/** Which of the chapter's stages it is, from 1. */
export const placeInChapter = (stage: number): number => stage % stagesOfChapter || stagesOfChapter;

/** The chapters of a region in the present round. */
export function chaptersOf(region: number): Chapter[] {
  const chapter = currentChapter();
  const [from, to] = rounds.find(([, last]) => chapter <= last) ?? rounds[2];
  return rowsOf(GG.Config.ChapteresRewardConfig).filter(
    ({ countyid, Stateid }) => countyid > from && countyid < to && Stateid === region,
  );
}

/** Bosses without a name have no face either. */
export const headOfBoss = ({ Avatar }: Chapter): string =>
  Avatar ? ResDataPath.GetPetHeadImgPath(Avatar) : 'ui_fb_BOSStx';

/** Whether the waves before the boss are beaten. */
export const isBossReady = (): boolean => GG.UserFb.killMonsterCount >= GG.UserFb.bossNeedWave;
