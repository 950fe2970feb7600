import { rowList } from '../../../../engine/ui/List';
import { image } from '../../../../engine/ui/parts';
import { scroller } from '../../../../engine/ui/Scroller';
import { pictures } from '../../../../engine/ui/theme';
import { whole } from '../../../../ui/framework/skinParts';
import { ItemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import { type DottedButton, dottedButton } from '../../../../ui/widgets/small/dottedButtons';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import { packWidth } from './GeneralPackPopup';

/** A part of a pack: its rewards, and the button that buys and takes them. */
export const partSize = { width: packWidth, height: 136 } as const;
export const partGround = image({ source: pictures.row, ...whole });
export const partRewards = (y: number) =>
  scroller({ x: 16, y, width: 390, height: 104 }, rowList('rewardList', { itemRenderer: ItemBaseNotName, gap: 10 }));
export const partButton = dottedButton('btnGet', { minWidth: 0, width: 150, right: 16, verticalCenter: 0 });

/** How the button looks: grey ones take no taps. */
export function showAction(button: DottedButton, text: string, isEnabled: boolean, hasReward: boolean): void {
  button.label = text;
  UIHelper.setGray(button, isEnabled);
  UIHelper.ShowRedPoint(button, hasReward);
}
