import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { Pair, Point } from '#framework/kit/MathUtils.ts';
import { FightConfig } from './FightConfig.ts';
import { Action, FightDir, FightInfluence } from './FightConst.ts';
import { directionTo, stepTowards } from './field/geometry.ts';
import { startPlaces } from './field/places.ts';
import { getEnemyInFluence, parseIndexToPos, parseIndexToPosInDefer } from './field/slots.ts';

const { T, M, D } = FightDir;

const soldierTables = {
  [FightInfluence.LD]: { [T]: FightConfig.soldierLUPos, [M]: FightConfig.soldierLMPos, [D]: FightConfig.soldierLDPos },
  [FightInfluence.RU]: { [T]: FightConfig.soldierRUPos, [M]: FightConfig.soldierRMPos, [D]: FightConfig.soldierRDPos },
};

const byFacing = (up: Action, middle: Action, down: Action) => {
  const actions = { [T]: up, [M]: middle, [D]: down };
  return (facing: FightDir): Action => actions[facing];
};

interface Leader extends Point {
  readonly influence: FightInfluence;
  readonly faceDir: FightDir;
}

export const FightUtils = {
  /** Announcements and hints of the tutorial wait meanwhile. */
  isInFight: (): boolean => App.ViewManager.isOpen(ViewConst.Fight),

  parseIndexToPos,
  parseIndexToPosInDefer,
  getEnemyInFluence,
  initMatrixPosFirst: () => startPlaces,

  getSoldierPos(side: FightInfluence, x: number, y: number, facing: FightDir, soldier: number): Pair {
    const [offsetX, offsetY] = soldierTables[side][facing][soldier - 1] ?? [0, 0];
    return [x + offsetX, y + offsetY];
  },

  getSoldierOrginPos: ({ influence, x, y, faceDir }: Leader, soldier: number): Pair =>
    FightUtils.getSoldierPos(influence, x, y, faceDir, soldier),

  /** The facing of a figure that goes from the first point to the second. */
  getMcMoveDir(side: FightInfluence, x0: number, y0: number, x1: number, y1: number): FightDir {
    const isLeft = side === FightInfluence.LD;
    const limits = String(FightConfig.getInitValue(isLeft ? 'leftAngle' : 'rightAngle')).split(',');
    const [first = 0, second = 0, third = 0] = limits.map(Number);
    const angle = directionTo({ x: x0, y: y0 }, { x: x1, y: y1 });
    if (angle >= first && angle < second) return isLeft ? T : D;
    if (angle >= second && angle < third) return M;
    return isLeft ? D : T;
  },

  getSoldierNumByHpPer: (percent: number): number => Math.max(0, Math.ceil((percent - 10) / 15)),

  /** `speed` is in pixels a frame, however long the frame is; `elapsed` is the frame's battle time. */
  doMoveStep(x0: number, y0: number, x1: number, y1: number, speed: number, elapsed: number): Pair {
    const { x, y } = stepTowards({ x: x0, y: y0 }, { x: x1, y: y1 }, FightUtils.stepLength(speed, elapsed));
    return [x, y];
  },

  stepLength: (speed: number, elapsed: number): number => (elapsed > 0 ? (speed * elapsed) / FightConfig.frameTime : 0),

  getMcDirStand: byFacing(Action.StandU, Action.StandM, Action.StandD),
  getMcDirMove: byFacing(Action.MoveU, Action.MoveM, Action.MoveD),
  getMcDirAttackA: byFacing(Action.AttackAU, Action.AttackAM, Action.AttackAD),
  getMcDirAttackB: byFacing(Action.AttackBU, Action.AttackBM, Action.AttackBD),
  getMcDirHurt: byFacing(Action.HurtU, Action.HurtM, Action.HurtD),
};
