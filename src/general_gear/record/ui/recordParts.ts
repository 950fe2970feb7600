import type { Attribute } from '../../../core/attr/AttributeData';
import { GG } from '../../../core/registry/GG';
import { StringUtils } from '../../../core/text/StringUtils';
import type { Group } from '../../../engine/ui/Group';
import type { GeneralShowPanel } from '../../../shared/general/GeneralShowPanel';
import type { GeneralTitleComp } from '../../../shared/general/GeneralTitleComp';
import { GeneralAttribute } from '../../../ui/widgets/attr/GeneralAttribute';
import { reuseLines } from '../../../ui/widgets/attr/reuseLines';
import { Color } from '../../../ui/widgets/Color';
import type { MingjiangluInfo } from '../MingjiangluInfo';

export const fullText = StringUtils.addColor('已满级', Color.Red);

/** One line for each attribute, green for what is reached next. */
export function showAttributes(group: Group, attributes: readonly Attribute[], isGreen = false): void {
  reuseLines(group, attributes.length, GeneralAttribute).forEach((line, index) => {
    line.data = attributes[index]!;
    line.setValueColor(isGreen ? 1 : 0);
  });
}

interface Portrait {
  readonly caption: GeneralTitleComp;
  readonly figure: GeneralShowPanel;
}

/** The general of a record, with his name. */
export function showGeneral({ caption, figure }: Portrait, { id }: MingjiangluInfo): void {
  const general = GG.GeneralModel.GetGeneralHandbookInfo(id);
  if (!general) return;
  caption.OnUpdateMJL(general);
  figure.ShowMyGeneral(general);
}
