type Argument = string | number | boolean | null | undefined;
type Arguments = readonly (Argument | object)[];

const green = 0x66d266;
const numerals = ['零', '一', '二', '三', '四', '五', '六', '七', '八', '九', '十'];

function fillNumbered(format: string, values: Arguments): string {
  return format.replace(/\{(\d+)\}/g, (whole, index) => String(values[Number(index)] ?? whole));
}

/** The string operations that windows share. Placeholders are all filled in one pass: values are never searched. */
export class StringUtils {
  static IsNullOrEmpty(text: string | null | undefined): text is '' | null | undefined {
    return !text;
  }

  /** Fills "{0}", "{1}" from the arguments, or "{name}" from a single record or list. */
  static Format(format: string, ...values: Arguments): string {
    const [record] = values;
    if (values.length !== 1 || typeof record !== 'object' || record === null) return fillNumbered(format, values);
    const filled = new Map(Object.entries(record));
    return format.replace(/\{([^{}]+)\}/g, (whole, key) => String(filled.get(key) ?? whole));
  }

  static format(format: string | null | undefined, ...values: Arguments): string {
    return format ? fillNumbered(format, values) : '';
  }

  /** Fills "%s" and "%d" in order; a missing argument leaves nothing behind. */
  static FormatS(format: string | null | undefined, ...values: Arguments): string {
    if (!format) return '';
    if (!values.length) return format;
    let next = 0;
    return format.replace(/%[ds]/g, () => String(values[next++] ?? ''));
  }

  /** Fills "%" with any small letter in order; a missing argument leaves its placeholder. */
  static FormatS2(format: string | null | undefined, ...values: Arguments): string {
    if (!format) return '';
    let next = 0;
    return format.replace(/%[a-z]/g, (whole) => String(values[next++] ?? whole));
  }

  /** One colour segment of rich text. */
  static addColor(text: string | number | null | undefined, color: string | number = 0): string {
    const value = typeof color === 'number' ? `0x${color.toString(16)}` : color;
    return `|C:${value}&T:${text ?? ''}|`;
  }

  static addColorToNumber(text: string, color: string | number = green): string {
    return text.replace(/\d+\.?\d*%?/g, (number) => StringUtils.addColor(number, color));
  }

  static numTenToChinese(value: number): string {
    return numerals[value] ?? '';
  }

  /** Chinese numeral of 0 to 999, nothing for other numbers. */
  static numberToChinese(value: number): string {
    if (value <= 10) return StringUtils.numTenToChinese(value);
    if (value >= 1000) return '';
    const hundreds = Math.floor(value / 100);
    const tens = Math.floor(value / 10) % 10;
    const ones = value % 10 ? numerals[value % 10] : '';
    if (!hundreds) return `${tens === 1 ? '' : numerals[tens]}十${ones}`;
    const start = `${numerals[hundreds]}百`;
    if (!tens) return ones ? `${start}零${ones}` : start;
    return `${start}${numerals[tens]}十${ones}`;
  }

  /** Width on screen: Chinese characters count twice. */
  static strByteLen(text: string): number {
    let width = 0;
    for (let i = 0; i < text.length; i++) width += text.charCodeAt(i) < 256 ? 1 : 2;
    return width;
  }

  /** Cuts a name where there is little room. The usual width is the longest name that a player may choose. */
  static shorten(text: string | undefined = '', width = 14): string {
    if (StringUtils.strByteLen(text) <= width) return text;
    const letters = [...text];
    while (StringUtils.strByteLen(letters.join('')) > width - 2) letters.pop();
    return `${letters.join('')}…`;
  }

  /** Fills up to a width, so that columns stand in line. Tags have no width unless `isMarkup` is off. */
  static complementByChar(text: string | number, width: number, fill = ' ', isMarkup = true): string {
    const whole = String(text);
    const seen = isMarkup ? whole.replace(/<[^>]*>/g, '') : whole;
    return whole + fill.repeat(Math.max(0, width - StringUtils.strByteLen(seen)));
  }

  /** Name of a player who may come from another server. */
  static setName(name: string, serverId?: number | string | null): string {
    return serverId ? `${name}.S${serverId}` : name;
  }
}
