import { group } from '../../../../engine/ui/Group';
import { image, label } from '../../../../engine/ui/parts';
import { type SkinNode, skin } from '../../../../engine/ui/skin';
import { dottedButton } from '../../../../ui/widgets/small/dottedButtons';

/** A picture as large as the page has room, and the way to what it promises. */
export const promotionSkin = <C extends SkinNode[]>(name: string, ...content: C) =>
  skin(
    name,
    { width: 720, height: 1070, touchEnabled: false, touchThrough: true },
    image('imgBg', { width: 720, horizontalCenter: 0, top: 0, bottom: 132 }),
    label('lbTime', { size: 20, textColor: 0xe8dfd5, horizontalCenter: 0, bottom: 100, wordWrap: false }),
    dottedButton('btnGo', { width: 260, height: 76, horizontalCenter: 0, bottom: 14 }),
    group(
      { width: 720, horizontalCenter: 0, top: 0, bottom: 132, touchEnabled: false, touchThrough: true },
      ...content,
    ),
  );
