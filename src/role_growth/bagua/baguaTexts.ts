/*
 * Turns the rules and config rows of a card into the Chinese texts that the panels show.
 * Attributes are written as name, plus sign and value, and the preview functions wrap them in
 * colour markup together with a flag that tells whether the card gives them already. Skills are
 * read from the global model by type, while stages and runes need the info of a card that is
 * passed in.
 */
import { SkillsConfig } from '../../battle/skills/SkillsConfig';
import { type Attribute, AttributeData } from '../../core/attr/AttributeData';
import { GG } from '../../core/registry/GG';
import { StringUtils } from '../../core/text/StringUtils';
import { Color } from '../../ui/widgets/Color';
import type { BaGuaPInfo } from './BaGuaPInfo';
import { BaGuaPModel } from './BaGuaPModel';
import { runeStage, stagesOf } from './baguaRules';
import type { BaguaStageRow } from './tables';

/** Something that a card gives when it has come far enough, with its texts in markup. */
export interface Preview {
  name: string;
  des: string;
  isAct: boolean;
}

const describe = ({ type, value }: Attribute): string =>
  `${AttributeData.getAttrStrByType(type)}+${AttributeData.toAttValue(type, value)}`;

/**
 * Colours both texts by the same flag that is returned, so the markup and `isAct` can't disagree.
 */
const preview = (name: string, des: string, isAct: boolean): Preview => ({
  name: StringUtils.addColor(name, isAct ? Color.GreenColor : Color.OrangeColor),
  des: StringUtils.addColor(des, isAct ? Color.GreenColor : Color.White1Color),
  isAct,
});

/** The skills of a card, each with the levels that it needs. */
export function previewSkills(type: number): Preview[] {
  const model = GG.BaGuaPModel;
  const rows = Object.values(GG.Config.baguapaiSkillConfig?.[type] ?? {});
  // One row without a skill list empties the whole preview. The `!` marks below count on this
  // check.
  if (rows.some((row) => !row?.skill)) return [];
  return rows.map((row) => {
    const [id = 0] = row!.skill!;
    const text = `${SkillsConfig.GetSkillDesc(id)}(全部八卦牌升至+${row!.level}激活)`;
    // Active is just the one skill that the model gives for the type, and only on a complete card.
    // A skill with another id is not green, even if its level has been reached.
    return preview(SkillsConfig.GetSkillName(id), text, model.IsSingleAwake(type) && id === model.GetSkillId(type));
  });
}

const describeStage = ({ attrs: [first] }: BaguaStageRow): string => (first ? describe(first) : '');

/** What the next stage of strengthening brings, or what the last one has brought. */
export function nextStage(card: BaGuaPInfo): string {
  const last = BaGuaPModel.MAX_STAGE_LV;
  const stage = Math.min(card.GetStageLv(), last);
  // Rows count from 0, so the index `stage` finds the row after the current one: at stage 3 it is
  // the fourth row, announced as stage 4. At the last stage the index is held back to the last
  // row. With no stages at all it becomes -1, which finds nothing and gives an empty text.
  const row = stagesOf(GG.Config, card.type)[Math.min(stage, last - 1)];
  if (!row) return '';
  if (stage === last) return `【${last}阶强化】${describeStage(row)}`;
  return `【${stage + 1}阶强化】${describeStage(row)}(强化至${row.condition}级开启)`;
}

export function previewStages(card: BaGuaPInfo): Preview[] {
  // Here the rows are matched by their own `addlevel`, not by their position as in `nextStage`.
  const stage = Math.min(card.GetStageLv(), BaGuaPModel.MAX_STAGE_LV);
  return stagesOf(GG.Config, card.type).map((row) =>
    preview(`【${row.addlevel}阶强化】`, `${describeStage(row)}(强化至${row.condition}级开启)`, stage >= row.addlevel),
  );
}

/** The last attribute comes first. */
export const describeGift = (gift: readonly Attribute[]): string => gift.map(describe).reverse().join('   ');

const runeColors = { name: 16_761_635, active: 5_815_384, waiting: 15_261_653 };

export function previewRunes(card: BaGuaPInfo): Preview[] {
  // A rune row without a cost means that there is no further step. Every gift then counts as
  // active, whatever `runeStage` says; a missing row has the same effect.
  const isTop = !card.GetFuYinCfg()?.cost;
  return card.GetFuYinSpeAttrs().map((gift, index) => {
    const stage = index + 1;
    // At rune level 17 `runeStage` gives 2, so the gifts of stages 1 and 2 are active and the
    // third is waiting.
    const isAct = isTop || runeStage(card) >= stage;
    return {
      name: StringUtils.addColor(`【符印·${stage}阶】`, runeColors.name),
      des: StringUtils.addColor(
        `${describeGift(gift)}（进阶至${stage}阶激活）`,
        isAct ? runeColors.active : runeColors.waiting,
      ),
      isAct,
    };
  });
}
