import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { TagType } from '../../../redpoint/constants/TagType';
import { HelpType } from '../../../ui/framework/HelpType';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { publicBosses } from '../../sharedBosses';
import { PublicBossItem } from './SharedBossItem';
import { SharedBossPage } from './SharedBossPage';

/** Bosses whom all players of the server fight. */
export class PublicBossPanel extends SharedBossPage {
  static override NAME = '全民首领';
  static override ICON = 'sl_qm';
  static override TITLE = '首领';
  static override OPENID = DeblockingType.TYPE_45;
  static override TAG = TagType.PublicBoss;
  static override HELP = HelpType.PublicBoss;

  /** Level of the boss to show first, set before the window opens. */
  static goLevel = 0;

  protected readonly play = publicBosses;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.list.itemRenderer = PublicBossItem;
    UIHelper.SetLinkStyleLabel(this.lbRemind, '首领复活提醒');
  }

  override OnOpen(): void {
    GG.MessageCenter.dispatch(MessageDef.PUBLIC_BOSS_REBORN, undefined, false);
    this.AddClick(this.lbRemind, () => GG.ViewManager.open('PublicBossTipPanel'));
    this.begin(PublicBossPanel.goLevel);
  }

  override OnClose(): void {
    PublicBossPanel.goLevel = 0;
  }
}
