import { assign } from '#engine/assign.ts';
import { registerClasses } from '#engine/classes.ts';
import { BitmapLabel } from '#engine/controls/BitmapLabel.ts';
import { Image } from '#engine/display/Image.ts';
import { Label } from '#engine/display/Label.ts';
import type { Part, Size } from '#engine/display/Part.ts';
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

/** The strokes are 260 long, of which their ragged ends take this much. */
const strokeLength = 260;
const strokeEnds = 88;
const signSize = 52;
const longestName = 220;

/** The title of an anger skill: a stroke of the brush, the sign of its kind, and its name. */
export class FlyAngerSkill extends Plane {
  private readonly ground = this.add(new Image());
  private readonly word = this.add(assign(new Image(), { scale: signSize / 64 }));
  private readonly skillName = this.add(
    assign(new Label('', 'title'), { anchorY: '50%', size: 24, maxWidth: longestName }),
  );
  size: Size = { width: 0, height: 0 };

  constructor() {
    super();
    assign(this.skillName, { colour: '#fbf1d8', outlineColour: '#2a1710', leastScale: 0.6 });
  }

  initData(title: number, side: FightInfluence, skill = ''): void {
    const { bg, bgax = 0, bgay = 0, world, worldax = 0, worlday = 0 } = AngerWorldConfig.getBase(title) ?? {};
    assign(this.ground, { source: bg, anchorX: bgax, anchorY: bgay });
    assign(this.word, { source: world, anchorX: worldax, anchorY: worlday });
    this.skillName.text = skill;
    const length = signSize + Math.min(longestName, this.skillName.measure().width);
    const stretched = Math.max(1, (length + strokeEnds) / strokeLength);
    this.ground.scaleX = side === FightInfluence.RU ? -stretched : stretched;
    this.word.x = (signSize - length) / 2;
    this.skillName.x = signSize - length / 2;
    this.size = { width: stretched * strokeLength, height: this.ground.measure().height };
  }
}

/** How large it is at its full size. */
export function sizeOf(thing: Part): Size {
  if (thing instanceof FlyAngerSkill) return thing.size;
  const [face, scale] = thing instanceof FlyBitmapLb ? [thing.digits, thing.digits.scale] : [thing, 1];
  const { width, height } = face.measure();
  return { width: width * scale, height: height * scale };
}

registerClasses({ FlyBitmapLb, FlyImg, FlyText, FlyAngerSkill });
