import { button, fullDlg } from '#common/nodes.ts';
import { iconLabel } from '#engine/controls/nodes.ts';
import { view } from '#engine/layout/furniture/blocks.ts';
import { footer } from '#engine/layout/furniture/feet.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { scroller } from '#engine/scroll/nodes.ts';
import { CityKind } from '#framework/ids/CityKind.ts';

export const diamond = { x: 80, y: 129, width: 1760, height: 880 } as const;

export const markers = {
  [CityKind.di]: 'v1_img_tianxia_luoyang_png',
  [CityKind.ming]: 'v1_img_tianxia_mingcheng_png',
  [CityKind.jun]: 'v1_img_tianxia_juncheng_png',
  [CityKind.xian]: 'v1_img_tianxia_xiancheng_png',
  [CityKind.player]: 'v1_img_tx_wjszwzbs_png',
  [CityKind.alliance]: 'v1_img_tx_lmblbs_png',
} as const;

const overDiamond = { at: [diamond.x, diamond.y, diamond.width, diamond.height] } as const;

const legend = (kind: CityKind, text: string, at: number, iconSize = 50) =>
  group(
    { at: [10 + 132 * (at % 3), 12 + 52 * Math.floor(at / 3), 150, 50] },
    image({ source: markers[kind], left: 22 - iconSize / 2, centerY: 0, width: iconSize }),
    label({ at: [44, 0, 106, 50], look: 'x night', text }),
  );

const wealth = (icon: string, text: string) =>
  iconLabel({ icon, text, iconSize: 34, gap: 8, width: 160, height: 40, look: 's night' });

export const TheWorldViewSkin = skin(
  { width: '100%', height: '100%' },
  fullDlg(
    'insideDlg',
    { title: tr(3400) },
    view(
      { bottom: 178 },
      scroller(
        'mapScroller',
        { ...whole, direction: 'both', bounces: false },
        group(
          { width: 1920, height: 1138 },
          image({ source: 'world_land_jpg', ...whole }),
          group('dotGroup', { ...overDiamond, touchEnabled: true }),
          group('dotNameGroup', { ...overDiamond, touchChildren: false }),
          group(overDiamond, image('localImg', { source: 'v1_img_xuanzhong_png', anchorX: 30.5, anchorY: 60 })),
        ),
      ),
      group(
        'resGroup',
        { right: 8, bottom: 8, width: 190, height: 144 },
        frame('ui/foot'),
        group(
          { at: [16, 12, 160], flow: 'column' },
          wealth('world_land_rich_png', tr(3408)),
          wealth('world_land_fair_png', tr(3409)),
          wealth('world_land_poor_png', tr(3410)),
        ),
      ),
    ),
    footer(
      128,
      legend(CityKind.di, tr(3401), 0),
      legend(CityKind.ming, tr(3402), 1),
      legend(CityKind.jun, tr(3403), 2),
      legend(CityKind.xian, tr(3404), 3),
      legend(CityKind.player, tr(3405), 4, 26),
      legend(CityKind.alliance, tr(3406), 5, 26),
      button('resBtn', { right: 14, top: 36, width: 134, height: 54, colour: 'blue', label: tr(3407) }),
    ),
  ),
);
