import { avatarIcon } from '#common/heads/nodes.ts';
import { fullDlg, tapGroup } from '#common/nodes.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';

/** A row that is pressed as a whole. */
const entry = <const Name extends string>(name: Name, icon: string, text: string) =>
  tapGroup(
    name,
    { width: 564, height: 84 },
    rowPanel({}),
    image({ source: icon, at: [16, 14, 56] }),
    label({ at: [88, 0, 400, 84], look: 'b', text }),
    image({ source: 'ui/becomes', right: 24, centerY: 0, height: 24 }),
  );

export const SetViewSkin = skin(
  { width: '100%', height: '100%' },
  fullDlg(
    'fullDlg',
    { title: tr(7505) },
    group(
      { at: [38, 112, 564, 120] },
      frame('ui/panel-dark'),
      avatarIcon('head', { at: [16, 16, 88, 88] }),
      label('accountLb', { at: [122, 16, 420, 32], look: 'night h' }),
      label('serverLb', { at: [122, 52, 420, 26], look: 'night s muted' }),
      label('versionLb', { at: [122, 78, 420, 26], look: 'night s muted' }),
    ),
    group(
      { at: [38, 246, 564], flow: 'column', gap: 8 },
      entry('gameBtn', 'icon/settings', tr(7545)),
      entry('accountBtn', 'icon/seal', tr(7546)),
      entry('serverBtn', 'icon/compass', tr(7547)),
      entry('helpBtn', 'icon/books', tr(7549)),
      entry('fightBtn', 'icon/swords', tr(1624)),
      entry('serviceBtn', 'icon/letter', tr('联系客服')),
    ),
  ),
);
