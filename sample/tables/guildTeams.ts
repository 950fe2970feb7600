import { levels } from '../dungeons/guildTeams';
import { item, money } from '../entries';
import { guildItems } from '../guild';
import type { Sample } from '../types';

const [gold, ingots, contribution] = [1, 2, 5];
const { timber, iron, banner } = guildItems;

/** Rooms of all team dungeons go by it. */
export const GuildFubenBaseConfig: Sample<'GuildFubenBaseConfig'> = {
  profitCount: 2,
  aotuteam: 10,
  fubenaotu: 50,
  txt: '与盟友并肩闯关，所得物资可用于建设联盟。',
};

export const GuildFubenConfig: Sample<'GuildFubenConfig'> = Object.fromEntries(
  levels.map(({ id, title, needlv, power, boss }) => [
    id,
    {
      id,
      needlv,
      uititle: title,
      bossid: boss,
      firstdropshow: [money(ingots, 50 * id), item(banner, id)],
      dropshow: [money(contribution, 40 * id), item(timber, 1 + id)],
      showItem: [item(timber, 2), item(iron), item(banner), money(gold, 20_000 * id), item(1_001_001)],
      suggest: power,
    },
  ]),
);
