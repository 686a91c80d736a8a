import type { Dot } from '../../../../engine/controls/RedDot.ts';
import { box } from '../../../../engine/layout/node.ts';
import type { GroupProps } from '../../../../engine/layout/nodes.ts';
import type { TapPanel } from './TapPanel.ts';

/** A panel that is pressed as one. */
export const tapPanel = box<TapPanel, GroupProps & { dot?: Dot }>('TapPanel');
