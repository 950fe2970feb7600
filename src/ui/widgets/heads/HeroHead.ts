import { ResDataPath } from '../../../assets/ResDataPath';
import { GG } from '../../../core/registry/GG';
import type { Component } from '../../../engine/ui/Component';
import type { Image } from '../../../engine/ui/Image';
import type { Label } from '../../../engine/ui/Label';
import { GeneralConst } from '../../../general/constants/GeneralConst';
import type { NewGeneralInfo } from '../../../general/NewGeneralInfo';
import { ItemRenderer } from '../../framework/ItemRenderer';
import { Color } from '../Color';
import type { GeneralStarLevel } from './GeneralStarLevel';

/** What both heads of generals have in common. A part and its group come and go together. */
export abstract class HeroHead extends ItemRenderer {
  declare readonly imgBg: Image;
  declare readonly imgBottom: Image;
  declare readonly imgHead: Image;
  declare readonly imgCamp: Image;
  declare readonly labLevel: Label;
  declare readonly star: GeneralStarLevel;

  /**
   * Shows a general that the player owns, by its instance id, or else any general by its kind; then what is known of
   * its stars and level comes along.
   */
  SetHeroInfo(id: number, star?: number, level?: number): void {
    const owned = GG.GeneralModel.GetActPetInfo(id);
    if (owned) this.ShowKind(owned.mPetId, owned.mstar, owned.mLevel, owned);
    else this.ShowKind(id, star, level);
  }

  /** Shows a general by its kind, even if the player owns one whose instance id is the same number. */
  ShowKind(id: number, star?: number, level?: number, owned?: NewGeneralInfo): void {
    const kind = GG.Config.petBiographyConfig?.[id];
    if (!kind) {
      this.IsShowHeroInfo(false);
      return;
    }
    this.imgHead.source = ResDataPath.GetPetHeadImgPath(kind.icon ?? '');
    this.imgCamp.source = GeneralConst.HEAD_CAMP_ICON[kind.atttype ?? 0] ?? '';
    this.showName(owned?.mName ?? kind.name ?? '');
    this._showStar(star);
    if (level !== undefined) this.labLevel.text = level;
    this.IsShowHeroInfo(true);
    this.showPosition(owned?.GetPosIcon());
  }

  /** The frame stays. */
  IsShowHeroInfo(isShown: boolean): void {
    const { imgCamp, star, imgHead, imgBottom, labLevel } = this;
    for (const shown of [imgCamp, star, imgHead, imgBottom, groupOf(labLevel)]) shown.visible = isShown;
  }

  SetHeadGray(isGray: boolean): void {
    this.imgHead.filters = isGray ? Color.GetFilter() : null;
  }

  SetItemBg(source: Image['source']): void {
    this.imgBg.source = source;
  }

  protected abstract frameOf(star: number): string;
  /** Hooks for heads that show more. */
  protected showName(_name: string): void {}
  protected showNameColor(_color: number): void {}
  /** Nothing for a general that the player does not own. */
  protected showPosition(_picture: string | undefined): void {}

  private _showStar(star: number | undefined): void {
    if (star === undefined) return;
    this.star.StarLv = star;
    this.imgBg.source = this.frameOf(star);
    this.imgBottom.source = GeneralConst.GetIconBgByStarLv(star);
    this.showNameColor(GeneralConst.GetTxtNameColorByQaulity(GeneralConst.GetQualityByStarLv(star)));
  }
}

export const groupOf = (part: Component): Component => (part.parent as Component | null) ?? part;
