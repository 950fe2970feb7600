import { anyOf } from '../goods/luck';

const surnames = [
  ...'赵钱孙李周吴郑王冯陈沈韩杨朱秦许何吕张孔曹严魏陶姜谢邹苏潘葛范彭鲁韦马方袁柳史唐薛雷贺倪汤罗毕郝安常乐于傅',
];
const men = [...'云飞武烈山河远峰铮毅安邦定国虎啸龙城风霆岳恒朗昭'];
const women = [...'婉清若兰芷月如霜凝雪彩霞玉瑶素心晚晴秋水灵珊'];

export const randomName = (sex: number): string => {
  const given = sex === 1 ? women : men;
  return anyOf(surnames) + anyOf(given) + anyOf(given);
};

/** The same number is always the same name. */
export function nameOf(number: number, sex: number): string {
  const given = sex === 1 ? women : men;
  const [first, second] = [(7 * number + 3) % given.length, (11 * number + 8) % (given.length - 1)];
  // Nobody is called the same twice over.
  const last = given[second < first ? second : second + 1]!;
  return surnames[(5 * number) % surnames.length]! + given[first]! + (number % 4 ? last : '');
}

const forbidden = ['管理员', '客服', '系统', 'admin'];

/** The number of the first rule that a name breaks, as role creation and renaming report it; 0 for a good name. */
export function checkName(name: string, isTaken: (name: string) => boolean): number {
  if (!name || isTaken(name)) return 5;
  if (!/^[\p{Script=Han}A-Za-z0-9]+$/u.test(name)) return 6;
  if ([...name].length > 7) return 7;
  if (forbidden.some((word) => name.toLowerCase().includes(word))) return 8;
  return 0;
}
