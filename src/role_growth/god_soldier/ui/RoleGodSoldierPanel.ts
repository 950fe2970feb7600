import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { MessageDef } from '../../../core/events/MessageDef';
import { GeneralShowPanel } from '../../../general/ui/GeneralShowPanel';
import { TagType } from '../../../redpoint/constants/TagType';
import { GrowthPage } from '../../growth_window/ui/GrowthPage';
import { showPlayer } from '../../ui/showPlayer';
import { godSoldier } from '../godSoldierSystem';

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

  override OnOpen(): void {
    super.OnOpen();
    this.observe(MessageDef.GOTOOTHER_VIEW, this.stopRun);
  }

  /** The first weapon takes the place of none. */
  protected override celebrate(): void {
    if (this.levels.rowOf(this.levels.stage - 1)) super.celebrate();
  }

  protected showLook(weapon: number): void {
    showPlayer(this._player, { weapon });
  }
}
