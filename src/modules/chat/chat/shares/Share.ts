import type { Part } from '#engine/display/Part.ts';
import type { ShareType } from '#framework/ids/ShareType.ts';
import type { Fill } from '../ChatConst.ts';

/** What the share dialog is opened with. Each kind reads only its own fields. */
export interface Share {
  /** The control that was tapped: the dialog stands beside it. */
  readonly view: Part;
  readonly shareType: ShareType;
  /** Of ranks and texts: the row of `chat_share` and its values. A text may carry a `SharedThing` as JSON. */
  readonly shareId?: number;
  readonly fill?: Fill;
  readonly svo?: string;
  /** Of equipment, of a hero, and of all other things. */
  readonly uuid?: string;
  readonly heroId?: number;
  readonly uid?: string;
  /** Equipment that was seen in a report. */
  readonly equipRp?: { readonly quality: number; readonly name: string; readonly evo: object };
}
