/** The ladder of offices, with their duties; everybody begins without one. */
export const offices: readonly (readonly [name: string, duty: string])[] = [
  ['布衣', '躬耕于野，心怀天下'],
  ['亭长', '守一亭之地，保一方安宁'],
  ['县尉', '巡捕盗贼，整肃一县'],
  ['县令', '治理一县，教化百姓'],
  ['都尉', '统领郡兵，守土有责'],
  ['校尉', '执掌一军，冲锋陷阵'],
  ['太守', '坐镇一郡，军政兼理'],
  ['中郎将', '宿卫宫廷，领兵出征'],
  ['刺史', '巡察一州，惩恶扬善'],
  ['州牧', '总揽一州，割据一方'],
  ['大将军', '号令三军，威震四海'],
  ['丞相', '位极人臣，辅佐天子'],
];
