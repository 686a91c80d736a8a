// Headdresses that belong to one hero each: he is known by his, also when he is small and without colours.
import type { OwnHat } from '../headgear.ts';
import { otherHats } from './hats/other.ts';
import { shuHats } from './hats/shu.ts';
import { weiHats } from './hats/wei.ts';
import { wuHats } from './hats/wu.ts';

const hats = { ...weiHats, ...shuHats, ...wuHats, ...otherHats } satisfies Record<string, OwnHat>;
export type OwnHead = keyof typeof hats;
export const ownHats: Readonly<Record<OwnHead, OwnHat>> = hats;
export const isOwnHead = (head: string): head is OwnHead => head in hats;
