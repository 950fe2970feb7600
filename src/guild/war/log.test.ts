/*
 * Checks the texts and star badges that LMWarRecordItem makes from one record of the war log.
 * Which side the text names depends on whether offguildid is the player's own guild. The second
 * text and the badges belong to victories alone.
 */
import { beforeEach, expect, it } from 'vitest';
import { GG } from '../../core/registry/GG';
import { startUi, type TestUi } from '../../ui/testing';
import type { WarRecord } from './GuildWarModel';
import { LMWarRecordItem } from './ui/LMWarRecordItem';

let ui: TestUi;
const [own, other] = [3, 8];

beforeEach(() => {
  ui = startUi();
  Object.assign(GG, { actorModel: { guildID: own } });
});

/**
 * The defender's name contains characters that look like text markup; the expected texts repeat
 * them unchanged.
 */
const fight = { offserverid: 1, offname: '赵云', defserverid: 2, defname: '|C:0xff&T:鲁肃|' };
/**
 * winstar appears in the first badge, offstar in the second and winscore in the text. The defeat
 * carries none of these.
 */
const gains = { winstar: 2, offstar: 9, winscore: 54, offguildname: '桃园' };

it.each<[string, WarRecord, text1: string, text2: string]>([
  [
    'a victory of the own guild',
    { ...fight, ...gains, offguildid: own, iswin: true },
    '我方联盟成员[s1]赵云挑战[s2]|C:0xff&T:鲁肃|据点成功',
    '获得[        ]和战绩54点，我方联盟[s1]桃园当前星数为',
  ],
  [
    'a victory of the other guild',
    { ...fight, ...gains, offguildid: other, iswin: true },
    '敌方联盟成员[s1]赵云挑战[s2]|C:0xff&T:鲁肃|据点成功',
    '获得[        ]和战绩54点，敌方联盟[s1]桃园当前星数为',
  ],
  [
    'a defeat',
    { ...fight, offguildid: other, iswin: false },
    '敌方联盟成员[s1]赵云挑战[s2]|C:0xff&T:鲁肃|据点失败',
    '',
  ],
])('the log tells of %s, with names as they are', (_, record, text1, text2) => {
  const row = new LMWarRecordItem();
  ui.stage.stage.addChild(row);
  row.data = record;
  ui.advance(100);
  expect([row.text1.text, row.text2.text]).toEqual([text1, text2]);
  expect([row.getStar.visible, row.sumStar.visible]).toEqual([record.iswin, record.iswin]);
  if (record.iswin) expect([row.getStar.starCount.text, row.sumStar.starCount.text]).toEqual(['2', '9']);
  // Badges stand within the row.
  expect(row.sumStar.x + row.sumStar.width).toBeLessThanOrEqual(row.width);
});
