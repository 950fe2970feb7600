import { rowsOf, type Table } from '../../config/tables';
import { GameServer } from '../../core/time/GameServer';

/** Tables that have some rows for each day since the server's opening. */
export type Daily<Row> = Table<Table<Row> | readonly Row[]>;

export const openDay = (): number => GameServer.serverOpenDay ?? 0;

export const rowsOfDay = <Row>(table: Daily<Row> | undefined, day: number): readonly Row[] =>
  rowsOf(table?.[day] as Table<Row> | undefined);

export const rowsOfToday = <Row>(table: Daily<Row> | undefined): readonly Row[] => rowsOfDay(table, openDay());
