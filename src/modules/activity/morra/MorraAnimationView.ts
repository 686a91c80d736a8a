import { ItemUtils } from '#common/items/ItemUtils.ts';
import { assign } from '#engine/assign.ts';
import type { Image } from '#engine/display/Image.ts';
import { takeEachTap } from '#engine/input/rest.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { bare } from '#engine/layout/furniture/surfaces.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { MorraResult, MorraType } from './MorraConst.ts';
import type { MorraController } from './MorraController.ts';
import { getMorraImg } from './morraPictures.ts';

const middle = { anchorX: '50%', anchorY: '50%' } as const;
const fist = getMorraImg(MorraType.stone);
/** Where the hands rest. */
const [above, below] = [150, 450];

/** Whose hand it is. */
const owner = (y: number, text: string, look: string) =>
  group(
    { x: 110, y, width: 172, height: 48, ...middle },
    frame('ui/plate'),
    label({ ...whole, bottom: 2, look, text }),
  );

const MorraAnimationSkin = skin(
  { width: '100%', height: '100%' },
  bare(
    600,
    0.82,
    group(
      'gpView',
      { at: [0, 0, 640, 600], touchEnabled: true },
      image({ source: 'ui/rays', centerX: 0, centerY: 0, width: 760, height: 760 }),
      image('imgTop', { x: 320, y: above, width: 200, height: 200, ...middle }),
      image('imgDown', { x: 320, y: below, width: 200, height: 200, ...middle }),
      owner(above, tr(10731), 'c night h'),
      owner(below, tr(10730), 'c night h gilt'),
      image('resultTop', { x: 500, y: above, ...middle }),
      image('resultDown', { x: 500, y: below, ...middle }),
    ),
  ),
);

const [won, lost, draw] = ['v1_fonts_hycq_sheng_png', 'v1_fonts_hycq_bai_png', 'v1_fonts_hycq_ping_png'] as const;
/** Marks of the other hand and of the lord's own. */
const marks: Readonly<Record<MorraResult, readonly [string, string]>> = {
  [MorraResult.won]: [lost, won],
  [MorraResult.lost]: [won, lost],
  [MorraResult.draw]: [draw, draw],
};

/** How far the hands swing from where they rest, away from each other first. */
const swings = [8, -31, 5, -30, 0];
const [beat, shown, fades] = [250, 2000, 500];

interface Duel {
  /** Pictures of the other hand and of the lord's own. */
  readonly pc: string;
  readonly me: string;
  readonly win: MorraResult;
}

/** Two hands are shaken, and show what they are. Then it closes by itself, or before at a tap. */
export class MorraAnimationView extends viewOf(MorraAnimationSkin)<MorraController> {
  protected override childrenCreated(): void {
    takeEachTap(this);
    this.cover.on('tap', this.closeSelf, this);
    this.gpView.on('tap', this.closeSelf, this);
  }

  override open({ pc, me, win }: Duel): void {
    super.open();
    const [top, down] = marks[win];
    assign(this.resultTop, { source: top, alpha: 0 });
    assign(this.resultDown, { source: down, alpha: 0 });
    this.swing(this.imgTop, this.resultTop, above, 1, pc)
      .wait(shown)
      .call(() => Tween.get(this.gpView).set({ alpha: 1 }).to({ alpha: 0 }, fades).call(this.closeSelf, this));
    this.swing(this.imgDown, this.resultDown, below, -1, me);
  }

  /** The tween of the mark, which has come when the hand has shown what it is. */
  private swing(hand: Image, mark: Image, rest: number, way: 1 | -1, shape: string): Tween {
    hand.source = fist;
    const shake = Tween.get(hand).set({ y: rest - 23 * way });
    for (const step of swings) shake.to({ y: rest + step * way }, beat);
    shake.call(() => {
      hand.source = shape;
    });
    return Tween.get(mark)
      .wait(beat * swings.length)
      .to({ alpha: 1 }, beat);
  }

  private closeSelf(): void {
    const rewards = this.controller.model.won;
    App.ViewManager.closeView(this);
    ItemUtils.showItems(rewards);
  }

  override close(): void {
    for (const part of [this.imgTop, this.imgDown, this.resultTop, this.resultDown, this.gpView]) Tween.remove(part);
    super.close();
  }
}
