import { IconViewType } from '#common/heads/IconViewType.ts';
import { avatarIcon } from '#common/heads/nodes.ts';
import { rowButton, rowPanel, rowTitle } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { BuildConfig } from '#modules/build/build/BuildConfig.ts';
import { ScienceConfig } from '#modules/home/research/ScienceConfig.ts';
import { LeagueConst } from '../LeagueConst.ts';
import type { LeagueHelpVo } from '../records/LeagueHelpVo.ts';

const LeagueHelpItemSkin = skin(
  { width: 564, height: 104 },
  rowPanel({}),
  avatarIcon('head', { at: [14, 14, 76, 76] }),
  rowTitle('nameLb', { at: [108, 10, 296, 28] }),
  label('workLb', { at: [108, 38, 296, 26], look: 's' }),
  label('countLb', { at: [108, 66, 296, 24], look: 's muted' }),
  rowButton('helpBtn', { colour: 'jade', label: tr(5282), at: [432, 27, 120, 50] }),
);

const helpOne = 1;
const everybody = 1;
const [building, study, reform] = [1, 2, 3];

function nameOfWork({ type, name }: LeagueHelpVo): string {
  if (type === building || type === reform) return BuildConfig.getBaseById(name)?.name ?? '';
  return type === study ? (ScienceConfig.getScienceByColllege(name)?.name ?? '') : '';
}

/** A member who needs help with his work. */
export class LeagueHelpItemView extends rowOf(LeagueHelpItemSkin)<LeagueHelpVo> {
  protected override childrenCreated(): void {
    this.helpBtn.on('tap', () =>
      App.ControllerManager.applyFunc(
        ControllerConst.League,
        LeagueConst.LEAGUE_GIVE_ASSISTANCE_REQ,
        helpOne,
        everybody,
        this.data.id,
      ),
    );
  }

  protected override dataChanged(): void {
    const { avatarRes: lord, isNpc, hadHelps, totalHelpNum } = this.data;
    if (isNpc === 1) this.head.setNpcIcon({ icon: String(lord.icon) });
    else this.head.update(Number(lord.icon), undefined, IconViewType.ROLE);
    this.nameLb.text = App.tr(5168, lord.n, lord.lv);
    this.workLb.text = App.tr(5066, nameOfWork(this.data));
    this.countLb.text = App.tr(5281, hadHelps.length, totalHelpNum);
    this.helpBtn.visible = this.data.getIsCanBeHelped();
  }
}
