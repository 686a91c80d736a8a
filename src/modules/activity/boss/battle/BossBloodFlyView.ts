import { formatStock } from '#common/text/numbers.ts';
import { registerClass } from '#engine/classes.ts';
import { Component, withSkin } from '#engine/layout/Component.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { App } from '#framework/App.ts';
import type { BossHit } from '../messages.ts';

/** The line of words reaches beyond both sides of the part, which itself stays off the ways to attack. */
const BossBloodFlySkin = skin(
  { width: 140, height: 70 },
  image('fontImg', { centerX: 0, top: 0, height: 40 }),
  label('hitLb', { centerX: 0, top: 40, width: 240, height: 26, look: 'lit c s' }),
);

/** A great blow that another lord has landed. */
export class BossBloodFlyView extends withSkin(Component, BossBloodFlySkin) {
  setFontImg(picture: string): void {
    this.make();
    this.fontImg.source = picture;
  }

  setData({ n = '', d }: BossHit): void {
    this.make();
    this.hitLb.text = App.tr(5935, n, formatStock(d));
  }
}

registerClass('BossBloodFlyView', BossBloodFlyView);
