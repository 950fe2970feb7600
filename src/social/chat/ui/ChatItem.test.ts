import { expect, test } from 'vitest';
import { sampleTables } from '../../../../sample/build';
import { setTables } from '../../../config/testing';
import { GG } from '../../../core/registry/GG';
import { Component } from '../../../engine/ui/Component';
import { startUi } from '../../../ui/testing';
import { ChatType } from '../../constants/ChatType';
import { Chat } from '../Chat';
import { ChatInfoData } from '../ChatInfoData';
import { ChatItem } from './ChatItem';

const said = (str: string, name = '关羽') => ChatInfoData.ofChat({ type: ChatType.Normal, id: 20, name, str });

test('a bubble fits its text whatever its row showed before, and nobody takes more room by name or line breaks', () => {
  const { stage } = startUi();
  setTables(sampleTables);
  GG.actorModel = { actorID: 7 } as typeof GG.actorModel;
  GG.Chat = new Chat();
  const column = stage.show(new Component());
  column.width = 590;
  const heightOf = (row: ChatItem, line: ChatInfoData) => {
    row.data = line;
    stage.pass(50);
    return row.height;
  };
  const fresh = () => column.addChild(new ChatItem());
  const long = said('很长的一句话'.repeat(6));
  const once = heightOf(fresh(), long);
  const row = fresh();
  const short = heightOf(row, said('好'));
  expect([heightOf(row, long), heightOf(row, said('好\n\n\n好', '长'.repeat(99)))]).toEqual([once, short]);
  expect(once).toBeGreaterThan(short);
});
