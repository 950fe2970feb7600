import { action, bool, type Defined, define, int, ints, list, text } from '../net/schema';

const records = define({
  cs_raid_next_map_request: action({}),
  cs_raid_pk_boss_request: action({}),
  sc_raid_chapter_init_info_request: {
    cid: int(0),
    chapterid: int(1),
    killMonsterCount: int(2),
    stageTargetId: int(3),
    nextmap: bool(4),
    sid: int(5),
    bossNeedWave: int(6),
    desc: text(7),
    minunm: int(8),
    maxnum: int(9),
    jbutton: int(10),
    waveMonsterId: list('monster_data', 11),
    monlist: ints(12),
  },
  sc_raid_chapter_wave_data_request: { wave: int(0) },
  /** From when on idle income counts, in server seconds. */
  sc_raid_chapter_drop_times_request: { droptimes: int(0) },
  /** Idle income that was paid. `offlineTime` counts seconds; without it, it was taken on the field. */
  cs_raid_chapter_offline_reward_request: action({}),
  sc_raid_chapter_offline_reward_request: {
    logintime: int(0),
    offlineTime: int(1),
    lvbefore: int(2),
    lvafter: int(3),
    exp: int(4),
    rewards: list('reward_data', 5),
  },
});

declare module '../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
