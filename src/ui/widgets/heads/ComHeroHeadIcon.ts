/*
 * Gives the shared logic of HeroHead two looks: a tall one with name and position, and a square
 * one without them. HeroHead looks up the general and calls the hooks here for whatever a skin
 * adds. Its ShowKind first fills name and stars, then shows the parts, and last sets the position.
 */
import { group } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { GeneralConst } from '../../../general/constants/GeneralConst';
import { whole } from '../../framework/skinParts';
import { generalStarLevel } from './GeneralStarLevel';
import { groupOf, HeroHead } from './HeroHead';

/**
 * Later parts lie over earlier ones, so the frame imgBg covers the edges of the head, and the mask
 * and the tick come last. HeroHead reaches its parts by these names.
 */
const HeroHeadSkin = skin(
  'HeroHeadSkin',
  { width: 112, height: 142 },
  image('imgBottom', { ...whole, bottom: 30 }),
  image('imgHead', { left: 6, right: 6, top: 6, height: 100 }),
  image('imgBg', whole),
  image('imgCamp', { left: 2, top: 2, width: 32, height: 32 }),
  group({ right: 8, top: 66 }, label('labLevel', { look: 'number' })),
  generalStarLevel('star', { horizontalCenter: 0, top: 86, scaleX: 0.8, scaleY: 0.8 }),
  group(
    { left: 4, right: 4, bottom: 6, height: 24 },
    label('labName', { look: 'number', horizontalCenter: 0, verticalCenter: 0, wordWrap: false }),
  ),
  image('imgPos', { right: 2, top: 2, width: 32, height: 32 }),
  image('imgMask', { ...whole, source: 'ui_tyzy_hd', alpha: 0.55, visible: false }),
  image('imgChoose', { source: 'ui_xzpm_gou', horizontalCenter: 0, verticalCenter: -14, visible: false }),
);

/** The head of a general with its name and its place in the formation. */
export class ComHeroHeadIcon extends skinned(HeroHead, HeroHeadSkin) {
  /**
   * Independent of the general shown: IsShowHeroInfo touches neither this mask nor the tick.
   */
  SetImgMaskVisible(isVisible: boolean): void {
    this.imgMask.visible = isVisible;
  }

  SetImgChooseVisible(isVisible: boolean): void {
    this.imgChoose.visible = isVisible;
  }

  override IsShowHeroInfo(isShown: boolean): void {
    super.IsShowHeroInfo(isShown);
    // Switches the position on even for a general that has none; ShowKind therefore calls
    // showPosition afterwards, which hides it again. The name goes with its group.
    for (const shown of [this.imgPos, groupOf(this.labName)]) shown.visible = isShown;
  }

  /**
   * Asked only when the number of stars is known; otherwise the frame stays as it was.
   */
  protected override frameOf(star: number): string {
    return GeneralConst.GetFrameIconByStarLv(star);
  }

  protected override showName(name: string): void {
    this.labName.text = name;
  }

  /**
   * Follows the quality that belongs to the stars, so it is not called for a general shown without
   * them.
   */
  protected override showNameColor(color: number): void {
    this.labName.textColor = color;
  }

  /**
   * An undefined picture, as for a general the player does not own, hides the mark.
   */
  protected override showPosition(picture: string | undefined): void {
    this.imgPos.visible = picture !== undefined;
    this.imgPos.source = picture;
  }
}

/**
 * Lacks name and position, so those hooks of HeroHead stay empty. The backdrop imgBottomBg lies
 * beneath everything and is hidden until asked for.
 */
const HeroHeadNotNameSkin = skin(
  'HeroHeadNotNameSkin',
  { width: 112, height: 112 },
  image('imgBottomBg', { ...whole, source: 'ui_beibao_di', visible: false }),
  image('imgBottom', whole),
  image('imgHead', { left: 6, right: 6, top: 6, bottom: 6 }),
  image('imgBg', whole),
  image('imgCamp', { left: 2, top: 2, width: 32, height: 32 }),
  group({ right: 8, bottom: 30 }, label('labLevel', { look: 'number' })),
  generalStarLevel('star', { horizontalCenter: 0, bottom: 4, scaleX: 0.8, scaleY: 0.8 }),
);

/** The head of a general alone. */
export class ComHeroHeadIconNotName extends skinned(HeroHead, HeroHeadNotNameSkin) {
  SetImgBottomBgVisible(isVisible: boolean): void {
    this.imgBottomBg.visible = isVisible;
  }

  /**
   * This square skin takes its frames from another lookup than the tall one.
   */
  protected override frameOf(star: number): string {
    return GeneralConst.GetFrameIconByStarLvNotName(star);
  }
}

export const comHeroHeadIcon = part(ComHeroHeadIcon);
export const comHeroHeadIconNotName = part(ComHeroHeadIconNotName);
