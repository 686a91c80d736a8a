import { HuntTables } from '../hunts/HuntTables.ts';

export const ZhangJiaoConfig = new HuntTables('zhangjiao');
