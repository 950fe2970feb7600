import { MonsterDataManager } from '../../../battle/records/MonsterDataManager';
import { noteRead } from '../../../core/events/reads';
import { rowList } from '../../../engine/ui/List';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { generalShowPanel } from '../../../shared/general/GeneralShowPanel';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import { Color } from '../../../ui/widgets/Color';
import { ItemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import type { CrossTeamBaseModel, TeamLevel } from '../../team/CrossTeamBaseModel';

export interface TeamLevelEntry {
  model: CrossTeamBaseModel;
  level: TeamLevel;
}

const line = { horizontalCenter: 0, wordWrap: false } as const;

const TeamItemSkin = skin(
  'TeamItemSkin',
  { width: 200, height: 388, touchChildren: false },
  image({ source: pictures.panel, ...whole }),
  image('imgChosen', { source: pictures.rowChosen, ...whole, visible: false }),
  generalShowPanel('boss', { x: 100, y: 196, scaleX: 0.5, scaleY: 0.5 }),
  label('title', { look: 'heading', size: 22, ...line, y: 208 }),
  label('suggest', { look: 'number', ...line, y: 238 }),
  label('caption', { look: 'note', ...line, y: 266 }),
  rowList('rewards', {
    itemRenderer: ItemBaseNotName,
    gap: 4,
    horizontalCenter: 0,
    y: 292,
    scaleX: 0.9,
    scaleY: 0.9,
  }),
).withStates({ selected: { imgChosen: { visible: true } } });

/** A level of a team dungeon: who holds it, and what he leaves behind. */
export class TeamItemCom extends skinned(ItemRenderer<TeamLevelEntry>, TeamItemSkin) {
  protected override dataChanged(): void {
    const { model, level } = this.data;
    const { key, title, bossid, firstRewards, rewards, suggest } = level;
    noteRead(model);
    const { actionid } = MonsterDataManager.ins().GetMonInfo(bossid) ?? {};
    if (actionid) this.boss.SetUpdateAvatarId(actionid);
    else this.boss.CleanAvatar();
    const isFirst = model.IsFirst(key);
    this.title.text = model.IsNotEnter(key) || title;
    this.caption.text = isFirst ? '首通奖励' : '通关奖励';
    this.rewards.dataProvider = isFirst ? firstRewards : rewards;
    this.suggest.visible = suggest > 0;
    this.suggest.textFlow = [{ text: '推荐战力：' }, { text: String(suggest), style: { color: Color.GreenColor } }];
  }
}
