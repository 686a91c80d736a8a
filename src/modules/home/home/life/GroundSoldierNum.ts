import { getCountSplitStr } from '#common/text/amounts.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { App } from '#framework/App.ts';
import type { GroundSoldierNumSkin } from './GroundSoldierNumSkin.ts';

export class GroundSoldierNum extends withSkin<typeof GroundSoldierNumSkin>()(Component, 'GroundSoldierNumSkin') {
  override touchEnabled = false;
  override touchChildren = false;

  setSoldierNum(count: number): void {
    this.numLb.markup = App.tr(1606, getCountSplitStr(count));
  }
}
