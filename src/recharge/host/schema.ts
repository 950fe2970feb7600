import { type Defined, define, int, ints, list, text } from '../../net/schema';

const records = define({
  sc_platform_award_info_request: { awarddatas: list('platform_award', 0) },
  /** Of a `PlatformAwardType` its `PlatAwardState`. */
  platform_award: { type: int(0), state: int(1) },

  /** Numbers of today's invitations and of the friends who came, with the rewards for them that were taken. */
  sc_platform_invite_base_request: {
    firstaward: int(0),
    dailycnt: int(1),
    dailyaward: ints(2),
    invitecnt: int(3),
    inviteaward: ints(4),
    friends: list('invited_friend', 5),
    targetaward: list('invite_target', 6),
  },
  invited_friend: { name: text(0), level: int(1), sex: int(2) },
  /** How often a target was reached, and how often the reward for it was taken. */
  invite_target: { index: int(0), count: int(1), award: int(2) },
});

declare module '../../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
