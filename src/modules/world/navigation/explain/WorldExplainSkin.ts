import { buttonList, commonDlg } from '#common/nodes.ts';
import { TabType } from '#common/tabs/TabType.ts';
import { view } from '#engine/layout/furniture/blocks.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { scroller } from '#engine/scroll/nodes.ts';

export const playground = { width: 524, height: 330 } as const;
export const town = { width: 130, height: 98 } as const;
export const bannerWidth = 170;

const city = 'v1_img_building52_png';

export const WorldExplainSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'commonDlg',
    { title: tr(20207), dlgHeight: 660 },
    buttonList('tabList', {
      tabType: TabType.SECTAB,
      names: [tr(20204), tr(20205), tr(20206)],
      views: [0, 1, 2],
      at: [34, 66, 524, 52],
    }),
    view(
      { left: 34, top: 130, ...playground },
      image({ source: 'v1_img_c_dibiao_buchong02_jpg', at: [0, 0, 660, 330] }),
      image('_img1Bg', { source: 'v1_img_sjcsdk_png', left: -25, width: 220, height: 150 }),
      image('_img1', { source: city, left: 20, ...town }),
      image('_img2', { left: 346, ...town }),
      image('_img3', { source: city, left: 170, top: 222, ...town }),
      group(
        'nameGp',
        { left: 336, width: 150, height: 34 },
        frame('ui/plate'),
        label('_name', { ...whole, bottom: 1, look: 'c night s b' }),
      ),
      group('contentGp', whole),
      image('_iconimg', { source: 'v1_img_bd_cj_png', at: [386, 124, 50] }),
      group('_effGp', whole),
      group(
        '_winGp',
        { left: playground.width, top: 24, width: bannerWidth, height: 70 },
        frame('ui/foot'),
        image({ source: 'v1_font_sl_png', centerX: 0, centerY: 0, height: 48 }),
      ),
    ),
    scroller('descScroller', { at: [34, 478, 524, 130] }, label('descLb', { width: 524, look: 'lines' })),
  ),
);
