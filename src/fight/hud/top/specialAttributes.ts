import type { FightType } from '../../../battle/constants/FightType';
import type { ThingInfo } from '../../../battle/records/ThingInfo';
import { type Attribute, AttributeData } from '../../../core/attr/AttributeData';
import { GG } from '../../../core/registry/GG';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import type { DisplayObject } from '../../../engine/display/DisplayObject';
import type { Label } from '../../../engine/ui/Label';

const NAME_COLOR = '0xebc892';

/** The attributes that count most in a kind of battle, by their types. */
export function specialAttributeTypes(type: FightType | undefined): readonly number[] {
  return GG.Config.InstanceBaseConfig?.specAttr?.find(({ fbtype }) => fbtype === type)?.specattr ?? [];
}

/** Writes them into as many labels as there are, and answers what stands there now. */
export function showSpecialAttributes(
  thing: ThingInfo | undefined,
  labels: readonly Label[],
  details: DisplayObject,
): Attribute[] {
  const types = specialAttributeTypes(GG.getFightModel()?.getFightType());
  details.visible = types.length > 0;
  for (const label of labels.slice(types.length)) label.text = '';
  return types.slice(0, labels.length).map((type, index) => {
    const value = thing?.getAttr(type) ?? 0;
    const name = `|C:${NAME_COLOR}&T:${AttributeData.getAttrStrByType(type)}:|`;
    labels[index].textFlow = TextFlowMaker.generateTextFlow(`${name} ${AttributeData.toAttValue(type, value)}`);
    return { type, value };
  });
}
