import { pageView } from '#common/lists/nodes.ts';
import { button } from '#common/nodes.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { PrivilegePageView } from './PrivilegePageView.ts';

export const VipPrivilegeIntroduceSkin = skin(
  { width: '100%', height: '100%' },
  button('backBtn', { face: 'ui/sign-back', at: [0, 0, 56, 56] }),
  label('titleLb', { left: 60, right: 60, top: 4, height: 48, look: 'c h' }),
  button('nextBtn', { face: 'ui/sign-next', right: 0, top: 0, width: 56, height: 56 }),
  image({ source: 'ui/rule', centerX: 0, top: 46, width: 400 }),
  group(
    { left: 0, right: 0, top: 68, bottom: 0 },
    pageView('pages', { width: '100%', height: '100%', row: PrivilegePageView, showArrow: false }),
  ),
);
