import { leaf } from '#engine/layout/node.ts';
import type { AvatarIconView } from './AvatarIconView.ts';

/** The head of a player or an enemy in a square: `this.head.setAvatarInfo(record)`. A frame that he wears stands out by 8%. */
export const avatarIcon = leaf<AvatarIconView>('AvatarIconView');
