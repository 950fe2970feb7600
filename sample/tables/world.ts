/*
 * Builds the world map and its chapters from the provinces and the campaign. Chapters are numbered
 * by a county's place in `allCounties`, starting at 1, and both county tables share that number.
 * Reordering the counties therefore moves chapters to other places.
 */
import { bossOf, chapterOf, demandsOf, foeAvatar, foes, lastStage, stagesOfChapter } from '../campaign';
import { kinds } from '../generals/list';
import { allCounties, areaOf, provinces } from '../provinces';
import type { Sample } from '../types';

/** Every chapter is played in a county of its own. */
export const WorldmapConfig: Sample<'WorldmapConfig'> = Object.fromEntries(
  allCounties.map(({ county, province, region }, index) => [
    index + 1,
    { statefid: region, countyname: county, statename: province },
  ]),
);

export const Worldmap2Config: Sample<'Worldmap2Config'> = Object.fromEntries(
  provinces.map(({ counties, flag: [x, y] }, index) => {
    // Pictures count from 1, like the keys, while `areaOf` takes the index from 0.
    const picture = `ui_sjdt_zhou${index + 1}`;
    const area = areaOf(index);
    const row = {
      icon: `${picture}_qi`,
      icon2: `${picture}_qi2`,
      icon3: `${picture}_zhan`,
      icon4: picture,
      coordinate: { x: area.x, y: area.y },
      coordinate2: { x: x - 40, y: y - 30 },
      citynum: stagesOfChapter * counties.length,
    };
    return [index + 1, row];
  }),
);

const leaders = foes.filter(({ rank }) => rank === 3);

/** The campaign's own chapters end with their last boss. Beyond them others wait. */
function leaderOf(chapter: number) {
  // Steps through the leaders by sevens and wraps around: with 10 leaders, chapter 12 would take
  // 84 % 10, the fifth.
  if (chapter > chapterOf(lastStage)) return leaders[(7 * chapter) % leaders.length]!;
  const boss = bossOf(stagesOfChapter * chapter);
  // The boss of a chapter's last stage has to be of rank 3, or nobody is found and the caller
  // throws.
  return leaders.find(({ id }) => id === boss)!;
}

export const ChapteresRewardConfig: Sample<'ChapteresRewardConfig'> = Object.fromEntries(
  allCounties.map(({ county, region }, index) => {
    const chapter = index + 1;
    const leader = leaderOf(chapter);
    const { name, figure } = leader;
    // Leaders who are not among the generals get a common skill.
    const skill = kinds.find((kind) => kind.name === name)?.skill ?? '横扫千军';
    const row = {
      countyid: chapter,
      name: county,
      Stateid: region,
      named: name,
      Avatar: figure,
      level: demandsOf(stagesOfChapter * chapter).level,
      skillname: skill,
      skilldescription: `${name}使出${skill}，重创身前所有敌人。`,
      modelid: foeAvatar(leader),
    };
    return [chapter, row];
  }),
);
