import { pageView } from '#common/lists/nodes.ts';
import { button, fullDlg } from '#common/nodes.ts';
import { backdrop, progressBar } from '#engine/controls/nodes.ts';
import { heading, view } from '#engine/layout/furniture/blocks.ts';
import { footButtons, footer } from '#engine/layout/furniture/feet.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';

export const ProsperitCitySkin = skin(
  { width: '100%', height: '100%' },
  image('cityImg', { centerX: 0, centerY: 6, height: 380 }),
);
