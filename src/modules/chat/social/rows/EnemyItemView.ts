import { tapGroup } from '#common/nodes.ts';
import { assign } from '#engine/assign.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { WorldUtils } from '#modules/world/world/WorldUtils.ts';
import { lordRowSkin, rowEnd, showEnemy } from '../../lordRows/lordRow.ts';
import type { EnemyVo } from '../messages.ts';
import { SocialConst } from '../SocialConst.ts';

const EnemyItemViewSkin = lordRowSkin(
  tapGroup(
    'lockBtn',
    { ...rowEnd, height: 80 },
    image('lockImg', { centerX: 0, top: 2, width: 50 }),
    label('stateLb', { left: 0, right: 0, bottom: 2, height: 24, look: 'c s muted' }),
  ),
);

/** An enemy, with the padlock that keeps him on the list. */
export class EnemyItemView extends rowOf(EnemyItemViewSkin)<EnemyVo> {
  protected override childrenCreated(): void {
    this.head.on('tap', () => WorldUtils.getPlayerInfo(this.data.id));
    this.lockBtn.on('tap', () => {
      const { id, lock } = this.data;
      App.ControllerManager.applyFunc(
        ControllerConst.Social,
        SocialConst.SOCIAL_ENEMY_LOCK_REQ,
        id,
        lock === 1 ? 0 : 1,
      );
    });
  }

  protected override dataChanged(): void {
    const isLocked = this.data.lock === 1;
    showEnemy(this, this.data, [12112, 12113, 12115]);
    assign(this.lockImg, { source: isLocked ? 'icon/lock' : 'icon/unlock', grey: !isLocked });
    this.stateLb.text = App.tr(isLocked ? 12110 : 12111);
  }
}
