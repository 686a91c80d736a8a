import { assign } from '#engine/assign.ts';
import { registerClasses } from '#engine/classes.ts';
import { BitmapLabel } from '#engine/controls/BitmapLabel.ts';
import { Image } from '#engine/display/Image.ts';
import { Label } from '#engine/display/Label.ts';
import { Plane } from '#engine/display/Plane.ts';
import { AngerWorldConfig } from '../AngerWorldConfig.ts';
import { FightInfluence } from '../FightConst.ts';

// What rises over a unit and fades. Each is placed by its middle.

const centred = { anchorX: '50%', anchorY: '50%' } as const;

export const NumberFont = {
  heal: 'fight_jiaxue_fnt',
  damage: 'fight_shanhai_fnt',
  critical: 'fight_baoji_fnt',
  blocked: 'fight_gedang_fnt',
} as const;

export class FlyBitmapLb extends Plane {
  /** At their full size, the numbers of a melee would hide it. */
  readonly digits = this.add(assign(new BitmapLabel(), centred, { scale: 0.7 }));

  setString(text: string, font: string): void {
    this.digits.font = font;
    this.digits.text = text;
  }
}

export class FlyImg extends Image {
  constructor() {
    super();
    assign<FlyImg>(this, centred);
  }
}

export class FlyText extends Label {
  constructor() {
    super('', 'lit');
    assign<FlyText>(this, centred, { colour: 0xff9036, outlineColour: 0 });
  }
}

/** The title of an anger skill. */
export class FlyAngerSkill extends Plane {
  private readonly ground = this.add(new Image());
  private readonly word = this.add(new Image());

  initData(title: number, side: FightInfluence): void {
    const { bg, bgax = 0, bgay = 0, world, worldax = 0, worlday = 0 } = AngerWorldConfig.getBase(title) ?? {};
    assign(this.ground, { source: bg, anchorX: bgax, anchorY: bgay });
    assign(this.word, { source: world, anchorX: worldax, anchorY: worlday });
    this.ground.scaleX = side === FightInfluence.RU ? -1 : 1;
  }
}

registerClasses({ FlyBitmapLb, FlyImg, FlyText, FlyAngerSkill });
