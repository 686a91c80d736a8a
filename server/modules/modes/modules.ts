import type { AnyModule } from '../../core/GameModule.ts';
import { campaign } from './campaign/campaign.ts';
import { warHall } from './warHall.ts';

export const modesModules: readonly AnyModule[] = [campaign, warHall];
