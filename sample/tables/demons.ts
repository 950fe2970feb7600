/*
 * Builds a row for each demon stage, with its leader, the demon of its chapter and its rewards.
 * Coins and lessons follow the demand of the stage, while other rewards follow its chapter or id.
 */
import { chapterOf, chapters, demandOf, leaderOf, sectionOf, stages } from '../dungeons/demons';
import { coins, ingots, item, lessons } from '../entries';
import { idOfGeneral } from '../generals/list';
import type { Sample } from '../types';

const [breakthrough, recruits, chest, pouch] = [1_001_002, 1_001_001, 200_019, 200_018];

/**
 * Chapters count from 1. The first two characters of a chapter's title are dropped, and the rest
 * has to be the name of a general.
 */
const demon = (chapter: number): number => idOfGeneral(chapters[chapter - 1]!.slice(2));

export const tfmjConfig: Sample<'tfmjConfig'> = Object.fromEntries(
  stages.map((id) => {
    const [chapterid, sectionid] = [chapterOf(id), sectionOf(id)];
    // A demand of 5000 is worth 5: 10,000 coins at first, then 3000 coins and 1500 lessons a day.
    const worth = demandOf(id) / 1000;
    return [
      id,
      {
        id,
        chapterid,
        sectionid,
        name: `${chapters[chapterid - 1]}·第${sectionid}关`,
        monsterid: leaderOf(id),
        monsterid2: demon(chapterid),
        firstreward: [item(chest), item(recruits, 2), coins(2000 * worth)],
        perdayreward: [item(breakthrough, 1 + chapterid), coins(600 * worth), lessons(300 * worth)],
        showdrop: [item(pouch), item(breakthrough), item(recruits)],
        firstreward2: [ingots(50 + 10 * id), item(chest, chapterid)],
      },
    ];
  }),
);

export const tfmjShowConfig: Sample<'tfmjShowConfig'> = Object.fromEntries(
  chapters.map((_, at) => [at + 1, { chapterid: at + 1 }]),
);

export const tfmjBaseConfig: Sample<'tfmjBaseConfig'> = { assisttimes: 5 };
