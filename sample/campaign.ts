interface Army {
  /** Its field is a map of that name. */
  map: string;
  land: string;
  /** Their figures are called after the army, with their number behind. */
  figure: string;
  soldiers: readonly [string, string, string];
  /** Each leads a stage of his own; the figures are those of well-known people. */
  bosses: readonly (readonly [name: string, figure: string])[];
}

/** Stage by stage the next army waits on its own land; after the last one they come again, under other leaders. */
const armies: readonly Army[] = [
  {
    map: 'taoyuan',
    land: '桃园',
    figure: 'huangjin',
    soldiers: ['黄巾力士', '黄巾弓手', '黄巾头目'],
    bosses: [
      ['张宝', 'huangjin_boss'],
      ['张梁', 'zhangliang'],
      ['张角', 'zhangjiao'],
      ['波才', 'bocai_boss'],
      ['张曼成', 'zhangmancheng_boss'],
      ['马元义', 'mayuanyi_boss'],
    ],
  },
  {
    map: 'zhulin',
    land: '竹林',
    figure: 'shanzei',
    soldiers: ['山贼', '山贼弓手', '山贼头目'],
    bosses: [
      ['裴元绍', 'peiyuanshao_boss'],
      ['管亥', 'guanhai_boss'],
      ['张燕', 'zhangyan_boss'],
      ['雷薄', 'leibo_boss'],
      ['陈兰', 'chenlan_boss'],
      ['袁术', 'yuanshu'],
    ],
  },
  {
    map: 'qiushan',
    land: '秋山',
    figure: 'xiliang_bing',
    soldiers: ['西凉步卒', '西凉弓手', '西凉校尉'],
    bosses: [
      ['华雄', 'huaxiong'],
      ['李傕', 'lijue'],
      ['董卓', 'dongzhuo'],
      ['牛辅', 'niufu_boss'],
      ['徐荣', 'xurong_boss'],
      ['李儒', 'liru'],
    ],
  },
  {
    map: 'xueling',
    land: '雪岭',
    figure: 'beidi_bing',
    soldiers: ['北地步卒', '北地弓手', '北地校尉'],
    bosses: [
      ['公孙瓒', 'gongsunzan'],
      ['蹋顿', 'tadun_boss'],
      ['轲比能', 'kebineng_boss'],
      ['丘力居', 'qiuliju_boss'],
      ['难楼', 'nanlou_boss'],
      ['素利', 'suli_boss'],
    ],
  },
  {
    map: 'damo',
    land: '大漠',
    figure: 'qiang_bing',
    soldiers: ['羌兵', '羌族弓手', '羌族头领'],
    bosses: [
      ['韩遂', 'hansui'],
      ['郭汜', 'guosi'],
      ['马腾', 'mateng'],
      ['杨秋', 'yangqiu_boss'],
      ['成宜', 'chengyi_boss'],
      ['庞德', 'pangde'],
    ],
  },
  {
    map: 'luzhou',
    land: '芦洲',
    figure: 'shuizei',
    soldiers: ['水贼', '水贼弓手', '水贼头目'],
    bosses: [
      ['严白虎', 'yanbaihu_boss'],
      ['张英', 'zhangying_boss'],
      ['刘表', 'liubiao'],
      ['黄祖', 'huangzu_boss'],
      ['笮融', 'zerong_boss'],
      ['蔡瑁', 'caimao_boss'],
    ],
  },
  {
    map: 'honggu',
    land: '红谷',
    figure: 'yuan_bing',
    soldiers: ['冀州步卒', '冀州弓手', '冀州校尉'],
    bosses: [
      ['颜良', 'yanliang'],
      ['文丑', 'wenchou'],
      ['袁绍', 'yuanshao'],
      ['高览', 'gaolan_boss'],
      ['淳于琼', 'chunyuqiong_boss'],
      ['沮授', 'jushou'],
    ],
  },
  {
    map: 'nanjiang',
    land: '南疆',
    figure: 'nanman_bing',
    soldiers: ['蛮兵', '蛮族弓手', '蛮族勇士'],
    bosses: [
      ['木鹿大王', 'muludawang'],
      ['兀突骨', 'wutugu'],
      ['孟获', 'menghuo'],
      ['金环三结', 'jinhuan_boss'],
      ['董荼那', 'dongtuna_boss'],
      ['祝融', 'zhurong'],
    ],
  },
  {
    map: 'guzhan',
    land: '古战场',
    figure: 'yin_bing',
    soldiers: ['亡卒', '亡卒弓手', '亡魂将'],
    bosses: [
      ['高顺', 'gaoshun'],
      ['纪灵', 'jiling'],
      ['吕布', 'lvbu'],
      ['何进', 'hejin'],
      ['陈宫', 'chengong'],
      ['张绣', 'zhangxiu'],
    ],
  },
  {
    map: 'yueye',
    land: '月野',
    figure: 'daoshi_bing',
    soldiers: ['道童', '术士', '方士'],
    bosses: [
      ['于吉', 'yuji'],
      ['左慈', 'zuoci'],
      ['司马懿', 'simayi'],
      ['张鲁', 'zhanglu'],
      ['司马徽', 'simahui'],
      ['南华老仙', 'nanhua_boss'],
    ],
  },
];

const round = armies.length;
const leaders = armies[0]!.bosses.length;
export const lastStage = round * leaders;

/** Five stages are a chapter; the last one of each is the hardest. */
export const stagesOfChapter = 5;
export const chapterOf = (stage: number): number => Math.ceil(stage / stagesOfChapter);

/**
 * What the boss of a stage asks for. A new player who spends what he wins comes through twenty stages at once; then
 * each stage waits for his next levels. All of them take him a month.
 */
export function demandsOf(stage: number): { level: number; power: number } {
  const chapter = chapterOf(stage);
  const isLast = stage % stagesOfChapter === 0;
  const power = (4400 + 160 * stage ** 1.27) * (isLast ? 1.3 : 1);
  return { level: Math.max(1, 4 * chapter - 4, Math.round(1.4 * stage - 6.4)), power: 10 * Math.round(power / 10) };
}
const armyOf = (stage: number): number => (stage - 1) % round;

/** The scenes of their fields; each has the next number. */
export const fieldOf = (stage: number): number => 1001 + armyOf(stage);
export const fields = armies.map(({ map }, army) => ({ scene: fieldOf(army + 1), map }));

export const landOf = (stage: number): string => armies[armyOf(stage)]!.land;

const soldier = (army: number, rank: number): number => 1001 + 10 * army + rank;
const boss = (army: number, turn: number): number => (army || turn ? 1101 + round * turn + army : 1004);

/** Monster ids of a stage: the soldiers of its waves, and its boss. */
export const soldiersOf = (stage: number): number[] => [0, 1, 2].map((rank) => soldier(armyOf(stage), rank));
export const bossOf = (stage: number): number => boss(armyOf(stage), Math.floor((stage - 1) / round) % leaders);

export interface Foe {
  id: number;
  name: string;
  figure: string;
  /** 0 to 2 for soldiers, 3 for bosses. */
  rank: number;
}

const figures = ['', '_gong', '_tou'];

/** All opponents of the campaign. */
export const foes: readonly Foe[] = armies.flatMap(({ bosses, figure, soldiers }, army) => [
  ...soldiers.map((name, rank) => ({ id: soldier(army, rank), name, figure: figure + figures[rank], rank })),
  ...bosses.map(([name, leader], turn) => ({ id: boss(army, turn), name, figure: leader, rank: 3 })),
]);

/** The name of an opponent's avatar in the table of actions. */
export const foeAvatar = ({ id }: Pick<Foe, 'id'>): number => 19000 + id;
