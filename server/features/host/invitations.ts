import {
  friendTargets,
  InvitationBaseConfig,
  InvitationDailyConfig,
  InvitationFriendConfig,
} from '../../../sample/tables/invitations';
import type { Feature } from '../../game/feature';
import { type Player, perServer, slice } from '../../game/Player';
import { dailySlice } from '../../game/terms';
import type { Actor } from '../../game/World';
import { give } from '../../goods/trade';
import { levelOf } from '../character';
import { eachOf, untaken } from '../mail/rest';

/** `friends` came by the player's link, as ids; `targets` counts the rewards that were taken, by target. */
const invitations = slice('invitations', () => ({
  friends: [] as number[],
  hasPaid: false,
  isFirstTaken: false,
  taken: [] as number[],
  targets: {} as Record<number, number>,
  /** The new player has told whose link brought him. */
  isGuestKnown: false,
}));
const today = dailySlice(
  'invitationsToday',
  () => ({ sent: 0, taken: [] as number[] }),
  untaken('每日邀请奖励', { cs_platform_invite_daily: eachOf(InvitationDailyConfig, (index) => ({ type: 1, index })) }),
);

const { PlayerLevel = 1, FirstInvitationReward, FirstInvitationRechargeId } = InvitationBaseConfig;
/** Seconds after its creation in which a role counts as invited. */
const newcomerSeconds = 60;

const friendsOf = (player: Player): Actor[] =>
  invitations(player).friends.flatMap((id) => player.server.world.findActor(id) ?? []);

const countAt = (player: Player, level: number): number =>
  friendsOf(player).filter((friend) => levelOf(friend) >= level).length;

/** 0 while there is none, 1 when a friend has earned it, 3 when it was paid for, 2 once it was taken. */
function firstAward(player: Player): number {
  const own = invitations(player);
  if (own.isFirstTaken) return 2;
  if (own.hasPaid) return 3;
  return Number(countAt(player, PlayerLevel) > 0);
}

/** A friend's progress earns the reward of a target as often as friends have reached it, up to its limit. */
const earnedOf = (player: Player, { level, count }: (typeof friendTargets)[number]): number =>
  Math.min(count, countAt(player, level));

function describe(player: Player) {
  const own = invitations(player);
  return {
    firstaward: firstAward(player),
    dailycnt: today(player).sent,
    dailyaward: today(player).taken,
    invitecnt: countAt(player, PlayerLevel),
    inviteaward: own.taken,
    friends: friendsOf(player).map((friend) => ({ name: friend.name, level: levelOf(friend), sex: friend.sex })),
    targetaward: friendTargets.map((target) => {
      const { index } = target;
      return { index, count: earnedOf(player, target), award: own.targets[index] ?? 0 };
    }),
  };
}

/** The state that each player was sent last. It changes without his doing when friends level up. */
const told = perServer(() => new WeakMap<Player, string>());

function tell(player: Player): void {
  const news = describe(player);
  told(player.server).set(player, JSON.stringify(news));
  player.push('sc_platform_invite_base', news);
}

/** Takes the reward of a row once, when so many have come. */
function claim(
  player: Player,
  row: { index: number } | undefined,
  reached: number,
  taken: number[],
  reward: Parameters<typeof give>[1] = [],
): boolean {
  if (!row || row.index > reached || taken.includes(row.index)) return false;
  give(player, reward);
  taken.push(row.index);
  return true;
}

/** Rewards for those who bring others into the game. */
export const inviting: Feature = {
  requests: {
    cs_platform_invite_base: tell,

    cs_platform_invite_first(player) {
      const isReady = [1, 3].includes(firstAward(player));
      if (isReady) {
        give(player, FirstInvitationReward);
        invitations(player).isFirstTaken = true;
      }
      return { ret: isReady };
    },

    cs_platform_invite_daily(player, { type = 0, index = 0 }) {
      const own = today(player);
      if (type === 0) {
        own.sent++;
        return { ret: true };
      }
      const row = InvitationDailyConfig[index];
      return { ret: claim(player, row, own.sent, own.taken, row?.dailyreward) };
    },

    cs_platform_invite_friend(player, { index = 0 }) {
      const row = InvitationFriendConfig[index];
      return { ret: claim(player, row, countAt(player, PlayerLevel), invitations(player).taken, row?.reward) };
    },

    cs_platform_invite_target(player, { index = 0 }) {
      const target = friendTargets.find((one) => one.index === index);
      const { targets } = invitations(player);
      const taken = targets[index] ?? 0;
      if (!target || taken >= earnedOf(player, target)) return { ret: false };
      give(player, target.reward);
      targets[index] = taken + 1;
      return { ret: true };
    },

    /**
     * The client only claims to have come by a link: this counts once, for a new role, and the link must name an
     * existing role.
     */
    cs_platform_invite_from(player, { roleid, serverid, accout }) {
      const own = invitations(player);
      const isNew = player.server.time - player.actor.createdAt < newcomerSeconds && !own.isGuestKnown;
      own.isGuestKnown = true;
      const host = player.server.world.findActor(roleid);
      if (!isNew || !host || host.serverId !== serverid || host.account !== accout) return;
      if (host.account !== player.account) invitations({ actor: host }).friends.push(player.actor.id);
    },
  },

  tick(server) {
    for (const player of server.playing) {
      const last = told(server).get(player);
      if (last && last !== JSON.stringify(describe(player))) tell(player);
    }
  },

  newDay: tell,

  /** Buys what the first friend would have earned. */
  paid(player, payId) {
    if (payId !== FirstInvitationRechargeId || firstAward(player)) return false;
    invitations(player).hasPaid = true;
    tell(player);
    return true;
  },

  veteran(player) {
    const own = invitations(player);
    if (own.friends.length) return;
    const others = player.server.world.saved.actors.filter(({ id }) => id !== player.actor.id);
    own.friends.push(...others.slice(0, 5).map(({ id }) => id));
    today(player).sent = 2;
  },
};
