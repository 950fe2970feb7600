/*
 * Sets up the bosses of a single server as one SharedBosses and answers the requests about them.
 * Challenges, revivals, purchases and records pass through that object, and what it has to tell
 * comes back through the callbacks given here. Only the reminders are kept in this place, in a
 * slice of each player.
 */
import { publicBosses as bosses, publicFunction } from '../../../sample/dungeons/bosses';
import { PublicBossBaseConfig } from '../../../sample/tables/bosses';
import { FightType } from '../../../src/battle/constants/FightType';
import { GuideIndexDef } from '../../../src/ui/navigation/constants/GuideIndexDef';
import type { Feature } from '../../game/feature';
import { type Player, slice } from '../../game/Player';
import { SharedBosses } from './SharedBosses';

const [off, on] = [0, 1];

/** Of which bosses a player wants to hear when they are back: as flags, and as the bits that his client keeps. */
const reminders = slice('bossReminders', () => ({ flags: bosses.map(() => on), mask: 0 }));

/**
 * The flags stand in the order of bosses and carry no ids, so the position alone says which boss
 * is meant.
 */
const tellReminders = (player: Player) =>
  player.push('sc_public_boss_remind_info', { list: [...reminders(player).flags] });

const shared = new SharedBosses({
  name: 'publicBoss',
  bosses,
  shop: PublicBossBaseConfig,
  theFunction: publicFunction,
  type: FightType.PublicBoss,
  isShared: false,
  paysAbsent: false,
  tellList: (player, bossInfos) => player.push('sc_public_boss_base_list', { bossInfos }),
  tellOne: (player, bossInfo) => player.push('sc_public_boss_update_one', { bossInfo }),
  tellRecord: (player, record) => player.push('sc_public_boss_record_attack', record),
  tellDeath: (player) => player.push('sc_public_boss_challenge_fail'),
  // The mask of reminders travels along with the counts, which is why a change of the mask is
  // answered by sending the counts again.
  tellCounts: (player, { left, recoverAt, bought, revived }) =>
    player.push('sc_public_boss_update_challenge', {
      challengenum: left,
      recovertiem: recoverAt,
      purchasecount: bought,
      reborncount: revived,
      rebornmark: reminders(player).mask,
      totalcount: PublicBossBaseConfig.maxCount,
    }),
  // Place does not matter here, unlike for the cross-server bosses: the list is that of the boss.
  rewardsOf: ({ spoils }) => spoils,
  deed: GuideIndexDef.GUIDE_60030,
});

/** Bosses whom all players of a server fight. */
export const publicBosses: Feature = {
  requests: {
    cs_public_boss_challenge: (player, { id = 0 }) => shared.challenge(player, id),
    // Same way as a plain challenge, with the third argument asking for the revival.
    cs_public_boss_challenge_reborn: (player, { id = 0 }) => shared.challenge(player, id, true),
    cs_public_boss_buy_challenge: (player) => shared.buy(player),
    cs_public_boss_record_attack: (player, { id = 0 }) => shared.tellRecord(player, shared.find(player, id)),
    cs_public_boss_record_kill: (player, { id = 0 }) =>
      player.push('sc_public_boss_record_kill', { killinfos: shared.find(player, id).kept.kills }),

    cs_public_boss_set_remind(player, { id = 0, onoff }) {
      const { boss } = shared.find(player, id);
      // Only 1 switches the reminder on. Any other value, also a missing one, switches it off.
      reminders(player).flags[bosses.indexOf(boss)] = onoff === on ? on : off;
      tellReminders(player);
    },

    cs_public_boss_reborn_mark(player, { rebornmark = 0 }) {
      // Stored as the client sent it and never read here, only sent back as rebornmark.
      reminders(player).mask = rebornmark;
      shared.tellCounts(player);
    },
  },

  enter(player) {
    shared.tellAll(player);
    tellReminders(player);
  },
  // Purchases and revivals begin at 0 again, so the client needs new counts.
  newDay: (player) => shared.tellCounts(player),
  tick: (server) => shared.tick(server),
};
