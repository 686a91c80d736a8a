import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';

/** A study with its name on a plate; "bare" it is a slot of 96 with the level in its corner. */
export const TnolySkin = skin(
  { width: 156, height: 128 },
  image('frameImg', { centerX: 0, top: 0, width: 88, states: { bare: { width: 96 } } }),
  image('iconImg', { centerX: 0, top: 10, width: 67, states: { bare: { width: 73 } } }),
  group('effectGrp', { centerX: 0, top: 44, width: 0, height: 0, states: { bare: { top: 48 } } }),
  image('lockImg', {
    source: 'icon/lock',
    centerX: 33,
    top: 52,
    width: 34,
    visible: false,
    states: { bare: { top: -4 } },
  }),
  group(
    'timerGrp',
    { centerX: 0, top: 58, width: 92, height: 26, visible: false },
    frame('ui/field-dark'),
    label('timeLb', { look: 'c lit x', at: [0, 0, 92, 25] }),
  ),
  group(
    'nameGrp',
    { left: 0, right: 0, top: 84, height: 44, states: { bare: { visible: false } } },
    frame('ui/plate'),
    label('nameLb', { look: 'c night x b', left: 6, right: 6, top: 2, height: 22 }),
  ),
  group(
    'levelGrp',
    { left: 0, right: 0, top: 105, height: 20, states: { bare: { top: 70, right: 9 } } },
    label('levelLb', { look: 'c night x muted', left: 0, right: 0, height: 20, states: { bare: { look: 'lit r s' } } }),
  ),
);
