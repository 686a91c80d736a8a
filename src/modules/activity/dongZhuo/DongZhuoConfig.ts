import { HuntTables } from '../hunts/HuntTables.ts';

export const DongZhuoConfig = new HuntTables('dongzhuo');
