import { GG } from '../../../core/registry/GG';
import { HeadPage } from '../../../ui/widgets/lists/HeadPanel';
import type { GeneralSoulInfo } from '../GeneralSoulInfo';
import type { GeneralSoulRow } from '../tables';

/** A page about the chosen soul. */
export abstract class SoulPage extends HeadPage<GeneralSoulRow> {
  static override ICON = 'ui_tyzy_jianghun';

  /** The chosen soul, the same on all pages. */
  static soul = 0;

  /** Most pages have nothing to show of a soul that is not activated. */
  override refusalOf({ id = 0 }: GeneralSoulRow): string | undefined {
    return GG.GeneralSoulModel.HasGeneralSoulById(id) ? undefined : '将魂未激活';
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
