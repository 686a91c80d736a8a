import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';

/** What the maze's records need to know of each other. */
interface MazeState {
  readonly pass?: number | undefined;
  readonly cob?: readonly number[] | undefined;
  readonly lr: number;
  readonly rob: number;
  readonly lv?: number | undefined;
  getHeroById(id: number): { readonly lv: number } | undefined;
}

/** Records are made with the model, so they ask for it only when they are asked themselves. */
export const mazeState = (): MazeState | undefined => modelOf(ControllerConst.Maze);
