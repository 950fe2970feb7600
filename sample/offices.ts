/** The ladder of offices; everybody begins without one. */
export const offices = [
  '布衣',
  '亭长',
  '县尉',
  '县令',
  '都尉',
  '校尉',
  '太守',
  '中郎将',
  '刺史',
  '州牧',
  '大将军',
  '丞相',
];
