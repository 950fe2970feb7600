import { bool, type Defined, define, int, ints, list, text } from '../net/schema';

const records = define({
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
});

declare module '../net/schema' {
  interface Sproto extends Defined<typeof records> {}
}
