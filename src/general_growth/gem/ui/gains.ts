import { StringUtils } from '../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { Color } from '../../../ui/widgets/Color';

/** By what carving raises a gem's level, and textures what is its own. */
export const levelGain = '宝石升级属性';
export const ownGain = '宝石特性属性';

/** Such as 宝石升级属性+10%, the gain in green. */
export const gainOf = (name: string, percent: number) =>
  TextFlowMaker.generateTextFlow(`${name}${StringUtils.addColor(`+${percent}%`, Color.Green)}`);
