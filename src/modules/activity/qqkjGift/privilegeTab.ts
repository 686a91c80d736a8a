import { FunctionID } from '#boot/platform/FunctionID.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { addPrivilegeTab } from '#modules/avatar/profile/vip/tabs.ts';
import { isMember } from './models.ts';
import { QQKJEverydayGiftView } from './QQKJEverydayGiftView.ts';

const gift = () => modelOf(ControllerConst.QQKJEverydayGift);

addPrivilegeTab({
  id: ViewConst.QQKJEverydayGiftView,
  page: { QQKJEverydayGiftView },
  name: 21139,
  isOffered: () => !platform.enableFunc(FunctionID.QQKJ),
  model: gift,
  getRed: () => Number(!!gift()?.isExist && isMember() && gift()?.actData?.dayGet !== 1),
});
