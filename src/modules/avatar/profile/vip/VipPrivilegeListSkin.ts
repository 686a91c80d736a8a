import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group } from '#engine/layout/nodes.ts';

export const VipPrivilegeListSkin = skin({ width: '100%', height: '100%' }, group('listGrp', { ...whole }));
