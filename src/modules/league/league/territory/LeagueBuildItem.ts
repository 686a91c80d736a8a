import { UIUtils } from '#common/look/UIUtils.ts';
import { button } from '#common/nodes.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { SecondTick } from '#common/time/SecondTick.ts';
import { say } from '#common/tips/say.ts';
import { assign } from '#engine/assign.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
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

const condition = <const Name extends string>(name: Name, top: number) =>
  group(
    `${name}Gp` as const,
    { at: [14, top, 240, 30], flow: 'row', gap: 8, cross: 'center' },
    image(`${name}Img` as const, { width: 28 }),
    label(`${name}Lb` as const, { look: 's' }),
  );

const cardHeight = 154;

const LeagueBuildItemSkin = skin(
  { width: 564, height: 164 },
  group(
    'siteGp',
    { top: 0, width: 220, height: 164 },
    image('iconImg', { centerX: 0, bottom: 4, height: 150 }),
    image('markImg', { centerX: 0, centerY: 0, width: 64 }),
  ),
  group(
    'cardGp',
    { top: 5, width: 268, height: cardHeight },
    rowPanel('bgImg', {}),
    label('nameLb', { at: [14, 6, 240, 30], look: 'b' }),
    label('statusLb', { at: [14, 36, 240, 26], look: 's' }),
    label('posLb', { at: [14, 62, 240, 26], look: 's muted' }),
    condition('first', 70),
    condition('second', 106),
    button('doBtn', { colour: 'blue', at: [14, 92, 240, 52] }),
  ),
);

const besideRoad = (left: number) => ({ left, top: 0, width: 220, height: 164 });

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
    const { doBtnState, status, place = '', needs = [], isBarred = false } = lookOfTile(this.data, league);
    const isLocked = needs.length > 0;
    this.takePlace();
    this.name = `building${conf.id}`;
    this.doBtnState = doBtnState;
    this.building = league.getLeaguoBuildVo(tab, conf.id);
    this.iconImg.source = conf.icon;
    this.nameLb.text = conf.name;
    this.bgImg.source = doBtnState === DoBtnState.build ? 'ui/panel-chosen' : 'ui/panel-light';
    // What does not stand yet is only a shadow.
    this.iconImg.alpha = this.building ? 1 : 0.5;
    UIUtils.setGrayFilter(this.iconImg, isLocked);
    this.markImg.source = isLocked ? 'icon/lock' : doBtnState === DoBtnState.build ? 'icon/hammer' : '';
    this.statusLb.text = status;
    this.statusLb.look = isLocked || isBarred ? 's bad' : this.building ? 's' : 's b good';
    this.posLb.text = place;
    const rows = [
      [this.firstGp, this.firstImg, this.firstLb],
      [this.secondGp, this.secondImg, this.secondLb],
    ] as const;
    for (const [at, [row, mark, words]] of rows.entries()) {
      const need = needs[at];
      row.visible = !!need;
      mark.source = need?.isMet ? 'ui/met' : 'ui/unmet';
      words.markup = need?.text ?? '';
    }
    this.doBtn.visible = doBtnState !== DoBtnState.none;
    this.doBtn.enabled = !isBarred;
    this.doBtn.label = words[doBtnState] ? App.tr(words[doBtnState]) : '';
    this.doBtn.dot =
      (doBtnState === DoBtnState.place && league.getIsBuildCanPlace(tab, conf.id)) || doBtnState === DoBtnState.build;
    if (!status) this.tick.start();
  }

  /** Right or left of the road; the only one of its kind stands large in the middle. */
  private takePlace(): void {
    const { room = 0 } = this.data;
    const isRight = this.index % 2 === 1;
    const picture = room ? (room - cardHeight) / 2 : 150;
    // The picture, the card and as much free ground again.
    const top = picture / 2 - 20;
    this.height = room || 164;
    this.iconImg.height = picture;
    assign(this.siteGp, room ? { left: 0, top, width: 564, height: picture } : besideRoad(isRight ? 314 : 30));
    assign(this.cardGp, room ? { left: 148, top: top + picture + 20 } : { left: isRight ? 10 : 286, top: 5 });
  }

  private updateCd(): void {
    const { building } = this;
    if (!building) return;
    const [text, left] = building.getIsDel() ? [5175, building.getDelCd()] : [5176, building.getExtCd()];
    this.statusLb.text = App.tr(text, DateUtils.formatByType(left, 1));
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
