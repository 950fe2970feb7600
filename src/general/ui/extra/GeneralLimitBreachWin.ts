import { GG } from '../../../core/registry/GG';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { row } from '../../../engine/ui/Group';
import { list } from '../../../engine/ui/List';
import { label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { ItemBase } from '../../../ui/widgets/item/ItemBase';
import { CommonSkillPathType, commonSkill } from '../../../ui/widgets/small/CommonSkill';
import { panel } from '../../../ui/widgets/small/panel';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { breachSteps, reachedStar, treasureQuality } from '../../limitBreach';
import type { NewGeneralInfo } from '../../NewGeneralInfo';
import type { LimitBreachRow } from '../../tables';

interface Step {
  /** All steps are shown as reached. */
  showAll: boolean;
  /** The star or the quality that counts. */
  curLv: number;
  cfg: LimitBreachRow;
}

const [white, grey] = [0xe8dfd5, 0xa8a8a9];
const byTreasures = 2;
const treasureNames: Readonly<Record<number, string>> = { 4: '橙品宝物', 5: '红品宝物' };

const GeneralLimitBreachTxtItemSkin = skin(
  'GeneralLimitBreachTxtItemSkin',
  { width: 548 },
  row(
    { gap: 16, paddingTop: 6, paddingBottom: 6 },
    label('labStep', { width: 112 }),
    label('labDesc', { width: 420, lineSpacing: 6 }),
  ),
);

/** A step beyond the limit; the one that a general has reached stands out. */
export class GeneralLimitBreachTxtItem extends skinned(ItemRenderer<Step>, GeneralLimitBreachTxtItemSkin) {
  protected override dataChanged(): void {
    const { showAll, curLv, cfg } = this.data;
    const { type, star, desc = '' } = cfg;
    const isLit = showAll || curLv === star;
    this.labStep.textColor = this.labDesc.textColor = isLit ? white : grey;
    if (type === byTreasures) {
      this.labStep.text = treasureNames[star] ?? '';
      this.labStep.textColor = ItemBase.GetColorByQuality(star);
    } else this.labStep.textFlow = TextFlowMaker.generateTextFlow(`|C:0x00fc06&T:${star}| 星`);
    const runs = TextFlowMaker.generateTextFlow(desc);
    this.labDesc.textFlow = isLit ? runs : runs.map(({ text }) => ({ text }));
  }
}

const steps = { itemRenderer: GeneralLimitBreachTxtItem } as const;

const GeneralLimitBreachSkin = popupSkin(
  'GeneralLimitBreachSkin',
  { title: '界限突破', width: 640 },
  row({ gap: 20, align: 'center' }, commonSkill('skill'), label('labName', { look: 'heading' })),
  panel('gpStars', { width: 576 }, list('stars', { ...steps, left: 24, right: 4, top: 10, bottom: 10 })),
  panel('gpTreasures', { width: 576 }, list('treasures', { ...steps, left: 24, right: 4, top: 10, bottom: 10 })),
);

/** What a general's skill gains beyond its limit, by his stars and by the treasures of his place. */
export class GeneralLimitBreachWin extends skinned(PopupView, GeneralLimitBreachSkin) {
  static openCheck = (general?: NewGeneralInfo): boolean => general !== undefined;

  /** A general who is only looked at is shown with all steps; quality and stars may be given instead of his own. */
  override OnOpen(general?: NewGeneralInfo, isOwn = false, quality?: number, star?: number): void {
    super.OnOpen();
    if (!general) return;
    const base = GG.GeneralModel.generalExtraInfo.GetJieXianBaseConfigById(general.mPetId);
    this.skill.visible = base !== undefined;
    this.skill.setSkillIcon(CommonSkillPathType.SkillIcon, base?.icon ?? '');
    this.labName.text = base?.name ?? '';
    const lists = [this.stars, this.treasures];
    this.follow(() => {
      const present = GG.GeneralModel.presentOf(general);
      const reached = [star ?? reachedStar(present), quality ?? treasureQuality(present)];
      breachSteps(general.mPetId).forEach((rows, group) => {
        lists[group]!.dataProvider = rows.map((cfg) => ({ showAll: !isOwn, curLv: reached[group]!, cfg }));
        UIHelper.SetVisible([this.gpStars, this.gpTreasures][group], rows.length > 0);
      });
    });
  }
}
