import { commonList } from '#common/lists/nodes.ts';
import { button } from '#common/nodes.ts';
import { emptyNote } from '#engine/layout/furniture/blocks.ts';
import { footer } from '#engine/layout/furniture/feet.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { SearchCategory } from '#framework/ids/SearchCategory.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { askWorld } from '#modules/world/world/askWorld.ts';
import { WorldConst } from '#modules/world/world/WorldConst.ts';
import { KillZhangJiaoItem } from './KillZhangJiaoItem.ts';

const KillZhangJiaoSkin = skin(
  { width: '100%', height: '100%' },
  commonList('bossList', { row: KillZhangJiaoItem, gap: 8, ...between(480) }),
  emptyNote('noBossGp', { top: 480, icon: 'icon/camp', title: tr(1747), line: '' }),
  footer(
    84,
    label('tipLb', { at: [24, 12, 320, 60], look: 'night s lines', text: tr(1748) }),
    button('searchBtn', { colour: 'gold', at: [362, 12, 190, 60], label: tr(1746) }),
  ),
);

/** Where Zhang Jiao stands in the world. */
export class KillZhangJiaoView extends viewOf(KillZhangJiaoSkin) {
  protected override childrenCreated(): void {
    this.searchBtn.on('tap', () => askWorld(WorldConst.WORLD_FINDPOINTS_REQ, 1, SearchCategory.zj_rebel, 1));
  }

  override open(): void {
    super.open();
    this.updateByModel();
  }

  override updateByModel(): void {
    const model = modelOf(ControllerConst.ZhangJiao);
    const bosses = (model?.openState && model.actData?.getZhanJisoListBySort()) || [];
    this.searchBtn.visible = !model?.actData?.isAnnounced;
    this.bossList.visible = bosses.length > 0;
    this.noBossGp.visible = bosses.length === 0;
    this.bossList.refreshList(bosses);
  }
}
