import type { TextRun } from '../../../engine/text/run';
import { Color } from '../Color';

/** What the player has over what is needed, in the colour that tells whether it is enough. */
export function ownedOverNeeded(
  owned: number | string,
  needed: number | string,
  isEnough = owned >= needed,
  enough: number = Color.GreenColor1,
  tooFew: number = Color.RedColor1,
): TextRun[] {
  return [{ text: String(owned), style: { color: isEnough ? enough : tooFew } }, { text: `/${needed}` }];
}
