import { formatCount } from '#common/text/numbers.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { App } from '#framework/App.ts';
import { GroundSoldierNumSkin } from './GroundSoldierNumSkin.ts';

export class GroundSoldierNum extends withSkin(Component, GroundSoldierNumSkin) {
  override touchEnabled = false;
  override touchChildren = false;

  setSoldierNum(count: number): void {
    this.numLb.markup = App.tr(1606, formatCount(count));
  }
}
