/** The ranks of nobility, from 0. */
export const ranks = [
  '布衣',
  '公士',
  '上造',
  '簪袅',
  '不更',
  '大夫',
  '公大夫',
  '公乘',
  '五大夫',
  '左庶长',
  '少上造',
  '大良造',
  '彻侯',
] as const;
