/*
 * Shows the god soldier page: the player holding the weapon of a stage, with a button to the gift
 * window beside him. The inherited page gets its data and requests through the system record. This
 * class adds the figure, the gift button with its dot, and an exception for the first celebration.
 */
import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { TagType } from '../../../redpoint/constants/TagType';
import { GeneralShowPanel } from '../../../shared/general/GeneralShowPanel';
import { showPlayer } from '../../../shared/player/showPlayer';
import { godSoldierGifts } from '../../../shop/gift/advancement/AdvancedGiftModel';
import { EntryButton } from '../../../ui/widgets/small/dottedButtons';
import { GrowthPage } from '../../growth_window/ui/GrowthPage';
import { godSoldier } from '../godSoldierSystem';

/** Beside the figure's feet. */
const wayToGifts = () => Object.assign(new EntryButton(), { label: '进阶豪礼', icon: 'ui_jjhl_rk', x: 152, y: -20 });

/** The player's weapon rises stage by stage, and its light with it. */
export class RoleGodSoldierPanel extends GrowthPage {
  static override NAME = '神兵';
  static override TITLE = '神兵';
  static override ICON = 'zq_sb';
  static override OPENID = DeblockingType.TYPE_121;
  static override TAG = TagType.RoleGodSoldier;

  protected readonly system = godSoldier;
  protected override readonly runsOn = { skills: true, elixirs: true };
  private readonly _player = this.figure.addChild(new GeneralShowPanel());
  private readonly _gifts = this.figure.addChild(wayToGifts());

  override OnOpen(): void {
    super.OnOpen();
    // The handler is the inherited stopRun, so the message for going to another view reaches the
    // page without a method here.
    this.observe(MessageDef.GOTOOTHER_VIEW, this.stopRun);
    this.follow(this._showGifts);
    this.AddClick(this._gifts, () => GG.ViewManager.open('AdvancedGiftPanel'));
  }

  /** The first weapon takes the place of none. */
  protected override celebrate(): void {
    // The row before the present stage decides. At stage 1 the table is asked for stage 0, and if
    // it has no such row, nothing is celebrated; at stage 2 the row of stage 1 is found.
    if (this.levels.rowOf(this.levels.stage - 1)) super.celebrate();
  }

  protected showLook(weapon: number): void {
    showPlayer(this._player, { weapon });
  }

  private _showGifts(): void {
    this._gifts.redPoint.visible = GG.AdvancedGiftModel.DoRedPoint(godSoldierGifts);
  }
}
