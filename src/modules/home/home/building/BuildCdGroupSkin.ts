import { skin } from '#engine/layout/node.ts';
import { group } from '#engine/layout/nodes.ts';

/** What a building works on, one below the other. */
export const BuildCdGroupSkin = skin({}, group('baseGroup', { flow: 'column', gap: 2 }));
