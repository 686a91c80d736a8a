/*
 * Gives `CircleList` one touchable group, `baseGroup`, that holds its slots and hears swipes.
 */
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group } from '#engine/layout/nodes.ts';

export const CircleListSkin = skin({ width: 640, height: 152 }, group('baseGroup', { touchEnabled: true, ...whole }));
