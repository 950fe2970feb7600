import { findPerson } from '../figures/people';

/** Shu, Wu, Wei, the free lords, and who became gods; the numbers of the tables. */
const [Shu, Wu, Wei, Free, Gods] = [1, 2, 3, 4, 5];

/** How somebody fights. */
export type Role = 'blade' | 'spear' | 'bow' | 'mind';

const roles: Readonly<Record<string, Role>> = {
  fan: 'mind',
  staff: 'mind',
  bow: 'bow',
  spear: 'spear',
  sword: 'spear',
};

type Person = readonly [figure: string, name: string, quality: number, skill: string];

/** By camp; their places never change, since their ids follow from them. */
const people: Readonly<Record<number, readonly Person[]>> = {
  [Shu]: [
    ['zhaoyun', '赵云', 6, '七进七出'],
    ['guanyu', '关羽', 6, '温酒斩将'],
    ['zhugeliang', '诸葛亮', 6, '八阵图'],
    ['zhangfei', '张飞', 5, '长坂怒吼'],
    ['liubei', '刘备', 5, '仁德天下'],
    ['machao', '马超', 5, '铁骑冲阵'],
    ['huangzhong', '黄忠', 4, '百步穿杨'],
    ['pangtong', '庞统', 4, '铁索连环'],
    ['jiangwei', '姜维', 4, '继志北伐'],
    ['weiyan', '魏延', 4, '子午奇袭'],
    ['guanping', '关平', 3, '虎父无犬子'],
    ['huangyueying', '黄月英', 3, '木牛流马'],
    ['liaohua', '廖化', 2, '先锋突进'],
    ['zhoucang', '周仓', 2, '扛刀裂地'],
    ['wangping', '王平', 1, '坚守营寨'],
  ],
  [Wu]: [
    ['zhouyu', '周瑜', 6, '火烧赤壁'],
    ['sunquan', '孙权', 5, '坐断东南'],
    ['sunce', '孙策', 5, '小霸王枪'],
    ['luxun', '陆逊', 5, '火烧连营'],
    ['lvmeng', '吕蒙', 4, '白衣渡江'],
    ['taishici', '太史慈', 4, '神射贯日'],
    ['ganning', '甘宁', 4, '百骑劫营'],
    ['sunshangxiang', '孙尚香', 4, '弓腰姬舞'],
    ['xiaoqiao', '小乔', 4, '绕指琴音'],
    ['huanggai', '黄盖', 3, '苦肉计'],
    ['zhoutai', '周泰', 3, '不屈之躯'],
    ['lusu', '鲁肃', 3, '好施仁义'],
    ['dingfeng', '丁奉', 2, '雪夜奋刀'],
    ['panzhang', '潘璋', 2, '伏击截杀'],
    ['jiangqin', '蒋钦', 1, '巡江守卫'],
  ],
  [Wei]: [
    ['simayi', '司马懿', 6, '鬼谋雷动'],
    ['caocao', '曹操', 6, '奸雄霸业'],
    ['guojia', '郭嘉', 5, '十胜遗计'],
    ['zhangliao', '张辽', 5, '威震逍遥津'],
    ['dianwei', '典韦', 5, '古之恶来'],
    ['xiahoudun', '夏侯惇', 4, '拔矢啖睛'],
    ['xuchu', '许褚', 4, '裸衣重击'],
    ['zhenji', '甄姬', 4, '洛神凌波'],
    ['xuhuang', '徐晃', 4, '断粮截道'],
    ['zhanghe', '张郃', 4, '巧变枪阵'],
    ['caoren', '曹仁', 3, '坚守樊城'],
    ['yuejin', '乐进', 3, '先登骁勇'],
    ['lidian', '李典', 2, '儒雅护阵'],
    ['yujin', '于禁', 2, '毅重军威'],
    ['wenpin', '文聘', 1, '镇守江夏'],
  ],
  [Free]: [
    ['lvbu', '吕布', 6, '天下无双'],
    ['diaochan', '貂蝉', 5, '闭月离间'],
    ['zuoci', '左慈', 5, '幻术遁形'],
    ['huatuo', '华佗', 5, '青囊妙手'],
    ['dongzhuo', '董卓', 4, '暴虐践踏'],
    ['zhangjiao', '张角', 4, '黄天雷暴'],
    ['yuanshao', '袁绍', 4, '万箭齐发'],
    ['menghuo', '孟获', 4, '蛮王咆哮'],
    ['zhurong', '祝融', 4, '飞刀烈焰'],
    ['gaoshun', '高顺', 3, '陷阵之志'],
    ['yanliang', '颜良', 3, '河北猛击'],
    ['huaxiong', '华雄', 3, '汜水拦关'],
    ['jiling', '纪灵', 2, '三尖刀法'],
    ['lijue', '李傕', 2, '劫掠长安'],
    ['guosi', '郭汜', 1, '趁乱偷袭'],
  ],
  [Gods]: [
    ['shenlvbu', '神·吕布', 7, '鬼神乱舞'],
    ['shenguanyu', '神·关羽', 7, '武圣降世'],
    ['shenzhaoyun', '神·赵云', 7, '龙魂怒吼'],
    ['shenzhugeliang', '神·诸葛亮', 7, '七星天雷'],
    ['shenzhouyu', '神·周瑜', 7, '业火焚城'],
    ['shensimayi', '神·司马懿', 7, '阴阳鬼谋'],
  ],
};

export interface Kind {
  id: number;
  figure: string;
  name: string;
  camp: number;
  quality: number;
  role: Role;
  /** The name of his own skill. */
  skill: string;
}

/** Everybody who can be won. The camp stands in the second digit of his id. */
export const kinds: readonly Kind[] = Object.entries(people).flatMap(([camp, list]) =>
  list.map(([figure, name, quality, skill], index) => {
    const role = roles[findPerson(figure)?.weapon ?? ''] ?? 'blade';
    return { id: 1001 + 100 * Number(camp) + index, figure, name, camp: Number(camp), quality, role, skill };
  }),
);

export const idOfGeneral = (name: string): number => kinds.find((kind) => kind.name === name)!.id;

/** The stars with which he comes, and the most that he can have: the lesser ones are there to be used up. */
export const firstStar = (quality: number): number => Math.min(5, Math.max(3, quality + 1));
export const lastStar = (quality: number): number => [0, 3, 5, 9, 12, 15, 15, 20][quality]!;

export const avatarOf = (id: number): number => 30_000 + id;

/** His row among the monsters, where he is an opponent. */
export const bossAs = (id: number): number => 4000 + id;
