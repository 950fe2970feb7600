import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { BaseAdvancePanel } from '../../../ui/widgets/advance/BaseAdvancePanel';
import type { GeneralSoulInfo } from '../GeneralSoulInfo';
import type { GeneralSoulRow } from '../tables';

/** A page about the chosen soul. */
export abstract class SoulPage extends BaseAdvancePanel {
  static override ICON = 'ui_tyzy_jianghun';

  /** The chosen soul, the same on all pages. */
  static soul = 0;

  override OnOpen(): void {
    super.OnOpen();
    this.observe(MessageDef.GENERALSOUL_ITEM, this.UpdateContent);
    this.observe(MessageDef.GENERALSOUL_UPDATE_INFO, this.UpdateContent);
    this.UpdateContent();
  }

  /** Whether the page has something to show of a soul. */
  canShow(soul: number): boolean {
    return GG.GeneralSoulModel.HasGeneralSoulById(soul);
  }

  override UpdateContent(): void {
    super.UpdateContent();
    const { row, soul } = this;
    if (row) this.showSoul(row, soul);
  }

  protected get row(): GeneralSoulRow | undefined {
    return GG.Config.jianghunListConfig?.[SoulPage.soul];
  }

  /** Nothing before it is activated. */
  protected get soul(): GeneralSoulInfo | undefined {
    return GG.GeneralSoulModel.GetInfoById(SoulPage.soul);
  }

  protected abstract showSoul(row: GeneralSoulRow, soul: GeneralSoulInfo | undefined): void;
}

/** A page for souls that are activated. */
export abstract class GrownSoulPage extends SoulPage {
  static override CHECK_IS_CLOSE(): boolean {
    if (GG.GeneralSoulModel.HasGeneralSoulById(SoulPage.soul)) return false;
    GG.UserTips.InfoTip('将魂未激活');
    return true;
  }

  protected override showSoul(row: GeneralSoulRow, soul: GeneralSoulInfo | undefined): void {
    if (soul) this.showGrown(row, soul);
  }

  protected abstract showGrown(row: GeneralSoulRow, soul: GeneralSoulInfo): void;
}
