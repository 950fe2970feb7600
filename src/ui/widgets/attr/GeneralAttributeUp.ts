import { type Attribute, AttributeData } from '../../../core/attr/AttributeData';
import type { Container } from '../../../engine/display/Container';
import { group, row } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { ItemRenderer } from '../../framework/ItemRenderer';
import { whole } from '../../framework/skinParts';
import { Color } from '../Color';
import { createClip } from '../clips';
import { generalAttribute } from './GeneralAttribute';

export const GeneralAttributeUpSkin = skin(
  'GeneralAttributeUpSkin',
  { width: 300, height: 40 },
  generalAttribute('attr', { left: 0, verticalCenter: 0 }),
  row(
    { gap: 6, align: 'center', right: 0, verticalCenter: 0 },
    image('imgUp', { source: 'tyzy_jiantoulv', width: 24, height: 24, anchorOffsetX: 12, anchorOffsetY: 12 }),
    label('labGain', { textColor: Color.Green, wordWrap: false }),
  ),
  group('gpEffect', { ...whole, touchEnabled: false }),
);

/** An attribute, and how much it rises. */
export class GeneralAttributeUp extends skinned(ItemRenderer, GeneralAttributeUpSkin) {
  /** Shows the old value and the difference to the new one. */
  static setData(line: GeneralAttributeUp, next: Attribute, before?: Attribute): void {
    const value = before?.type === next.type ? before.value : 0;
    const gain = next.value - value;
    line.showGain({ type: next.type, value }, `+${AttributeData.toAttValue(next.type, gain)}`, gain > 0);
  }

  showGain({ type, value }: Attribute, gain: string, isRising: boolean): void {
    this.attr.setValue(type, value);
    this.labGain.text = gain;
    this.imgUp.visible = isRising;
  }

  PlayEffect(): void {
    const clip = this.gpEffect.addChild(createClip());
    clip.x = this.width / 2;
    clip.y = this.height / 2;
    clip.loadUIEft('eff_ui_huodetis11');
  }
}

/** What lists of such lines hold. */
export interface AttributeStep {
  curAttr?: Attribute;
  nextAttr?: Attribute;
  /** The next entry is a gain itself, not the value that will be reached. */
  isRightArr?: boolean;
}

type Maybe = Attribute | undefined;

/** An attribute as it is, and what the next step adds. One of the two may be missing. */
export class GeneralAttributeUp2 extends GeneralAttributeUp {
  /** The second entry is what will be reached. */
  static override setData(line: GeneralAttributeUp, next: Maybe, current?: Attribute): void {
    const now = current ?? { type: next!.type, value: 0 };
    const gain = (next ?? now).value - now.value;
    GeneralAttributeUp2._show(line, now, next ?? now, gain, 0);
  }

  /** The first entry is the gain itself. */
  static setData2(line: GeneralAttributeUp, gain: Maybe, current?: Attribute): void {
    const now = current ?? { type: gain!.type, value: 0 };
    GeneralAttributeUp2._show(line, now, gain ?? now, gain?.value ?? 0, 90);
  }

  /** Pairs the entries of two lists by their places. */
  static HandleAttrsForList(
    current: readonly Attribute[],
    next: readonly Attribute[] = [],
    isRightArr = false,
  ): AttributeStep[] {
    return current.map((curAttr, index) => ({ curAttr, nextAttr: next[index], isRightArr }));
  }

  /** Fills a container with one new line for each current entry. */
  static SetAllAttr(
    container: Container,
    current: readonly Attribute[],
    next: readonly Attribute[] = [],
    isRightArr = false,
  ): void {
    container.removeChildren();
    for (const step of GeneralAttributeUp2.HandleAttrsForList(current, next, isRightArr)) {
      container.addChild(new GeneralAttributeUp2()).data = step;
    }
  }

  protected override dataChanged(): void {
    const { curAttr, nextAttr, isRightArr } = this.data as AttributeStep;
    if (!curAttr && !nextAttr) return;
    if (isRightArr) GeneralAttributeUp2.setData2(this, nextAttr, curAttr);
    else GeneralAttributeUp2.setData(this, nextAttr, curAttr);
  }

  private static _show(line: GeneralAttributeUp, now: Attribute, next: Attribute, gain: number, turn: number): void {
    if (now.type !== next.type) console.log('attrType is not same');
    line.imgUp.rotation = turn;
    line.showGain(now, gain ? AttributeData.toAttValue(next.type, gain) : '', gain > 0);
  }
}

/** An attribute as it is, and what it will be. */
export class GeneralAttributeUp3 extends GeneralAttributeUp {
  static setdata(line: GeneralAttributeUp, current: Attribute, next?: Attribute): void {
    const value = next?.value ?? 0;
    line.showGain(current, value ? String(value) : '', value > 0);
  }

  protected override dataChanged(): void {
    const { curAttr, nextAttr } = this.data as AttributeStep;
    const now = curAttr ?? (nextAttr && { type: nextAttr.type, value: 0 });
    if (now) GeneralAttributeUp3.setdata(this, now, nextAttr);
  }
}
