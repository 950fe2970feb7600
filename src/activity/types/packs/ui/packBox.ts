/*
 * Builds the box that presents a pack and fills it. The builder places the rewards, the tip and
 * the button at fixed distances below `top`, so 36 puts them at 36, 166 and 218. `showPack` then
 * writes a pack into any view that has those parts.
 */
import { TextFlowMaker } from '../../../../core/text/TextFlowMaker';
import { group } from '../../../../engine/ui/Group';
import type { Image } from '../../../../engine/ui/Image';
import type { Label } from '../../../../engine/ui/Label';
import { type List, rowList } from '../../../../engine/ui/List';
import { image, label } from '../../../../engine/ui/parts';
import type { SkinNode } from '../../../../engine/ui/skin';
import { whole } from '../../../../ui/framework/skinParts';
import { ItemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import { type DottedButton, dottedButton } from '../../../../ui/widgets/small/dottedButtons';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import type { ActivityType1Data, PackRow } from '../ActivityType1Data';
import { actionOf, tipOf } from './packOffer';

/**
 * The parts `showPack` writes to; a panel and a popup both fit, as long as their skins contain a
 * `packBox`.
 */
interface PackView {
  readonly imgPack: Image;
  readonly rewards: List;
  readonly lbTip: Label;
  readonly btnAct: DottedButton;
}

/** A pack that pays back: its contents from `top` on, below what heads it. */
export const packBox = <C extends SkinNode[]>(place: object, top: number, ...heading: C) =>
  group(
    place,
    image('imgPack', whole),
    ...heading,
    rowList('rewards', { itemRenderer: ItemBaseNotName, gap: 12, horizontalCenter: 0, y: top }),
    label('lbTip', { left: 28, right: 28, y: top + 130, textAlign: 'center' }),
    dottedButton('btnAct', { horizontalCenter: 0, y: top + 182, width: 220 }),
  );

export function showPack(view: PackView, activity: ActivityType1Data, pack: PackRow): void {
  const { imgPack, rewards, lbTip, btnAct } = view;
  const { index, pid, reward } = pack;
  imgPack.source = pid;
  rewards.dataProvider = reward;
  lbTip.textFlow = TextFlowMaker.generateTextFlow(tipOf(activity, pack));
  btnAct.label = actionOf(activity, pack);
  // `HasReward` is true while the pack has yet to pay back, bought or not. After that there is
  // nothing left to do, so the tip and the button go together.
  lbTip.visible = btnAct.visible = activity.HasReward(index);
  // The dot marks a payback that can be taken, so it needs the purchase as well as the progress.
  // Its place on the button means it disappears with it.
  UIHelper.ShowRedPoint(btnAct, activity.IsBuy(index) && activity.GetRecordByIndex(index));
}
