import { assign } from '#engine/assign.ts';
import { worldModel } from '../neighbours.ts';
import { WorldUtils } from '../WorldUtils.ts';
import type { MapCamera } from './MapCamera.ts';

/** Keeps the camera on a march, with its menu open. */
export class MarchFollower {
  private followTaskMoveId: number | undefined;
  /** Whether an army of the player's was in it when following began. */
  private isMeJoinByTaskMove = false;
  private readonly place = { x: 0, y: 0 };
  /** Where the middle of the screen was when the march was at `place`. */
  private readonly middle = { x: Number.NaN, y: Number.NaN };

  constructor(private readonly camera: MapCamera) {}

  follow(id: number): void {
    const march = worldModel().getTaskMovePush(id);
    if (!march) return;
    WorldUtils.getWorldView()?.showWarLineHeroMenu(march, this.stop);
    this.followTaskMoveId = id;
    this.isMeJoinByTaskMove = march.getIsMeJoin();
    this.step();
  }

  step(): void {
    if (this.followTaskMoveId === undefined) return;
    const march = worldModel().getTaskMovePush(this.followTaskMoveId);
    if (!march || (this.isMeJoinByTaskMove && !march.getIsMeJoin())) {
      this.stop();
      return;
    }
    const { place, middle, camera } = this;
    const { x, y } = place;
    march.getMovePos(place);
    if (place.x === x && place.y === y && camera.center.x === middle.x && camera.center.y === middle.y) return;
    camera.jumpToMapPos(place.x, place.y);
    assign(middle, { x: camera.center.x, y: camera.center.y });
  }

  readonly stop = (): void => {
    WorldUtils.getWorldView()?.hideWarLineHeroMenu();
    this.followTaskMoveId = undefined;
    this.isMeJoinByTaskMove = false;
  };
}
