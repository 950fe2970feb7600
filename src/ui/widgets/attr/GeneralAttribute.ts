import { type Attribute, AttributeData } from '../../../core/attr/AttributeData';
import type { Container } from '../../../engine/display/Container';
import type { TextRun } from '../../../engine/text/run';
import { row } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { ItemRenderer } from '../../framework/ItemRenderer';
import { Color } from '../Color';

export const GeneralAttributeSkin = skin(
  'GeneralAttributeSkin',
  { height: 40 },
  row(
    { gap: 8, align: 'center', verticalCenter: 0 },
    image('icon', { width: 32, height: 32 }),
    label('nameLb', { wordWrap: false }),
  ),
);

const { getAttrStrByType: nameOf, toAttValue: textOf } = AttributeData;

const lineColors: Readonly<Record<number, number>> = {
  0: Color.White1Color,
  1: Color.Green,
  2: Color.YellowColor,
  3: 0xfef976,
};

const inColor = (text: string, color: number): TextRun => ({ text, style: { color } });

/** An attribute in a line: icon, name and value. */
export class GeneralAttribute extends skinned(ItemRenderer<Attribute>, GeneralAttributeSkin) {
  protected override dataChanged(): void {
    this.setValue(this.data.type, this.data.value);
  }

  setValue(type: number, value = 0): void {
    this._write(type, `${nameOf(type)} : ${textOf(type, value)}`);
  }

  setValueAll(type: number, value = 0): void {
    this._write(type, `${nameOf(type)}：${textOf(type, value)}`);
  }

  /** Only the name. */
  setType(type: number): void {
    this._write(type, `${nameOf(type)}：`);
  }

  /** As a percentage, whatever the attribute's own way. */
  setPercentValue(type: number, value = 0): void {
    this._write(type, `${nameOf(type)}：${Math.round(value / 100)}%`);
  }

  /** With what comes on top of it, or what it adds to an attribute of another type. */
  SetShowAttr(type: number, value: number, extra?: number, extraType = type): void {
    const runs = [inColor(`${nameOf(type)}：`, Color.YellowColor), inColor(textOf(type, value), Color.White1Color)];
    if (extra) {
      runs.push(inColor('(', Color.White1Color), inColor(`+${textOf(extraType, extra)}`, Color.l_green_2), {
        text: ')',
      });
    }
    this._showIcon(type);
    this.nameLb.textFlow = runs;
  }

  /** What a gem in a slot gives; type -1 is an empty slot. */
  setValueExtIcon(type: number, value = 0, picture = ''): void {
    const isEmpty = type === -1;
    this.icon.source = isEmpty ? '' : picture;
    this.nameLb.textFlow = isEmpty
      ? [inColor('未镶嵌', Color.RedColor)]
      : [inColor(nameOf(type), Color.White1Color), inColor(`+${textOf(type, value)}`, Color.l_green_2)];
  }

  /** A code of 0 to 3, or a colour itself. */
  setValueColor(code: number, isColor = false): void {
    this.nameLb.textColor = isColor ? code : (lineColors[code] ?? Color.White1Color);
  }

  GetAttrNameStr(type: number): string {
    return nameOf(type);
  }

  /** Fills a container with one line for each attribute. */
  static SetAttrGroup(group: Container, attributes: readonly Attribute[]): void {
    group.removeChildren();
    for (const { type, value } of attributes) group.addChild(new GeneralAttribute()).setValue(type, value);
  }

  private _write(type: number, text: string): void {
    this._showIcon(type);
    this.nameLb.text = text;
  }

  private _showIcon(type: number): void {
    this.icon.source = AttributeData.getAttImg(type) || AttributeData.getAttImg(0);
  }
}

export const generalAttribute = part(GeneralAttribute);
