import { GG } from '../../core/registry/GG';
import { column, row } from '../../engine/ui/Group';
import type { Label } from '../../engine/ui/Label';
import { gridList, rowList } from '../../engine/ui/List';
import { label } from '../../engine/ui/parts';
import { skinned } from '../../engine/ui/skin';
import { ItemBase } from '../../ui/widgets/item/ItemBase';
import { FubenHeadItem } from '../hud/top/FubenHeadItem';
import type { Rewards } from './BattleDefaultFinishData';
import { ResultBasePanel } from './ResultBasePanel';
import { resultSkin } from './resultSkin';
import { toItems } from './rewards';

/** How one general came through a battle of several servers. */
interface CrossGeneral {
  id?: number;
  hp?: number;
  maxHp?: number;
  isDea?: number | boolean;
}

const cell = (width: number) => ({ look: 'body', width, textAlign: 'center' }) as const;
const line = <const N extends string, const T extends string, const S extends string>(name: N, time: T, score: S) =>
  row({ gap: 10 }, label(name, cell(200)), label(time, cell(160)), label(score, cell(160)));

const CrossResultWinSkin = resultSkin(
  'CrossResultWinSkin',
  'ui_js_shengli',
  gridList('list', { itemRenderer: ItemBase, columns: 5, gap: 10 }),
  rowList('dgGenerals', { itemRenderer: FubenHeadItem, gap: 10 }),
  column(
    'lines',
    { gap: 8 },
    line('Name0', 'Time0', 'Score0'),
    line('Name1', 'Time1', 'Score1'),
    line('Name2', 'Time2', 'Score2'),
    line('Name3', 'Time3', 'Score3'),
    line('Name4', 'Time4', 'Score4'),
  ),
);

/** A victory among several servers. */
export class CrossResultWinPanel extends skinned(ResultBasePanel, CrossResultWinSkin) {
  override OnOpen(
    rewards?: Rewards,
    close?: () => void,
    _stars?: number,
    generals: readonly CrossGeneral[] = [],
  ): void {
    this.list.dataProvider = toItems(rewards);
    this.dgGenerals.dataProvider = generals;
    this.lines.visible = this.lines.includeInLayout = generals.length > 0;
    for (const [index, { id = 0, hp = 0, isDea = 0 }] of generals.entries()) {
      this._write(`Name${index}`, GG.Config.petBiographyConfig[id]?.name ?? '');
      this._write(`Time${index}`, hp);
      this._write(`Score${index}`, Number(isDea));
    }
    this.begin(close, 5);
  }

  private _write(part: string, value: string | number): void {
    const text = (this as unknown as Record<string, Label | undefined>)[part];
    if (text) text.text = String(value);
  }
}
