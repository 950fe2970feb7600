import { GG } from '../../../core/registry/GG';
import { Button } from '../../../engine/ui/Button';
import type { BaseView } from '../../../ui/framework/BaseView';
import { PassHeader } from './PassHeader';

/** The header of the pass by itself, with the pictures of a season. */
export class ZhanLingBanner extends PassHeader {
  readonly btnClose = new Button();

  /** Used next to an open window of the pass, which stays open. */
  override openFor(page: BaseView): void {
    super.openFor(page, '前往任务', () => GG.ViewManager.open('ZhanLingTaskMainWin'));
    Object.assign(this.btnClose, { skinName: 'CloseButtonSkin', right: 0, top: 0 });
    this.addChild(this.btnClose);
    page.AddClick(this.btnClose, () => GG.ViewManager.close('ZhanLingMainPanel'));
    // The button only announces the fund here: the tap does nothing.
    page.AddClick(this.btnFund, () => {});
    this.SetBgImg(GG.ZhanLingModel.seasonId);
  }

  ChangeBanner(season: number, index: number): void {
    this.SetTitle(`ui_zl_banner_jl_${index + 1}${suffixOf(season)}`);
  }

  SetTitle(picture: string): void {
    this.imgGround.source = picture;
  }

  SetBgImg(season: number): void {
    this.imgLevel.source = `ui_zl_icon_dj${suffixOf(season)}`;
    this.btnExp.icon = `ui_zl_icon_jyb${suffixOf(season)}`;
  }

  protected override unlock(): void {
    GG.ViewManager.openUI('ZhanLingUnlockMain', 'ZhanLingHighUnlock');
  }
}

const suffixOf = (season: number): string => (season === 1 ? '' : `_${season - 1}`);
