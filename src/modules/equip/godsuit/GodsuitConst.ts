import type { FunctionOf } from '#framework/BaseController.ts';
import type { NoticeId } from '#framework/Notice.ts';
import type { GodsuitVo } from './GodsuitVo.ts';

type FunctionId<Form> = FunctionOf<'Godsuit', Form>;
type OfPiece = FunctionId<(uid: string) => void>;
type OfPosition = FunctionId<(position: number) => void>;

/** Functions of the module `Godsuit`. Their ids are those of the requests. */
export const GodsuitConst = {
  GODSUIT_LOAD_REQ: 8651 as FunctionId<() => Promise<string>>,
  GODSUIT_PUTON_REQ: 8652 as FunctionId<(uid: string, position: number) => void>,
  GODSUIT_TAKEOFF_REQ: 8653 as OfPiece,
  GODSUIT_STRENG_REQ: 8654 as OfPiece,
  GODSUIT_STAR_REQ: 8655 as OfPiece,
  /** Composes these pieces, the main one first, into one of the kind `target`. */
  GODSUIT_BUILD_REQ: 8656 as FunctionId<(uids: readonly string[], target: number) => void>,
  /** Refines a position; `locked` are the slots that stay as they are. */
  GODSUIT_SUCC_REQ: 8657 as FunctionId<(position: number, locked: readonly number[]) => void>,
  GODSUIT_SAVE_REQ: 8658 as OfPosition,
  GODSUIT_CAPACIYT_REQ: 8659 as FunctionId<() => void>,
  GODSUIT_ONEBUILD_REQ: 8661 as FunctionId<(target: number) => void>,
  GODSUIT_ONEPUTON_REQ: 8662 as FunctionId<() => void>,
  GODSUIT_SHARE_REQ: 8663 as FunctionId<(uid: string, channel: number) => void>,
  GODSUIT_CANCEL_REQ: 8664 as OfPosition,
  /** A piece was chosen for a slot of the compose screen. */
  GODSUIT_MEKE_REPLACE: 'GODSUIT_MEKE_REPLACE' as NoticeId<[piece: GodsuitVo, slot: number]>,
} as const;

/** The places on the lord are 1 to this. */
const GodsuitPosNum = 10;
export const godsuitPositions: readonly number[] = Array.from({ length: GodsuitPosNum }, (_, at) => at + 1);

/** The two ladders on which a piece grows. */
export const GodsuitUpType = { Strength: 1, Star: 2 } as const;
export type GodsuitUpType = (typeof GodsuitUpType)[keyof typeof GodsuitUpType];
