import { MessageDef } from '../../../../core/events/MessageDef';
import { noteRead } from '../../../../core/events/reads';
import { GG } from '../../../../core/registry/GG';
import { grid } from '../../../../engine/ui/Group';
import { label } from '../../../../engine/ui/parts';
import type { SkinNode } from '../../../../engine/ui/skin';
import { stepBox } from '../../../../shared/growth/StepBox';
import { inMiddle } from '../../../../ui/framework/growing';
import { pageSkin } from '../../../../ui/framework/pageSkin';
import { HeadPage } from '../../../../ui/widgets/lists/HeadPanel';
import { panel } from '../../../../ui/widgets/small/panel';
import type { GeneralGemItemData } from '../../GeneralGemItemData';
import type { GeneralGemMainPanel } from './GeneralGemMainPanel';

const side = { x: 12, width: 696 } as const;

/** Attributes under their title. */
export const attributesAt = <const Name extends string>(name: Name, title: string, y: number, height = 110) =>
  panel(
    { ...side, y, height },
    label({ text: title, look: 'heading', x: 24, y: 12 }),
    grid(name, { columns: 3, horizontalGap: 44, verticalGap: 6, horizontalCenter: 0, y: 56 }),
  );

/** The skin of such a page. Its content stands between 572 and 914. */
export const gemPageSkin = <C extends SkinNode[]>(name: string, text: string, ...content: C) =>
  pageSkin(name, ...inMiddle(0, 0, ...content, stepBox('step', { ...side, y: 926, text })));

/** A page on which the chosen gem grows. Its tab hands it the list. */
export abstract class GemPage extends HeadPage<GeneralGemItemData> {
  static override ICON = 'dz_bs';

  declare readonly mainPanel: GeneralGemMainPanel;

  override OnOpen(): void {
    super.OnOpen();
    this.observe(MessageDef.GENERAL_GEM_ITEM_CLICK, this.otherChosen);
  }

  override UpdateContent(): void {
    super.UpdateContent();
    const { gem } = this;
    for (const part of this.children) part.visible = gem !== undefined;
    if (gem) this.showGem(gem);
  }

  protected get gem(): GeneralGemItemData | undefined {
    // The list has it from the model.
    noteRead(GG.genGemModel);
    return this.mainPanel.mGemData;
  }

  /** Hook: shows how the gem grows here. */
  protected abstract showGem(gem: GeneralGemItemData): void;
}
