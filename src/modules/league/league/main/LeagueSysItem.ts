import { fingerAt } from '#common/guide.ts';
import { tapGroup } from '#common/nodes.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import type { Finger } from '#framework/ids/GuideConst.ts';

const LeagueSysItemSkin = skin(
  {},
  tapGroup(
    'button',
    whole,
    frame('ui/panel-light'),
    image('bgImg', { centerX: 0, centerY: -10, width: 180 }),
    label('tipLb', { left: 6, right: 6, centerY: 70, height: 24, look: 'c s muted' }),
  ),
);

/** The way to one thing that members do together, with a line about how it stands. */
export class LeagueSysItem extends withSkin(Component, LeagueSysItemSkin) {
  constructor(type: number, picture: string, finger?: Finger) {
    super();
    this.make();
    this.button.name = String(type);
    this.bgImg.source = picture;
    fingerAt(this.button, finger);
  }

  setRedPoint(count: number): void {
    this.button.dot = count > 0;
  }

  setLabel(text: string): void {
    this.tipLb.markup = text;
  }
}
