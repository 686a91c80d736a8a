import type { NameColour } from '#common/items/icons/nameColour.ts';
import type { Share } from '#modules/chat/chat/shares/Share.ts';
import type { FunctionOf } from '../BaseController.ts';
import type { ServerMessage } from '../net/ServerMessage.ts';
import type { PackItemFrom } from './PackItemFrom.ts';

type FunctionId<Form> = FunctionOf<'Common', Form>;
type ItemDetail = (
  id: number | string,
  isFromPack?: boolean,
  /** Where the item is shown from. */
  fromType?: PackItemFrom,
  showPiece?: boolean,
  /** Colour of the name; true for cream. */
  color?: NameColour,
) => void;

/** Functions of the module `Common`, which every module calls. */
export const CommonConst = {
  /** With a reply whose state is not 200: tells the player why. */
  SHOW_TIPS: 1 as FunctionId<(reply: ServerMessage) => void>,
  /** With what is shared, as `ShareView` takes it. */
  SHOW_SHARE: 2 as FunctionId<(share: Share) => void>,
  /** The detail popup that fits the kind of the id. */
  SHOW_ITEM_DETAIL: 3 as FunctionId<ItemDetail>,
} as const;
