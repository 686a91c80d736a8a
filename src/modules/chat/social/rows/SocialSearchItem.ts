import { button } from '#common/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { WorldUtils } from '#modules/world/world/WorldUtils.ts';
import { lordRowSkin, rowEnd, showEnemy, showLord } from '../../lordRows/lordRow.ts';
import type { AvatarVo, EnemyVo } from '../messages.ts';

const SocialSearchSkin = lordRowSkin(button('chooseBtn', { colour: 'blue', label: tr(12119), ...rowEnd }));

/** Writes a name into the dialog that has asked for one. */
function choose(name: string): void {
  const search = App.ViewManager.getOpenView(ViewConst.TalentSearchView);
  if (!search) return;
  search.setPlayerName(name);
  App.ViewManager.close(ViewConst.SocialSearchView);
}

/** A friend or an enemy in the picker. */
export class SocialSearchItem extends rowOf(SocialSearchSkin)<AvatarVo | EnemyVo> {
  protected override childrenCreated(): void {
    this.head.on('tap', () => WorldUtils.getPlayerInfo(this.data.id));
    this.chooseBtn.on('tap', () => choose(this.data.n));
  }

  protected override dataChanged(): void {
    if ('loca' in this.data) showEnemy(this, this.data, [12120, 12121, 12122]);
    else showLord(this, this.data);
  }
}
