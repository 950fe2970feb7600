import { button } from '../../../engine/ui/Button';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { playerHeadItem } from '../../../shared/player/PlayerHeadItem';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import type { Team, TeamBaseModel } from '../../team/TeamBaseModel';

export interface OpenTeam {
  model: TeamBaseModel;
  team: Team;
  level: number;
}

const centered = { horizontalCenter: 0, wordWrap: false } as const;

const TeamDataItemSkin = skin(
  'TeamDataItemSkin',
  { width: 212, height: 196 },
  image({ source: pictures.row, ...whole }),
  playerHeadItem('head', { x: 16, y: 8, width: 84, height: 84, touchEnabled: true, touchChildren: false }),
  label('lbCount', { look: 'note', x: 112, y: 30, wordWrap: false }),
  label('lbName', { look: 'number', ...centered, y: 96, maxWidth: 196 }),
  button('btnJoin', {
    label: '加入',
    skinName: 'BlueButtonSkin',
    horizontalCenter: 0,
    bottom: 8,
    width: 150,
    height: 48,
  }),
);

/** A team that the player may join. */
export class TeamDataItem extends skinned(ItemRenderer<OpenTeam>, TeamDataItemSkin) {
  protected override addEvents(): void {
    const join = () => {
      const { model, team, level } = this.data;
      model.SendJoin(level, team.leaderid ?? 0);
    };
    this.AddClick(this.btnJoin, join);
    this.AddClick(this.head, join);
  }

  protected override dataChanged(): void {
    const { members: [leader] = [], count = 0 } = this.data.team;
    this.lbCount.text = `队伍人数：\n${count}/3`;
    this.head.SetHeadInfo(leader?.sex ?? 0, leader?.avatarid);
    this.lbName.text = leader?.name ?? '';
  }
}
