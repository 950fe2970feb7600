/*
 * Gives result rows a common frame and a common way to fill it. resultSideSkin puts the caller's
 * own parts after the background, head and name, and showSide later fills those three on a
 * component made with such a skin. What the caller added stays the caller's to fill.
 */
import type { Image } from '../../../engine/ui/Image';
import type { Label } from '../../../engine/ui/Label';
import { image, label } from '../../../engine/ui/parts';
import { type PartsOf, type Skin, type SkinNode, skin } from '../../../engine/ui/skin';
import { type PlayerHeadItem, playerHeadItem } from '../../../shared/player/PlayerHeadItem';
import { whole } from '../../../ui/framework/skinParts';
import { UIHelper } from '../../../ui/widgets/UIHelper';

/**
 * These names must match those given to the parts in resultSideSkin. The cast there goes through
 * unknown, so the compiler won't notice if they drift apart.
 */
interface SideParts {
  headBg: Image;
  head: PlayerHeadItem;
  lbName: Label;
}

/** One side of a match's result: head and name, and beside them what the match has changed. */
export function resultSideSkin<C extends SkinNode[]>(name: string, ...content: C): Skin<SideParts & PartsOf<C>> {
  return skin(
    name,
    { width: 640, height: 116 },
    image('headBg', { source: 'ui_wszb_jieguo', ...whole }),
    playerHeadItem('head', { x: 16, verticalCenter: 0, scaleX: 0.9, scaleY: 0.9 }),
    label('lbName', { look: 'heading', x: 120, y: 24, maxWidth: 250, wordWrap: false }),
    ...content,
  ) as unknown as Skin<SideParts & PartsOf<C>>;
}

/** Whoever has lost is grey. */
export function showSide({ headBg, head, lbName }: SideParts, isWinner: boolean, name: string, sex: number): void {
  lbName.text = name;
  head.SetHeadIcon(sex);
  head.SetHeadGray(!isWinner);
  UIHelper.SetGrayFilter(headBg, !isWinner);
}
