import { UIUtils } from '#common/look/UIUtils.ts';
import { button } from '#common/nodes.ts';
import { formatTime } from '#common/time/format.ts';
import { SecondTick } from '#common/time/SecondTick.ts';
import { say } from '#common/tips/say.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { askWorld, jumpToTile } from '#modules/world/world/askWorld.ts';
import { WorldConst } from '#modules/world/world/WorldConst.ts';
import { LeagueConfig } from '../LeagueConfig.ts';
import { LeaguePower } from '../LeagueEnums.ts';
import { getLeague } from '../myLeague.ts';
import type { LeagueBuildVo } from '../records/LeagueBuildVo.ts';
import { type BuildTile, DoBtnState, lookOfTile } from './buildTile.ts';

const LeagueBuildItemSkin = skin(
  { width: 276, height: 316 },
  rowPanel('bgImg', {}),
  image('iconImg', { centerX: 0, top: 8, height: 132 }),
  image('lockImg', { source: 'icon/lock', centerX: 0, top: 48, width: 56 }),
  label('nameLb', { at: [10, 144, 256, 30], look: 'c b' }),
  label('statusLb', { at: [6, 174, 264, 24], look: 'c s' }),
  label('posLb', { at: [6, 200, 264, 24], look: 'c s muted' }),
  label('otherLb', { at: [6, 224, 264, 24], look: 'c s muted' }),
  button('doBtn', { colour: 'blue', at: [60, 252, 156, 52] }),
);

/** Text id of the button in each state. */
const words: Readonly<Record<DoBtnState, number>> = { 0: 0, 1: 5178, 2: 5180, 3: 5177, 4: 5179, 5: 5181 };

/** A building that the alliance has or may have. */
export class LeagueBuildItem extends rowOf(LeagueBuildItemSkin)<BuildTile> {
  private doBtnState: DoBtnState = DoBtnState.none;
  private building: LeagueBuildVo | undefined;
  private readonly tick = new SecondTick(this, () => this.updateCd());

  protected override childrenCreated(): void {
    this.doBtn.on('tap', this.clickDoBtn, this);
  }

  protected override dataChanged(): void {
    this.tick.stop();
    const league = getLeague();
    if (!league) return;
    const { conf, tab } = this.data;
    const { doBtnState, status, lines, isLocked = false, isBarred = false } = lookOfTile(this.data, league);
    this.name = `building${conf.id}`;
    this.doBtnState = doBtnState;
    this.building = league.getLeaguoBuildVo(tab, conf.id);
    this.iconImg.source = conf.icon;
    this.nameLb.text = conf.name;
    this.nameLb.look = isLocked ? 'c b muted' : 'c b';
    this.lockImg.visible = isLocked;
    this.bgImg.source = isLocked ? 'ui/field' : 'ui/panel-light';
    UIUtils.setGrayFilter(this.iconImg, isLocked);
    this.statusLb.text = status;
    this.statusLb.look = isLocked || isBarred ? 'c s bad' : 'c s';
    [this.posLb.markup, this.otherLb.markup] = [lines[0] ?? '', lines[1] ?? ''];
    this.doBtn.visible = doBtnState !== DoBtnState.none;
    this.doBtn.enabled = !isBarred;
    this.doBtn.label = words[doBtnState] ? App.tr(words[doBtnState]) : '';
    this.doBtn.dot =
      (doBtnState === DoBtnState.place && league.getIsBuildCanPlace(tab, conf.id)) || doBtnState === DoBtnState.build;
    if (!status) this.tick.start();
  }

  private updateCd(): void {
    const { building } = this;
    if (!building) return;
    const [text, left] = building.getIsDel() ? [5175, building.getDelCd()] : [5176, building.getExtCd()];
    this.statusLb.text = App.tr(text, formatTime(left / 1000));
    if (left <= 0) this.tick.stop();
  }

  private clickDoBtn(): void {
    const { conf, tab } = this.data;
    if (this.doBtnState === DoBtnState.place && !LeagueConfig.isHavePower(LeaguePower.power5)) {
      say(5118);
      return;
    }
    for (const view of [ViewConst.LeagueBuild, ViewConst.LeagueView]) App.ViewManager.close(view);
    if (this.doBtnState === DoBtnState.place) askWorld(WorldConst.LEAGUE_PLACE_VIEW, tab, conf.id);
    else if (this.building) {
      const { x, y } = this.building.getPoint();
      jumpToTile(x, y, tab as ViewDotType);
    }
  }
}
