import { bossOf, foeAvatar, foes } from '../campaign';
import { pairs } from '../generals/bonds';
import { idOfGeneral } from '../generals/list';
import type { Sample } from '../types';

const says = (name: string, id: number, content: string, nextId?: number) => ({
  id,
  generalId: idOfGeneral(name),
  name,
  content,
  nextId,
});

/** Lines of stories; each names the next one. Without a speaker it is the player who talks. */
export const StoryDescConfig: Sample<'StoryDescConfig'> = {
  1: says('黄月英', 1, '主公，张宝又在前方山坳里扎下了营寨！', 2),
  2: { id: 2, content: '手下败将，还敢再来？', nextId: 3 },
  3: says('黄月英', 3, '他会使妖法，不可大意。待我等杀散喽啰，便可向他挑战！'),
  11: { id: 11, monsterId: bossOf(3), name: '华雄', content: '想不到……我竟败在无名小卒手下！', nextId: 12 },
  12: says('关羽', 12, '杯中酒尚温。主公，请！'),
};

const [sweep, quake] = [11, 12];
const lines = {
  [sweep]: ['就凭你？', '再来！', '有两下子！'],
  [quake]: ['地……地在动！', '岂有此理！'],
  ...Object.fromEntries(pairs.map(({ skill }) => [skill, ['好厉害的合击！', '以多欺少，算什么好汉！']])),
};

/** Whoever leads an army has something to say to the player's great blows. */
export const BubbleDialogConfig: Sample<'BubbleDialogConfig'> = Object.fromEntries(
  foes.filter(({ rank }) => rank === 3).map((foe) => [foeAvatar(foe), lines]),
);
