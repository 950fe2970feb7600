import { afterEach, expect, test } from 'vitest';
import { storage } from '../../engine/res/storage';
import { LocalStorageUtil } from './LocalStorageUtil';
import { type Launcher, setLauncher } from './launcher';

afterEach(() => setLauncher(undefined));

test('keeps values for the actor and for the next start', () => {
  const { Scene, Generals } = LocalStorageUtil;
  setLauncher({ Main: { mConnectServerData: { id: 5 } } } as Launcher);
  LocalStorageUtil.initServer();
  expect([LocalStorageUtil.getItem(Scene), LocalStorageUtil.getArray(Scene)]).toEqual([null, []]);
  LocalStorageUtil.setItem(Scene, 'field');
  expect(storage.getItem('id_5_df_Scene')).toBe('field');
  LocalStorageUtil.init(77);
  expect(LocalStorageUtil.getItem(Scene)).toBe(null);
  LocalStorageUtil.setItem(Scene, 12);
  LocalStorageUtil.setArray(Generals, [3, 4]);
  expect(['id_5_77_Scene', 'id_5_df_Scene'].map(storage.getItem)).toEqual(['12', '12']);
  expect(LocalStorageUtil.getArray(Generals)).toEqual(['3', '4']);
});
