import { button, fullDlg } from '#common/nodes.ts';
import { iconLabel } from '#engine/controls/nodes.ts';
import { view } from '#engine/layout/furniture/blocks.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { scroller } from '#engine/scroll/nodes.ts';
import { CityKind } from '#framework/ids/CityKind.ts';
import { landOverview } from './LandOverview.ts';
import { land, marks } from './land.ts';

const legend = (kind: CityKind, text: string, at: number, size = 18) =>
  group(
    { at: [394, 14 + 32 * at, 170, 32] },
    image({ source: marks[kind].source, left: 14 - size / 2, centerY: 0, width: size }),
    label({ at: [32, 0, 136, 32], look: 'x night', text }),
  );

const wealth = (icon: string, text: string) =>
  iconLabel({ icon, text, iconSize: 34, gap: 8, width: 160, height: 40, look: 's night' });

export const TheWorldViewSkin = skin(
  { width: '100%', height: '100%' },
  fullDlg(
    'insideDlg',
    { title: tr(3400) },
    group(
      { at: [38, 112, 564, 212] },
      frame('ui/panel-dark'),
      landOverview('overview', { at: [8, 10] }),
      legend(CityKind.di, tr(3401), 0),
      legend(CityKind.ming, tr(3402), 1),
      legend(CityKind.jun, tr(3403), 2),
      legend(CityKind.xian, tr(3404), 3),
      legend(CityKind.player, tr(3405), 4, 20),
      legend(CityKind.alliance, tr(3406), 5, 20),
    ),
    view(
      { top: 332, bottom: 62 },
      scroller(
        'mapScroller',
        { ...whole, direction: 'both', bounces: false },
        group(
          { width: land.width, height: land.height },
          image({ source: 'world_land_jpg', ...whole }),
          group('dotGroup', { ...whole, touchEnabled: true, touchChildren: false }),
          image('localImg', { source: 'v1_img_xuanzhong_png', anchorX: 30.5, anchorY: 60, touchEnabled: false }),
          group('dotNameGroup', { ...whole, touchChildren: false }),
        ),
      ),
      group(
        'resGroup',
        { right: 12, bottom: 70, width: 190, height: 144 },
        frame('ui/foot'),
        group(
          { at: [16, 12, 160], flow: 'column' },
          wealth('world_land_rich_png', tr(3408)),
          wealth('world_land_fair_png', tr(3409)),
          wealth('world_land_poor_png', tr(3410)),
        ),
      ),
      button('resBtn', { right: 10, bottom: 12, width: 140, height: 50, colour: 'blue', label: tr(3407) }),
    ),
  ),
);
