/*
 * Binds the shared growth page to the formation and adds a preview of its look to the figure. The
 * base class runs the page; this class supplies the system and draws the look for a given id.
 */
import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { TagType } from '../../../redpoint/constants/TagType';
import { SkinPreview } from '../../../shared/growth/SkinPreview';
import { skinSystems } from '../../../shared/growth/skinSystems';
import { GrowthPage } from '../../growth_window/ui/GrowthPage';
import { formation } from '../formationSystem';

/** The formation in which the player fights rises stage by stage; he knows it as his treasure. */
export class NewZhenFaMainPanel extends GrowthPage {
  static override NAME = '法宝';
  static override TITLE = '法宝';
  static override ICON = 'ui_fabao_fabao';
  static override OPENID = DeblockingType.TYPE_1009;
  static override TAG = TagType.ZhenFa;

  protected readonly system = formation;
  /**
   * Field initialisers run after the base constructor, so figure must have been created there.
   */
  private readonly _preview = this.figure.addChild(new SkinPreview());

  override OnClose(): void {
    super.OnClose();
    // The preview is this class's own child, so it is cleaned here.
    this._preview.clean();
  }

  protected showLook(id: number): void {
    this._preview.show(skinSystems[formation.skin], id);
  }
}
