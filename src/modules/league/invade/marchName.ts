import { addMarchName } from '#modules/world/world/records/marchNames.ts';
import { TaskMovePushMt } from '#modules/world/world/WorldEnums.ts';
import { InvadeConfig } from './InvadeConfig.ts';

addMarchName(TaskMovePushMt.nanman, (sender) => InvadeConfig.base[sender]?.name);
