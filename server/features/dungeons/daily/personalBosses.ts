import { soldiersOf } from '../../../../sample/campaign';
import { personalBosses as bosses } from '../../../../sample/dungeons/daily';
import { PrivateBossConfig } from '../../../../sample/tables/dailyDungeons';
import { FightType } from '../../../../src/battle/constants/FightType';
import { GuideIndexDef } from '../../../../src/ui/navigation/constants/GuideIndexDef';
import { enterDungeon } from '../../../battle/dungeon';
import { refuseFighters } from '../../../battle/hall';
import type { Feature } from '../../../game/feature';
import { type Player, slice } from '../../../game/Player';
import { dailySlice, nothingOwed } from '../../../game/terms';
import { give } from '../../../goods/trade';
import { levelOf } from '../../character';
import { noteDeed } from '../../deeds';
import { refuseLocked } from '../../functions';
import { dropShield } from '../../shieldGifts';

const theFunction = 44;
const sweep = 1;

/** By boss: victories of today, and of all days. */
const today = dailySlice('personalBosses', (): Record<number, number> => ({}), nothingOwed);
const beaten = slice('personalBossesBeaten', (): Record<number, number> => ({}));

function tell(player: Player): void {
  const list = bosses.map(({ id }) => ({
    fbid: id,
    daycount: today(player)[id] ?? 0,
    count: beaten(player)[id] ?? 0,
  }));
  player.push('sc_private_boss_info', { list });
}

const addOne = (counts: Record<number, number>, id: number): void => {
  counts[id] = (counts[id] ?? 0) + 1;
};

/** Bosses for one player alone: fought until they are beaten, swept from then on. */
export const personalBosses: Feature = {
  requests: {
    cs_private_boss_challenge(player, { type, fbid = 0 }) {
      const boss = bosses.find(({ id }) => id === fbid);
      if (!boss) return player.refuse('没有这个首领');
      refuseFighters(player);
      refuseLocked(player, theFunction);
      if (levelOf(player.actor) < boss.level) player.refuse(`${boss.level}级可挑战`);
      if ((today(player)[fbid] ?? 0) >= PrivateBossConfig[fbid]!.freeCount) player.refuse('挑战次数不足');
      if (type === sweep) {
        if (!beaten(player)[fbid]) player.refuse('尚未击败，无法扫荡');
        noteDeed(player, GuideIndexDef.GUIDE_60020);
        give(player, boss.reward);
        addOne(today(player), fbid);
        addOne(beaten(player), fbid);
        tell(player);
        return;
      }
      const day = today(player);
      enterDungeon(player, {
        type: FightType.MyBoss,
        instance: boss.instance,
        scene: boss.ground,
        foes: [{ monsters: [boss.boss, ...soldiersOf(boss.stage).slice(0, 2)], power: boss.power, level: boss.level }],
        end(_, isWin) {
          noteDeed(player, GuideIndexDef.GUIDE_60020);
          if (isWin) {
            addOne(day, fbid);
            addOne(beaten(player), fbid);
            dropShield(player);
          }
          tell(player);
          return { rewards: isWin ? boss.reward : [] };
        },
      });
    },
  },

  enter: tell,
  newDay: tell,

  veteran(player) {
    Object.assign(beaten(player), { 1: 12, 2: 8, 3: 3 });
  },
};
