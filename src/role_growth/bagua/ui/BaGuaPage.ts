import type { RewardEntry } from '../../../core/helpers/Util';
import { GG } from '../../../core/registry/GG';
import type { SkinNode } from '../../../engine/ui/skin';
import { type StepBox, stepBox } from '../../../shared/growth/StepBox';
import { inMiddle } from '../../../ui/framework/growing';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { powerLabel } from '../../../ui/widgets/attr/PowerLabel';
import { HeadPage } from '../../../ui/widgets/lists/HeadPanel';
import { panel } from '../../../ui/widgets/small/panel';
import type { BaGuaPInfo } from '../BaGuaPInfo';
import type { BaguaTypeRow } from '../tables';
import { baGuaRing } from './BaGuaRing';

/** Where things stand beside the ring. */
export const side = { x: 448, width: 236 } as const;

/** The skin of such a page: the ring with something beside it, further content between 712 and 914, and the step. */
export const baguaPageSkin = <S extends SkinNode[], C extends SkinNode[]>(
  name: string,
  text: string,
  beside: S,
  ...content: C
) =>
  pageSkin(
    name,
    ...inMiddle(
      200,
      705,
      panel(
        { x: 12, y: 234, width: 696, height: 470 },
        baGuaRing('ring', { x: 48, y: 59, scaleX: 1.1, scaleY: 1.1 }),
        powerLabel('powerLabel', { ...side, y: 62 }),
        ...beside,
      ),
      ...content,
      stepBox('step', { x: 12, y: 926, text }),
    ),
  );

/** A page about the chosen card. */
export abstract class BaGuaPage extends HeadPage<BaguaTypeRow> {
  /** The cards in their order, and the place of the chosen one: the same on all pages. */
  static mIconList: BaguaTypeRow[] = [];
  static selectIndex = 0;

  static get chosen(): BaguaTypeRow | undefined {
    return BaGuaPage.mIconList[BaGuaPage.selectIndex];
  }

  /** Most pages have nothing to show of a card that is not activated. */
  override refusalOf({ type }: BaguaTypeRow): string | undefined {
    return GG.BaGuaPModel.IsAwake(type) ? undefined : '八卦牌未觉醒';
  }

  override UpdateContent(): void {
    super.UpdateContent();
    const { chosen } = BaGuaPage;
    if (chosen) this.showCard(chosen, this.card);
  }

  /** What the server has told of the chosen card. */
  protected get card(): BaGuaPInfo | undefined {
    return GG.BaGuaPModel.GetBaGuaInfo(BaGuaPage.chosen?.type ?? 0);
  }

  protected abstract showCard(row: BaguaTypeRow, card: BaGuaPInfo | undefined): void;
}

/** A page for cards that are activated. */
export abstract class GrownBaGuaPage extends BaGuaPage {
  static override CHECK_IS_CLOSE(): boolean {
    const { type } = BaGuaPage.chosen ?? {};
    if (!type) return true;
    if (GG.BaGuaPModel.IsAwake(type)) return false;
    GG.UserTips.InfoTip('八卦牌未激活');
    return true;
  }

  protected override showCard(row: BaguaTypeRow, card: BaGuaPInfo | undefined): void {
    if (card) this.showGrown(row, card);
  }

  protected abstract showGrown(row: BaguaTypeRow, card: BaGuaPInfo): void;
}

/** A page whose button starts and stops automatic steps. */
export abstract class RunningBaGuaPage extends GrownBaGuaPage {
  declare readonly step: StepBox;
  /** Label of the button while no steps run. */
  protected abstract readonly restLabel: string;

  override OnOpen(): void {
    this.autoBtns = [this.step.btnUp];
    this.CreateAuto(this.restLabel);
    super.OnOpen();
  }

  override GetCost(): readonly RewardEntry[] {
    return (this.card && this.costOf(this.card)) ?? [];
  }

  override StopAuto(): boolean {
    return !this.GetCost().length;
  }

  protected override showGrown(_row: BaguaTypeRow, card: BaGuaPInfo): void {
    this.step.show(this.costOf(card));
  }

  /** Nothing after the last step. */
  protected abstract costOf(card: BaGuaPInfo): readonly RewardEntry[] | undefined;
}
