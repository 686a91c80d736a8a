import type { Group } from '#engine/display/Group.ts';
import type { BaseController } from '../BaseController.ts';
import type { ViewId } from './Screens.ts';

/** How a view is made and where it belongs. */
export interface ViewDesc {
  readonly key: ViewId;
  /** Name of its class. */
  readonly view: string;
  /** A layer, or a group within the view that holds this one. */
  readonly layer: Group;
  readonly controller: BaseController;
  /** The view that holds this one; 0 for none. */
  readonly parentKey: ViewId | 0;
  readonly isSubView: boolean;
  /** Views that this one holds. Only one of them is open at a time. */
  subKeys?: ViewId[];
}
