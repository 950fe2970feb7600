/*
 * Frames the three pages on which a general's divine weapon grows, and puts red dots on their
 * tabs. The chosen general is held twice: on the window, where GET_TAB_DATAS picks it up for the
 * pages, and in the model as shownId, which the dots read and the next opening falls back on. Both
 * are set before the inherited opening runs, so that nothing started there meets the previous
 * general.
 */
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { skinned } from '../../../engine/ui/skin';
import { FubenSkin } from '../../../ui/framework/FubenSkin';
import { FullView } from '../../../ui/framework/FullView';
import { CreateTabViewData } from '../../../ui/framework/TabViewData';
import { MagicWeaponForgeMainPanel } from './MagicWeaponForgeMainPanel';
import { MagicWeaponMainPanel } from './MagicWeaponMainPanel';
import { MagicWeaponUpStarMainPanel } from './MagicWeaponUpStarMainPanel';

/**
 * The position is the tab number. _showDots lists its conditions in the same order, so a page that
 * is moved or added here needs the same change there.
 */
const pages = [MagicWeaponMainPanel, MagicWeaponUpStarMainPanel, MagicWeaponForgeMainPanel];

/** Where the divine weapon of a general grows. */
export class MagicWeaponMainWin extends skinned(FullView, FubenSkin) {
  static GET_TAB_DATAS = (window?: unknown) => {
    const { generalId: mId = 0 } = (window ?? {}) as Partial<MagicWeaponMainWin>;
    return pages.map((page) => CreateTabViewData(page, { mId }));
  };

  generalId = 0;

  /** The tab, and the kind of general; without one, that of the last time. */
  override OnOpen(tab = 0, generalId = GG.MagicWeaponModel.shownId): void {
    // An omitted id reads shownId and writes it back unchanged; a given one replaces it for later
    // openings too.
    this.generalId = GG.MagicWeaponModel.shownId = generalId;
    super.OnOpen(tab);
    this.follow(this._showDots);
  }

  override OnClose(): void {
    super.OnClose();
    GG.MessageCenter.dispatch(MessageDef.MAGIC_WEAPON_VIEWCLOSE);
  }

  private _showDots(): void {
    const { MagicWeaponModel: model } = GG;
    const { shownId: id } = model;
    const isRed = [
      model.IsRedByUpgrade(id) || model.IsRedByIntersify(id),
      model.IsRedUpStar(id),
      model.IsRedShenDuan(id),
    ];
    isRed.forEach((isShown, tab) => {
      const dot = this.commonWindowBg.GetTalRedTarget(tab);
      if (dot) dot.visible = isShown;
    });
  }
}
