import { commonList } from '#common/lists/nodes.ts';
import { button, buttonList, fullDlg, leadButton } from '#common/nodes.ts';
import { emptyNote } from '#engine/layout/furniture/blocks.ts';
import { footer } from '#engine/layout/furniture/feet.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { ViewMapingIndex } from '#framework/ids/ViewMapingIndex.ts';
import { EnemyItemView } from './rows/EnemyItemView.ts';
import { SocialItemView } from './rows/SocialItemView.ts';
import { SocialTab } from './SocialConst.ts';

const { FRIEND, VITGIFT, ENEMY, BLACK } = SocialTab;

export const SocialMainSkin = skin(
  { width: '100%', height: '100%' },
  fullDlg(
    'fullDlg',
    { title: tr(12078), help: ViewMapingIndex.FriendView },
    buttonList('tabList', {
      names: [tr(12078), tr(12079), tr(12116), tr(12080)],
      views: [FRIEND, VITGIFT, ENEMY, BLACK],
    }),
    label('tipLb', { at: [42, 174, 556, 32], look: 's b muted' }),
    commonList('lordList', { row: SocialItemView, gap: 8, ...between(212) }),
    commonList('enemyList', { row: EnemyItemView, gap: 8, ...between(212) }),
    emptyNote('noFriends', { scene: 'friends', title: tr(12178), line: tr(12179) }),
    emptyNote(
      'noGifts',
      { scene: 'goods', title: tr(12181), line: tr(12182) },
      leadButton('toFriendsBtn', { label: tr(12183) }),
    ),
    emptyNote('noEnemies', { scene: 'reports', title: tr(12184), line: tr(12185) }),
    emptyNote('noBlocked', { scene: 'friends', title: tr(21351), line: '' }),
    footer(
      84,
      label('bottomLb', { left: 16, right: 16, top: 0, bottom: 0, look: 'c s night muted' }),
      button('addBtn', { colour: 'blue', label: tr(12085), at: [24, 12, 250, 60] }),
      button('sendAllBtn', { colour: 'gold', label: tr(12127), at: [294, 12, 250, 60] }),
      button('takeAllBtn', { colour: 'gold', label: tr(12126), at: [159, 12, 250, 60] }),
    ),
  ),
);
