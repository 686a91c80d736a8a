import { addDetailValues } from '#modules/avatar/profile/details.ts';
import { WorldUtils } from '../world/WorldUtils.ts';

addDetailValues({ 56: () => WorldUtils.getWorldQueueLimit(), 58: () => WorldUtils.getGatherNum() });
