import { vi } from 'vitest';
import type { Group } from '#engine/display/Group.ts';
import { Image } from '#engine/display/Image.ts';
import { stage } from '#engine/display/Stage.ts';
import { toStage } from '#engine/input/touch.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import { enterWorld } from '#modules/world/world/map/samples.ts';
import { worldModel } from '#modules/world/world/neighbours.ts';
import type { DotRecord } from '#modules/world/world/records/wire.ts';
import { WorldUtils } from '#modules/world/world/WorldUtils.ts';
import { partsOf } from './screen.ts';
import { startLord } from './startLord.ts';

/** For the tests of the world map. */

/** Open land, far from all edges. */
export const here = { x: 232, y: 272 };
export const near = (rows: number, cols: number): Point => ({ x: here.x + rows, y: here.y + cols });

export function opened() {
  const [screen, map] = [WorldUtils.getWorldView(), WorldUtils.getWorldLayer()];
  if (!screen || !map) throw new Error('The world is not open');
  return { screen, map };
}

/** The map at `here`, where the server knows of these objects and of no march. Menus are only noted. */
export async function startMap(dots: DotRecord[] = []) {
  const { client, told } = await startLord('mid');
  client.server.answer('WORLD_ARROUNDDOT_REQ', { body: { ...here, dots } });
  client.server.answer('WORLD_LOADMARCHBLOCK_REQ', { body: { tp: [] } });
  enterWorld(here);
  await client.wait(300);
  const { screen, map } = opened();
  const menus = {
    ring: vi.spyOn(screen, 'showDotMenu').mockReturnValue(),
    tile: vi.spyOn(screen, 'showMigrationMenu').mockReturnValue(),
    march: vi.spyOn(screen, 'showWarLineHeroMenu').mockReturnValue(),
  };

  function tapAt({ x, y }: Point): void {
    const point = toStage(map.groups.diamond, x, y);
    stage.touches.begin(point.x, point.y);
    stage.touches.end(point.x, point.y);
  }
  const tapTile = ({ x, y }: Point) => tapAt(WorldUtils.getMapPosByDotPos(x, y));
  return { client, told, screen, map, menus, tapAt, tapTile, model: worldModel() };
}

export const imagesIn = (group: Group): Image[] => partsOf(group).filter((part) => part instanceof Image);
export const picturesIn = (group: Group): string[] => imagesIn(group).map(({ source }) => source);
