import { Group } from '../../display/Group.ts';

/** What `emptyNote` puts in the place of a list without entries. */
export class EmptyNote extends Group {}
