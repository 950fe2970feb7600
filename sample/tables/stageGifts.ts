/*
 * Lists the gifts for the stages of the god soldier and numbers them by their position. The
 * exported table maps the list, so the order of the gifts alone decides which stage each belongs
 * to.
 */
import type { RewardEntry } from '../../src/core/helpers/Util';
import { coins, ingots, item } from '../entries';
import type { Sample } from '../types';

const [recruiting, elite, refining, breaking, polishing, skillBook] = [
  1001001, 1001010, 200002, 1001002, 200004, 218004,
];

/** What comes with the stages of the god soldier: mostly what takes it further. */
const godSoldier: readonly (readonly RewardEntry[])[] = [
  [item(polishing, 10), coins(20_000)],
  [item(polishing, 20), item(refining, 10), coins(50_000)],
  [item(polishing, 30), item(recruiting, 2), ingots(50)],
  [item(polishing, 40), item(skillBook, 10), ingots(80)],
  [item(polishing, 60), item(recruiting, 5), ingots(100)],
  [item(polishing, 80), item(breaking, 20), ingots(150)],
  [item(polishing, 100), item(elite), ingots(200)],
  [item(polishing, 150), item(skillBook, 30), ingots(300)],
  [item(polishing, 200), item(elite, 2), ingots(500)],
];

/**
 * The key 1 is repeated as the type in its rows.
 */
export const AscendRewardConfig: Sample<'AscendRewardConfig'> = {
  1: godSoldier.map((reward, at) => {
    // The first gift belongs to stage 2, so ids run one behind stages: the ninth gift has id 9 and
    // stage 10.
    const stage = at + 2;
    return { type: 1, id: at + 1, progress: stage, reward, StageText: `神兵达到${stage}阶`, bottonname: '神兵' };
  }),
};
