import { progressBar } from '#engine/controls/nodes.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { shareMenu } from '../../world/popups/ShareMenu.ts';
import { actionArc } from '../arc/ActionArc.ts';
import { belowMiddle, levelBadge, menuGround, plate } from '../arc/nodes.ts';
import { tileBar } from '../arc/TileBar.ts';

export const WorldDotMenuSkin = skin(
  { width: '100%', height: '100%' },
  menuGround(),
  actionArc('btnGroup', {}),
  belowMiddle(
    66,
    plate('nameGroup', 42, levelBadge(), label('nameLb', { look: 'night b' })),
    plate('allianceGroup', 30, label('allianceNameLb', { look: 's night link' })),
    plate(
      'npcDefGroup',
      32,
      image('npcDefImg', { source: 'icon/shield', width: 24 }),
      label('npcDefLb', { look: 's night' }),
    ),
    plate('leagueBuildGroup', 32, label('buildLb', { look: 's night' })),
    progressBar('wallDefBar', { width: 220, colour: 'lake', slideDuration: 0 }),
    progressBar('prosperityBar', { width: 220, slideDuration: 0 }),
    tileBar('tileBar', { width: 248, height: 60 }),
  ),
  shareMenu('shareMenu', {}),
);
