/** The painted city is so large; high pages show more of it above and below. */
export const cityWidth = 1972;
export const cityHeight = 1720;

/** Pictures of its buildings: their size, and where the house stands in them. */
export const buildingSize = { width: 340, height: 330 };
export const buildingFoot = { x: 170, y: 300 };

interface Place {
  id: number;
  /** The name on its plate, and that of its pictures. */
  name: string;
  model: string;
  /** Where it stands. */
  x: number;
  y: number;
  /** The function to which it leads, and the go-to id. */
  openid?: number;
  jumpview: number;
}

/** The plates of the back row show just beneath the many icons of the first days. */
const [back, front] = [890, 1086];

/** From what concerns everybody, in the middle, to what comes later. */
export const buildings: readonly Place[] = [
  { id: 1, name: '征战', model: 'zhengzhan', x: 1050, y: back, openid: 36, jumpview: 60060 },
  { id: 2, name: '排行榜', model: 'paihang', x: 1440, y: back, jumpview: 260001 },
  { id: 3, name: '竞技场', model: 'jingji', x: 1240, y: front, openid: 42, jumpview: 1033 },
  { id: 4, name: '跨服战场', model: 'kuafu', x: 1800, y: back, openid: 43, jumpview: 1042 },
  { id: 5, name: '副本', model: 'fuben', x: 850, y: front, openid: 35, jumpview: 1005 },
  { id: 6, name: '逛街', model: 'jieshi', x: 290, y: back, jumpview: 2005 },
  { id: 7, name: '首领', model: 'shouling', x: 670, y: back, openid: 44, jumpview: 1029 },
  { id: 8, name: '招贤馆', model: 'zhaoxian', x: 470, y: front, jumpview: 1052 },
  { id: 9, name: '点将台', model: 'dianjiang', x: 1630, y: front, jumpview: 10060 },
  { id: 10, name: '联盟营地', model: 'lianmeng', x: 130, y: front, jumpview: 1060 },
];

/** People who work there, between the houses, by the names of their figures. */
export const citizens: readonly (Omit<Place, 'model'> & { figure: string })[] = [
  { id: 101, name: '坐骑', figure: 'machao', x: 302, y: front - 16, jumpview: 210006 },
  { id: 102, name: '时装', figure: 'diaochan', x: 660, y: front - 16, jumpview: 70002 },
  { id: 103, name: '锻造', figure: 'huangyueying', x: 1045, y: front - 16, jumpview: 1053 },
  { id: 104, name: '称号', figure: 'lusu', x: 1435, y: front - 16, jumpview: 70001 },
  { id: 105, name: '商铺', figure: 'xiaoqiao', x: 1840, y: front - 16, jumpview: 120001 },
];
