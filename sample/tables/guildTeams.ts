/*
 * Makes one row per level of the shared team dungeon list, keyed by the level's id, so a level
 * added there gets its row here.
 */
import { levels } from '../dungeons/guildTeams';
import { coins, contribution, ingots, item } from '../entries';
import { guildItems } from '../guild';
import type { Sample } from '../types';

const { timber, iron, banner } = guildItems;

/** Rooms of all team dungeons go by it. */
export const GuildFubenBaseConfig: Sample<'GuildFubenBaseConfig'> = {
  profitCount: 2,
  aotuteam: 10,
  fubenaotu: 50,
  txt: '与盟友并肩闯关，所得物资可用于建设联盟。',
};

/**
 * Both drop lists grow with id: id 3 shows 150 ingots and 3 banners first, then 120 contribution
 * and 4 timber.
 */
export const GuildFubenConfig: Sample<'GuildFubenConfig'> = Object.fromEntries(
  levels.map(({ id, title, needlv, power, boss }) => [
    id,
    {
      id,
      needlv,
      uititle: title,
      bossid: boss,
      firstdropshow: [ingots(50 * id), item(banner, id)],
      dropshow: [contribution(40 * id), item(timber, 1 + id)],
      showItem: [item(timber, 2), item(iron), item(banner), coins(20_000 * id), item(1_001_001)],
      suggest: power,
    },
  ]),
);
