import type { RewardEntry } from '../../core/helpers/Util';
import { GG } from '../../core/registry/GG';
import { StringUtils } from '../../core/text/StringUtils';
import { Color } from '../../ui/widgets/Color';

/** Such as 是否花费100元宝, the number in green. */
export const costText = ({ id, count }: RewardEntry): string =>
  `是否花费${StringUtils.addColor(count, Color.Green)}${GG.GetItem(id)?.name ?? ''}`;

/** What the talents and skills of star souls promise. */
const effect = StringUtils.addColor('10%', Color.Green);
export const soulText = (text = ''): string => StringUtils.format(text, effect);
