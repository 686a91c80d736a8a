/** Runs within the client of the browser tests: what the world map shows. */
import { curtain } from '#engine/display/Curtain.ts';
import { stage } from '#engine/display/Stage.ts';
import { toStage } from '#engine/input/touch.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { jumpToTile } from '#modules/world/world/askWorld.ts';
import { worldModel } from '#modules/world/world/neighbours.ts';
import { WorldUtils } from '#modules/world/world/WorldUtils.ts';

export const world = {
  tile: () => WorldUtils.getWorldView()?.getCenterPos(),
  jumpTo: jumpToTile,
  objects: () => (curtain.waits ? 0 : (WorldUtils.getWorldLayer()?.groups.unit.children.length ?? 0)),
  rests: () => WorldUtils.getWorldLayer()?.moving === false,

  beaten: () => worldModel().getKilledRebelLv(),
  armies: () => worldModel().getTaskMsgList().length,
  /** Seconds until the attacks on the own city arrive. */
  attacks: () =>
    worldModel()
      .getEnemyToMeList()
      .map((war) => war.getCd() / 1000),

  /** Brings a known object of that kind and of at least that level to the middle. False while there is none. */
  lookAt(kind: keyof typeof ViewDotType, level = 0): boolean {
    const dots = [...worldModel().getViewDotMsgs().values()];
    const found = dots.find((dot) => dot.t === ViewDotType[kind] && dot.getDotLv() >= level);
    if (found) WorldUtils.getWorldLayer()?.jumpToDotPos(found.x, found.y);
    return !!found;
  },

  /** Level of the rebels in the middle of the screen. */
  levelInMiddle(): number | undefined {
    const { x = 0, y = 0 } = world.tile() ?? {};
    const dot = worldModel().getViewDotMsgByDotKey(WorldUtils.getDotKey(x, y));
    return dot?.t === ViewDotType.rebel ? dot.getDotLv() : undefined;
  },

  /** Whether a march is in the middle of the screen. */
  follows(): boolean {
    const { x = 0, y = 0 } = worldModel().getWorldCenterMapPos() ?? {};
    const places = [...worldModel().getTaskMovePushs().values()].map((march) => march.getMovePos());
    return places.some((place) => Math.hypot(place.x - x, place.y - y) < 20);
  },

  /** In the window's pixels: a marching figure that can be tapped, with no object under it or close by. */
  freeFigure(): [x: number, y: number] | undefined {
    const isFree = (x: number, y: number) => {
      const { row, col } = WorldUtils.getDotPosByMapPos(x, y);
      return !worldModel().getViewDotMsgByDotKey(WorldUtils.getDotKey(row, col));
    };
    for (const figure of WorldUtils.getWorldLayer()?.groups.figures.children ?? []) {
      const { x, y } = toStage(figure, 100, 80);
      const isClear = [-25, 25].every((way) => isFree(figure.x + way, figure.y) && isFree(figure.x, figure.y + way));
      if (isClear && y > 0 && y < stage.height && x > 0 && x < stage.width && stage.touches.partAt(x, y) === figure)
        return [(x * innerWidth) / stage.width, (y * innerWidth) / stage.width];
    }
    return undefined;
  },
};
