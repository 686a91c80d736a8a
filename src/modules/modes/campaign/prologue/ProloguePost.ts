import { assign } from '#engine/assign.ts';
import { Group } from '#engine/display/Group.ts';
import { Image } from '#engine/display/Image.ts';
import { tweenOf } from '#engine/tween/tweenOf.ts';
import { App } from '#framework/App.ts';
import { bubbleOf } from './bubbles.ts';
import { markerPlaces, type PostIndex, posts } from './places.ts';

const marker = 'plix_qjtx_xa_s_001';
const middle = { anchorX: '50%', anchorY: '50%' } as const;
/** Where the tail of each post's bubble points, within the post. The last one is seen zoomed. */
const speakers = [
  { x: -56, y: 24, scale: 1 },
  { x: 130, y: 40, scale: 1 },
  { x: 108, y: 70, scale: undefined },
] as const;

/** One of the first chapter's three posts: held by the enemy and his guards, or taken. */
export class ProloguePost extends Group {
  override touchChildren = false;
  readonly armyImg: Image;
  readonly xiaoBingGp: Image;
  readonly killedImg: Image;
  readonly smallDialogGp = new Group();

  /** The sign of a taken post stands in `signs`, above the armies. */
  constructor(
    readonly postIndex: PostIndex,
    signs: Group,
  ) {
    super();
    const { held, taken, guards, ...box } = posts[postIndex];
    assign<ProloguePost>(this, box, { name: `postGp${postIndex + 1}` });
    this.armyImg = this.add(assign(new Image(), held));
    this.xiaoBingGp = this.add(assign(new Image(), guards));
    const spot = { left: this.x + taken.x, top: this.y + taken.y };
    this.killedImg = signs.add(assign(new Image(taken.source), spot, middle), 0);
    this.smallDialogGp.visible = false;
    this.showTaken(false);
  }

  leave(): void {
    this.visible = this.killedImg.visible = false;
  }

  /** What its guards cry when they are attacked. The bubble stands in `layer`, above the armies. */
  setCry(line: number, layer: Group): void {
    const { x, y, scale } = speakers[this.postIndex];
    layer.add(this.smallDialogGp).add(bubbleOf(line, this.x + x, this.y + y, scale));
  }

  showTaken(isTaken: boolean): void {
    this.killedImg.visible = isTaken;
    this.armyImg.visible = !isTaken;
    this.xiaoBingGp.visible = !isTaken;
    this.touchEnabled = !isTaken;
  }

  /** Crossed swords: it is the next to be attacked. */
  showMarker(isShown: boolean): void {
    const { x, y } = markerPlaces[this.postIndex];
    if (isShown) App.SkeletonUtils?.addUIEffect(this, marker, x, y, 0);
    else App.SkeletonUtils?.removeEffect(this, marker);
  }

  /** The taken picture falls into place with a flash. */
  playKilledImgAction(done: () => void): void {
    this.showTaken(true);
    this.armyImg.visible = true;
    tweenOf(assign(this.killedImg, { alpha: 0, scale: 3.5 }))
      .to({ alpha: 1, scale: 0.95 }, 200)
      .call(() => this.showTaken(true))
      .to({ scale: 1 }, 150);
    const look = { centerX: 0, centerY: 0, glowing: true, alpha: 0, scale: 1.1, ...middle };
    const flash = this.add(assign(new Image('xz_fonts_ysf_png'), look));
    tweenOf(flash)
      .wait(190)
      .to({ alpha: 0.5 }, 10)
      .to({ alpha: 0, scale: 1.25 }, 600)
      .call(() => {
        flash.destroy();
        done();
      });
  }
}
