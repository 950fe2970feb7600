/** What players are measured by for a frame. */
export type Merit = 'level' | 'vip' | 'power' | 'guild' | 'arena' | 'payment';

interface HeadFrame {
  name: string;
  text: string;
  /** How it is won, and from what value on; everybody has one without. */
  merit?: Merit;
  least?: number;
  how: string;
}

/** Frames for the heads of players, by their ids from 0 on. What was won stays. */
export const headFrames: readonly HeadFrame[] = [
  { name: '布衣', text: '初入乱世，谁不是一介布衣。', how: '创建角色即可获得' },
  { name: '破阵', text: '冲锋陷阵者，当以铜环为记。', merit: 'level', least: 30, how: '角色达到30级' },
  { name: '结义', text: '桃园三杯酒，从此不独行。', merit: 'guild', least: 1, how: '加入一个联盟' },
  { name: '名将', text: '威名远播，敌军闻之丧胆，百姓箪食壶浆以迎。', merit: 'level', least: 70, how: '角色达到70级' },
  { name: '贵胄', text: '紫气东来，贵不可言。', merit: 'vip', least: 3, how: 'VIP达到3级' },
  { name: '虎威', text: '虎豹骑中，万里挑一。', merit: 'power', least: 500_000, how: '战力达到50万' },
  { name: '擂主', text: '竞技场前十名的荣耀。', merit: 'arena', least: 10, how: '竞技场历史最高排名进入前10名' },
  { name: '龙鳞', text: '逆鳞不可触，触之者必伏尸千里。', merit: 'payment', least: 200, how: '单笔充值达到200元' },
];
