/*
 * Sets up the bosses of all servers as one SharedBosses and passes requests, arrivals, new days
 * and ticks on to it. The settings say which pushes tell the players of lists, records and counts,
 * and which prizes belong to a place. One request serves both for a challenge and for a revival,
 * told apart by its flag.
 */
import { crossBosses as bosses, crossFunction } from '../../../sample/dungeons/bosses';
import { PublicSpanBossBaseConfig, PublicSpanBossRewardsConfig } from '../../../sample/tables/bosses';
import { FightType } from '../../../src/battle/constants/FightType';
import type { Feature } from '../../game/feature';
import { SharedBosses } from './SharedBosses';

const lastOfFourthBand = 10;

const shared = new SharedBosses({
  name: 'crossBoss',
  bosses,
  shop: PublicSpanBossBaseConfig,
  theFunction: crossFunction,
  type: FightType.CrossPublicBoss,
  isShared: true,
  paysAbsent: true,
  tellList: (player, bossInfos) => player.push('sc_public_cross_boss_list', { bossInfos }),
  tellOne: (player, bossInfo) => player.push('sc_public_cross_boss_update_one', { bossInfo }),
  tellRecord: (player, record) => player.push('sc_public_cross_boss_record_attack', record),
  tellDeath: (player) => player.refuse('挑战失败，BOSS已经死亡'),
  tellCounts: (player, { left, recoverAt, bought, revived }) =>
    player.push('sc_public_cross_boss_base_info', {
      challengenum: left,
      recovertime: recoverAt,
      purchasecount: bought,
      reborncount: revived,
    }),
  rewardsOf({ id }, place) {
    const row = PublicSpanBossRewardsConfig[id]!;
    const { rankingreward1, rankingreward2, rankingreward3, rankingreward4, rankingreward5 } = row;
    // Place 2 takes the second reward, 4 to 10 the fourth, 11 and beyond the fifth. Place 0 looks
    // at index -1, finds nothing, and gets the fifth too.
    const last = place >= 1 && place <= lastOfFourthBand ? rankingreward4 : rankingreward5;
    // The list is copied, so adding to it or taking from it leaves the table as it is.
    return [...([rankingreward1, rankingreward2, rankingreward3][place - 1] ?? last)];
  },
});

const revives = 1;

/** Bosses whom the players of all servers fight. Also those who have gone before he falls get their share. */
export const crossBosses: Feature = {
  requests: {
    // A missing flag, or one other than 1, means a plain challenge.
    cs_public_cross_boss_challenge: (player, { id = 0, flag }) => shared.challenge(player, id, flag === revives),
    cs_public_cross_boss_buy_count: (player) => shared.buy(player),
    cs_public_cross_boss_record_attack: (player, { id = 0 }) => shared.tellRecord(player, shared.find(player, id)),
  },
  enter: (player) => shared.tellAll(player),
  newDay: (player) => shared.tellCounts(player),
  tick: (server) => shared.tick(server),
};
