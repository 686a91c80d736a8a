import { leagueFlag } from '#common/heads/LeagueFlagItem.ts';
import { avatarIcon } from '#common/heads/nodes.ts';
import { commonList } from '#common/lists/nodes.ts';
import { textColumns } from '#common/lists/TextColumns.ts';
import { button } from '#common/nodes.ts';
import { emptyNote } from '#engine/layout/furniture/blocks.ts';
import { footButtons, footer } from '#engine/layout/furniture/feet.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { type LayoutNode, skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { LeagueHegemonyJoinItem } from './LeagueHegemonyJoinItem.ts';

const caption = (text: string) => label({ at: [14, 8, 190, 26], look: 'night s b gilt', text });
const unknown = <const Name extends string>(name: Name) =>
  label(name, { at: [14, 62, 248, 30], look: 'night c muted', text: tr(5461) });
const champions = group(
  { at: [38, 178, 564, 140] },
  group(
    'leagueGp',
    { at: [0, 0, 276, 140], touchEnabled: true },
    frame('ui/panel-dark'),
    caption(tr(5490)),
    unknown('noLeagueLb'),
    leagueFlag('leagueFlag', { at: [10, 38, 92, 92] }),
    label('leagueNameLb', { at: [112, 48, 156, 30], look: 'night b' }),
    label('leagueServerLb', { at: [112, 78, 156, 24], look: 'night s' }),
  ),
  group(
    'lordGp',
    { at: [288, 0, 276, 140], touchEnabled: true },
    frame('ui/panel-dark'),
    caption(tr(5491)),
    unknown('noLordLb'),
    avatarIcon('lordIcon', { at: [14, 42, 84, 84] }),
    image('vipImg', { at: [200, 6], height: 30 }),
    label('lordNameLb', { at: [112, 44, 156, 30], look: 'night b' }),
    label('winsLb', { at: [112, 74, 156, 24], look: 'night s' }),
    label('lordServerLb', { at: [112, 100, 156, 24], look: 'night s' }),
  ),
);

/** `top`: where the phase stands, below the champions and what else there is. */
export const signSkin = <const Others extends readonly LayoutNode[]>(top: number, ...others: Others) =>
  skin(
    { width: '100%', height: '100%' },
    champions,
    ...others,
    label('stateLb', { at: [42, top, 556, 30], look: 'c b' }),
    group(
      { at: [38, top + 38, 564, 36] },
      frame('ui/plate'),
      textColumns('titles', { left: 4, right: 4, top: 0, bottom: 0, look: 'c x b night gilt' }),
    ),
    emptyNote('emptyGp', { icon: 'icon/banner', title: tr(5493), line: tr(5501), top: top + 82, visible: false }),
    commonList('list', { row: LeagueHegemonyJoinItem, left: 38, width: 564, top: top + 82, bottom: 138 }),
    footer(
      84,
      label('countLb', { at: [24, 12, 330, 30], look: 'night b' }),
      label('daysLb', { at: [24, 42, 330, 28], look: 'night s muted' }),
      footButtons(12, button('joinBtn', { colour: 'gold' })),
    ),
  );

export const LeagueHegemonySignSkin = signSkin(326);
