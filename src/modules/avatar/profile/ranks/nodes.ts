import { leaf } from '#engine/layout/node.ts';
import { AvatarRankItem } from './AvatarRankItem.ts';

/** Badge and name of a rank, 156 x 108: `this.rankItem.setRankInfo(row)`. */
export const avatarRankItem = leaf<AvatarRankItem, { currentState?: 'night' }>(AvatarRankItem);
