import { itemPicture } from '../../../../assets/itemPicture';
import { GG } from '../../../../core/registry/GG';
import type { Image } from '../../../../engine/ui/Image';
import type { Label } from '../../../../engine/ui/Label';
import { progressBar } from '../../../../engine/ui/ProgressBar';
import { image, label } from '../../../../engine/ui/parts';
import { skin } from '../../../../engine/ui/skin';
import { GeneralConst } from '../../../../general/constants/GeneralConst';
import { GeneralKind } from '../../../../shared/general/GeneralKind';
import { type GeneralStarLevel, generalStarLevel } from '../../../../ui/widgets/heads/GeneralStarLevel';
import { type ItemIcon, itemIcon } from '../../../../ui/widgets/item/ItemIcon';

const side = 108;
const icon = { width: side, height: side, x: 0, y: 0 } as const;

export const SiShuiGeneralSkin = skin(
  'SiShuiGeneralSkin',
  { width: side, height: 134 },
  itemIcon('icon', { x: 0, y: 0, scaleX: side / 90, scaleY: side / 90 }),
  image('imgAdd', { source: 'ui_tyzy_jiahao', width: 48, height: 48, x: 30, y: 30 }),
  image('imgCamp', { x: 2, y: 2, width: 34, height: 34 }),
  label('lbLevel', { look: 'number', right: 10, y: 8, wordWrap: false }),
  generalStarLevel('star', { horizontalCenter: 0, y: 74, scaleX: 0.8, scaleY: 0.8 }),
  image('imgMask', { ...icon, source: 'ui_tyzy_hd', alpha: 0.65 }),
  image('imgChosen', { source: 'ui_xzpm_gou', width: 64, height: 52, x: 22, y: 26 }),
  label('lbDead', { text: '阵亡', look: 'title', textColor: 0xff4b3a, horizontalCenter: 0, y: 36, wordWrap: false }),
  progressBar('blood', { left: 2, right: 2, bottom: 4, height: 16 }),
);

interface Card {
  readonly icon: ItemIcon;
  readonly imgCamp: Image;
  readonly lbLevel: Label;
  readonly star: GeneralStarLevel;
}

/** What only some cards show, and only at times. */
export function hideMarks(
  card: { readonly [Part in 'imgMask' | 'imgChosen' | 'lbDead' | 'blood']: { visible: boolean } },
): void {
  for (const mark of [card.imgMask, card.imgChosen, card.lbDead, card.blood]) mark.visible = false;
}

/** One of the player's generals; whoever is unknown leaves the card as it is. */
export function showCard({ icon, imgCamp, lbLevel, star }: Card, id: number): void {
  const general = GG.GeneralModel.GetActPetInfo(id);
  if (!general) return;
  star.StarLv = general.mstar;
  lbLevel.text = general.mLevel;
  imgCamp.source = GeneralConst.HEAD_CAMP_ICON[general.GetCampType() ?? 0] ?? '';
  icon.SetQuality(GeneralKind.GetQuality(general.mPetId));
  icon.setItemImg(itemPicture(GeneralKind.GetItemId(general.mPetId)));
}
