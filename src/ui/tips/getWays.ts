import { ResDataPath } from '../../assets/ResDataPath';
import { Deblocking } from '../../core/deblocking/Deblocking';
import { LocationProperty } from '../../core/host/LocationProperty';
import { GG } from '../../core/registry/GG';
import type { Container } from '../../engine/display/Container';
import { Touch } from '../../engine/input/touch';
import { Button } from '../../engine/ui/Button';
import type { Component } from '../../engine/ui/Component';
import { Label } from '../../engine/ui/Label';
import { textSizes } from '../../engine/ui/palette';
import { image, label } from '../../engine/ui/parts';
import { skin, skinned } from '../../engine/ui/skin';
import type { GainWay } from '../../items/tables';
import { redPoint } from '../framework/skinParts';
import { canShakeGoldTree } from '../widgets/price/goldTree';
import { UIHelper } from '../widgets/UIHelper';

/** Where something free waits, by the route that leads there. The dot of the copper coins is lit for the same. */
const waiting: Readonly<Partial<Record<number, () => boolean>>> = {
  1025: canShakeGoldTree,
  80018: () => GG.ExchangeModel.CanExchange(),
};

const WayButtonSkin = skin(
  'WayButtonSkin',
  { width: 124, height: 116 },
  image('iconDisplay', { width: 76, height: 76, horizontalCenter: 0, top: 0 }),
  label('labelDisplay', { look: 'note', horizontalCenter: 0, top: 82, maxWidth: 124, wordWrap: false }),
  redPoint({ right: 20, top: -4 }),
).withStates({ down: { iconDisplay: { alpha: 0.8 } } });

class WayButton extends skinned(Button, WayButtonSkin) {}

/**
 * Fills a container with the ways to an item; its parent shows only if there are any. `true` says in words where an item
 * comes from whose ways are all closed.
 */
export function setGetWay(itemId: number, container: Container, fallback?: Component | true): void {
  const hasWays = addGetWays(itemId, container, fallback === true ? noWay() : fallback);
  UIHelper.SetVisible(container.parent as Component | null, hasWays);
}

function noWay(): Label {
  const text = new Label('通过运营活动获得');
  text.size = textSizes.note;
  text.textColor = 0xe5ab47;
  return text;
}

/** Adds a button for each way to an item; where there is none, the fallback. Answers whether the item has ways at all. */
export function addGetWays(itemId: number, container: Container, fallback?: Component): boolean {
  container.removeChildren();
  const { gainWay = [], isRecharge = [] } = GG.Config.GainItemConfig?.[itemId] ?? {};
  const isFree = LocationProperty.UnRecharge();
  for (const [index, way] of gainWay.entries())
    if (!isFree || isRecharge[index] !== 1) container.addChild(makeWay(way));
  if (!container.numChildren && fallback) container.addChild(fallback);
  return gainWay.length > 0;
}

function makeWay([name, [goTo], argument, functionId]: GainWay): Button {
  const way = new WayButton();
  way.label = name;
  way.icon = ResDataPath.GetWayIconImgPath(name);
  way.redPoint.visible = goTo !== undefined && waiting[goTo]?.() === true;
  way.addEventListener(Touch.TAP, () => {
    if (functionId && !Deblocking.Check(functionId)) return;
    if (goTo !== undefined) GG.ViewManager.Guide(goTo, argument);
    GG.ViewManager.close('ItemDetailedPanel');
  });
  return way;
}
