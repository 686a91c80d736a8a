import { commonList } from '#common/lists/nodes.ts';
import { button } from '#common/nodes.ts';
import { timer, view } from '#engine/layout/furniture/blocks.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { fill, group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { scroller } from '#engine/scroll/nodes.ts';
import { chatStrip } from '#modules/chat/chat/ChatStrip.ts';
import { crewLobby } from '../lobby/BoatraceTeamView.ts';
import { myCrew } from './BoatraceMyTeamView.ts';
import { BoatraceRankItemView } from './BoatraceRankItemView.ts';
import { skillCd } from './BoatraceSkillCdView.ts';

/** Height of the rankings, and of what is left of them while the river ahead must be seen. */
export const rankingHeights = { whole: 182, folded: 44 } as const;

/** One of the two rankings at the head of the river. */
const ranking = <const Kind extends 'per' | 'ser'>(kind: Kind, title: number, note: 1 | 2) =>
  group(
    `${kind}Gp` as const,
    { [kind === 'per' ? 'left' : 'right']: 8, top: 60, width: 270, height: rankingHeights.whole, touchEnabled: true },
    frame('ui/panel-dark'),
    group(
      `${kind}Places` as const,
      { at: [0, 0, 270, 140] },
      label(kind === 'per' ? 'myRankDesLb' : 'serverRankDesLb', {
        at: [14, 6, 242, 28],
        look: 'night s b gilt c',
        text: tr(title),
      }),
      commonList(`${kind}List` as const, { at: [7, 36, 256, 98], row: BoatraceRankItemView, gap: 4 }),
      label(`emptyTips${note}` as const, { at: [7, 60, 256, 40], look: 'night s c', text: tr(5920) }),
    ),
    label(kind === 'per' ? 'myRankLb' : 'serverRankLb', {
      left: 14,
      width: 242,
      bottom: 8,
      height: 26,
      look: 'night s c',
    }),
  );

/** A round button that rests after use. */
const wheel = <const Button extends string, const Rest extends string>(
  place: object,
  name: Button,
  rest: Rest,
  icon: string,
  mirrored = false,
) =>
  group(
    { width: 92, height: 92, ...place },
    button(name, { ...whole, face: 'ui/medal-lake', icon }),
    skillCd(rest, { ...whole, mirrored }),
  );

export const BoatraceSkin = skin(
  { width: '100%', height: '100%' },
  view(
    { top: 176, bottom: 62 },
    // Water, until its pictures have come.
    fill({ colour: '#3685b6', ...whole }),
    scroller('gMapScroller', { ...whole, direction: 'both', bars: 'never', bounces: false, cuts: false }),
    group(
      { centerX: 0, top: 8, width: 290, height: 44 },
      frame('ui/plate'),
      timer('timeLb', { centerX: 0, centerY: 0, look: 'night b s' }),
    ),
    ranking('per', 20853, 1),
    ranking('ser', 20854, 2),
    group(
      'runGrp',
      { ...whole, touchEnabled: false },
      myCrew('boatMyTeam', { left: 0, top: 272 }),
      wheel({ left: 16, bottom: 62 }, 'btnTurnLeft', 'ltCDAnima', 'ui/sign-back'),
      wheel({ right: 16, bottom: 62 }, 'btnTurnRight', 'rtCDAnima', 'ui/sign-next', true),
      wheel({ centerX: 0, bottom: 62 }, 'btnSkill', 'skCDAnima', 'icon/drum'),
      group(
        'heldGrp',
        { centerX: 0, bottom: 62, width: 92, height: 92 },
        frame('ui/medal-gold'),
        image('imgSkill', { at: [14, 14, 64, 64] }),
      ),
      group(
        { centerX: 0, bottom: 164, width: 400, height: 52, touchEnabled: false },
        frame('ui/plate'),
        label('labSkillDesc', { width: 376, centerX: 0, centerY: 0, look: 'night s c lines' }),
      ),
    ),
    group(
      'readyGrp',
      { ...whole, touchEnabled: false },
      crewLobby('boatTeam', { left: 8, right: 8, bottom: 134 }),
      button('btnStart', { colour: 'gold', label: tr(20859), centerX: 0, bottom: 60, width: 252, height: 60 }),
    ),
    chatStrip('chatStrip', { left: 8, right: 8, bottom: 10, withCross: true }),
    group('gEffect', { centerX: 0, centerY: 0, width: 0, height: 0 }),
    group('wxNoticeGp', { right: 8, top: 272, width: 0, height: 0 }),
  ),
);
