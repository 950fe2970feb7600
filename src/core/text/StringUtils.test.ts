import { expect, test } from 'vitest';
import { StringUtils } from './StringUtils';

test.each([
  [StringUtils.format('{1}{0}{2}', 'a', 'b'), 'ba{2}'],
  [StringUtils.format('{11}{0}', 'a', 'b'), '{11}a'],
  [StringUtils.format('{0}{1}', '{1}$&', 0), '{1}$&0'],
  [StringUtils.format(undefined, 1), ''],
  [StringUtils.Format('{a}{b}{constructor}', { a: 1, b: null }), '1{b}{constructor}'],
  [StringUtils.Format('{0}-{1}', ['x', 'y']), 'x-y'],
  [StringUtils.Format('{0}{1}{0}', 5), '5{1}5'],
  [StringUtils.FormatS('%d/%s', 0), '0/'],
  [StringUtils.FormatS('%d/%s'), '%d/%s'],
  [StringUtils.FormatS2('%d/%s', 0), '0/%s'],
  [StringUtils.addColor('x'), '|C:0x0&T:x|'],
  [StringUtils.addColor(undefined, 'red'), '|C:red&T:|'],
  [StringUtils.addColorToNumber('攻击12.5%及3'), '攻击|C:0x66d266&T:12.5%|及|C:0x66d266&T:3|'],
  [StringUtils.complementByChar('<u>攻击</u>', 6, '*'), '<u>攻击</u>**'],
  [StringUtils.complementByChar('攻击力量', 6), '攻击力量'],
  [StringUtils.shorten('常山赵子龙将军'), '常山赵子龙将军'],
  [StringUtils.shorten('常山赵子龙大将军'), '常山赵子龙大…'],
  [StringUtils.shorten(undefined), ''],
  [StringUtils.setName('n', 12), 'n.S12'],
  [StringUtils.setName('n', 0), 'n'],
])('%s is %s', (actual, expected) => {
  expect(actual).toBe(expected);
});

test('writes Chinese numerals up to 999', () => {
  const numbers = [0, 10, 15, 20, 21, 100, 105, 110, 120, 123, 999, 1000, -1];
  const texts = '零 十 十五 二十 二十一 一百 一百零五 一百一十 一百二十 一百二十三 九百九十九  '.split(' ');
  expect(numbers.map(StringUtils.numberToChinese)).toEqual(texts);
});

test('counts Chinese characters twice', () => {
  expect(StringUtils.strByteLen('攻击力ab')).toBe(8);
});
