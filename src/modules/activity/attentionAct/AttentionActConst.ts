import type { FunctionOf } from '#framework/BaseController.ts';
import type { ServerRequest } from '#framework/kit/ServerRequest.ts';

type FunctionId<Form> = FunctionOf<'AttentionAct', Form>;
type Without = FunctionId<() => ServerRequest>;

/** Functions of the module `AttentionAct`. */
export const AttentionActConst = {
  /** The player follows the game's page. */
  ATTENTIONACT_ATT_REQ: 1 as Without,
  ATTENTIONACT_GETAWARD_REQ: 3 as Without,
} as const;
