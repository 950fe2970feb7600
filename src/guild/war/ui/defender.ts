/*
 * Holds what views of a stronghold have in common: the panel that describes its defender, the code
 * that fills it, and the lookup of rewards by rank. A view puts `defenderParts` into its skin and
 * passes itself to `showDefender`. The reward list is not filled there; `rewardsOf` supplies its
 * items from the last difficulty of the rank, as a new collection over a copy of the config's
 * array.
 */
import { CommonUtils } from '../../../core/helpers/CommonUtils';
import { GG } from '../../../core/registry/GG';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection';
import { column, row } from '../../../engine/ui/Group';
import type { Label } from '../../../engine/ui/Label';
import { rowList } from '../../../engine/ui/List';
import { label } from '../../../engine/ui/parts';
import { ItemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { panel } from '../../../ui/widgets/small/panel';
import type { WarMember } from '../GuildWarModel';
import type { WarDifficulty } from '../tables';
import { type LMWarStarItem, lmWarStarItem } from './LMWarStarItem';
import { inGreen } from './warTexts';

/**
 * Rank 35 is looked up as 20. A rank without a row in the table has no difficulties, and so an
 * empty reward list.
 */
const lastRank = 20;
const line = { wordWrap: false } as const;

/** What the stronghold of a rank is worth, by difficulty. Those behind are worth as much as the last one listed. */
export const difficultiesOf = (rank: number): readonly WarDifficulty[] =>
  GG.Config.GuildWarfareChallengeawardConfig[Math.min(rank, lastRank)] ?? [];

/** The parts of a skin that tell of a defender. */
export const defenderParts = panel(
  { width: 556, height: 176 },
  column(
    { x: 24, y: 20, gap: 14 },
    lmWarStarItem('star'),
    label('defendTime', { text: '已成功防御0次', ...line }),
    row({ gap: 6 }, label({ text: '守军战力：', ...line }), label('power', { look: 'heading', size: 22, ...line })),
  ),
  label({ text: '挑战奖励', look: 'note', x: 330, y: 18, ...line }),
  rowList('rewardList', { itemRenderer: ItemBaseNotName, gap: 4, right: 12, y: 50 }),
);

/**
 * Named after the ids in `defenderParts`, so a view with that panel in its skin fits without
 * declaring anything.
 */
interface DefenderParts {
  star: LMWarStarItem;
  defendTime: Label;
  power: Label;
}

/**
 * A missing count is taken as 0, which for `curstar` means that all three stars count as taken.
 */
export function showDefender(parts: DefenderParts, { curstar = 0, defense = 0, power = 0 }: WarMember): void {
  parts.star.SetStarCount(curstar);
  // Replaces the placeholder text of the skin; the count is a run of its own so that it alone is
  // green.
  parts.defendTime.textFlow = [{ text: '已成功防御' }, inGreen(defense), { text: '次' }];
  parts.power.text = CommonUtils.overLength(power);
}

/** The rewards for the hardest fight. */
export const rewardsOf = (rank: number) => new ArrayCollection([...(difficultiesOf(rank).at(-1)?.reward ?? [])]);
