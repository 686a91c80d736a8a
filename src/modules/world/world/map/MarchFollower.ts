import { worldModel } from '../neighbours.ts';
import { WorldUtils } from '../WorldUtils.ts';
import type { MapCamera } from './MapCamera.ts';

/** Keeps the camera on a march, with its menu open. */
export class MarchFollower {
  private followTaskMoveId: number | undefined;
  /** Whether an army of the player's was in it when following began. */
  private isMeJoinByTaskMove = false;
  private readonly place = { x: 0, y: 0 };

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
    march.getMovePos(this.place);
    this.camera.jumpToMapPos(this.place.x, this.place.y);
  }

  readonly stop = (): void => {
    WorldUtils.getWorldView()?.hideWarLineHeroMenu();
    this.followTaskMoveId = undefined;
    this.isMeJoinByTaskMove = false;
  };
}
