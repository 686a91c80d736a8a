import { clock } from '#engine/clock.ts';
import type { Group } from '#engine/display/Group.ts';
import { App } from '#framework/App.ts';
import { MovieClipEx } from '#framework/animation/MovieClipEx.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import { worldModel } from '../../neighbours.ts';
import type { ViewDotMsg } from '../../records/ViewDotMsg.ts';
import { reachOf } from '../../rules/reach.ts';
import { IdleList } from '../IdleList.ts';
import type { MapSprites } from '../MapSprites.ts';
import { BartizanArrow } from './BartizanArrow.ts';

/** Milliseconds between two shots at a march. */
const reload = 2500;

function covers(tower: ViewDotMsg, { x, y }: Point): boolean {
  const [{ width, height }, middle] = [reachOf(tower), tower.getMapPos()];
  return App.MathUtils.pointInLingxingEx(width, height, x - middle.x + width / 2, y - middle.y + height / 2);
}

/** Watchtowers shoot at those who march against their alliance. It is only for the eye: the server knows nothing of it. */
export class DotBartizanMgr {
  /** Arrows by march. */
  private readonly bartizanArrows = new Map<number, BartizanArrow>();
  private readonly arrowBlasts = new Map<number, MovieClipEx>();
  private readonly bartizanArrowCds = new Map<number, number>();
  private readonly arrows: IdleList<BartizanArrow>;
  private readonly blasts: IdleList<MovieClipEx>;

  constructor(
    group: Group,
    private readonly sprites: MapSprites,
  ) {
    this.arrows = new IdleList(group, () => new BartizanArrow());
    this.blasts = new IdleList(group, () => new MovieClipEx(), { anchorX: 78.5, anchorY: 100.5 });
  }

  showBartizanArrow(id: number): void {
    if (clock.now() - (this.bartizanArrowCds.get(id) ?? -reload) < reload) return;
    this.bartizanArrowCds.set(id, clock.now());
    const march = worldModel().getTaskMovePush(id);
    if (!march?.tlid || march.tlid === march.lid || march.getIsGoodForMe()) return;
    if (this.bartizanArrows.has(id) || this.arrowBlasts.has(id)) return;
    const target = march.getMovePos();
    const tower = this.sprites
      .getDotsByType(ViewDotType.bartizan)
      .map((sprite) => sprite.getViewDotMsg())
      .find((dot) => dot?.getIsComplete() && dot.getAllianceId() === march.tlid && covers(dot, target));
    if (!tower) return;

    const arrow = this.arrows.pop();
    this.bartizanArrows.set(id, arrow);
    arrow.initData(tower.getMapPos(), target, () => {
      this.bartizanArrows.delete(id);
      this.arrows.push(arrow);
      this.showArrowBlast(id, target.x, target.y);
    });
  }

  showArrowBlast(id: number, x: number, y: number): void {
    if (this.arrowBlasts.has(id)) return;
    const blast = this.blasts.pop();
    this.arrowBlasts.set(id, blast);
    blast.setPosition(x, y);
    const end = () => {
      this.arrowBlasts.delete(id);
      blast.release();
      this.blasts.push(blast);
    };
    blast.initMc('gongt_sa_xxa', () => blast.gotoAction('act', 1, end));
  }

  release(): void {
    for (const each of [...this.bartizanArrows.values(), ...this.arrowBlasts.values()]) each.release();
    this.arrows.clear();
    this.blasts.clear();
  }
}
