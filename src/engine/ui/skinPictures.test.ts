/*
 * Checks that pictures are gathered from classes alone, through nested children, a skin given by
 * name and the classes of rows and parts.
 */
import { expect, test } from 'vitest';
import { button } from './Button';
import { Component } from './Component';
import { group } from './Group';
import { ItemRenderer } from './ItemRenderer';
import { list } from './List';
import { image, label } from './parts';
import { part, skin, skinned } from './skin';
import { picturesOf } from './skinPictures';

const RowSkin = skin('TestPictureRow', {}, image({ source: 'row' }));
class Row extends skinned(ItemRenderer, RowSkin) {}

const WindowSkin = skin(
  'TestPictureWindow',
  {},
  image('ground', { source: 'ground' }),
  group({}, label({ text: 'text' }), button({ icon: 'icon', skinName: RowSkin.name })),
  list('rows', { itemRenderer: Row }),
  part(Row)('row', {}),
);
class Window extends skinned(Component, WindowSkin) {}

test('a class tells its pictures, with those of its parts and rows, before there is an object of it', () => {
  // The row picture belongs to the button's skin, the list's rows and the part, yet is expected
  // once, in the order of the walk.
  expect([...picturesOf(Window)]).toEqual(['ground', 'icon', 'row']);
  expect([...picturesOf(Component)]).toEqual([]);
});
