import { toPairList } from '#common/cells/pairs.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import type { HeroKind } from '#framework/ids/HeroKind.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import { modelOf } from '#framework/modelOf.ts';
import { AvatarConfig } from '#modules/avatar/profile/AvatarConfig.ts';
import { HeroConfig } from '#modules/hero/hero/HeroConfig.ts';
import { NpcConfig } from '#modules/hero/monsters/NpcConfig.ts';
import { isMe, isMyLeague } from '../neighbours.ts';
import { getMapPosByStartDotPos } from '../rules/tiles.ts';
import { WorldConfig } from '../WorldConfig.ts';
import { isOutward, LineType, TaskMovePushMt } from '../WorldEnums.ts';
import { isOutOfSight, timedCopyOf } from './copyOf.ts';
import { marchNameOf } from './marchNames.ts';
import type { MarchRecord } from './wire.ts';

/** Length of a step along a way, in map units: less than a pixel of the screen. */
const step = 0.5;

/** A march that the player can see, his own or another's. */
export class TaskMovePush extends timedCopyOf<MarchRecord>() {
  /** Pictures of its lords. */
  playerIcon: readonly string[] = [];
  troopsTypes: readonly HeroKind[] = [];
  startMapPos: Point = { x: 0, y: 0 };
  endMapPos: Point = this.startMapPos;
  private steps = 1;
  startBlockIndex = 0;
  endBlockIndex = 0;
  isMeSend = false;
  isTeam = false;
  isMeInTeam = false;
  /** The sender's army. */
  uuid: number | undefined;

  constructor(record: MarchRecord) {
    super();
    this.update(record);
  }

  /** With `keepsCountdown` it goes on from where it is, unless it has turned round since. */
  update(record: MarchRecord, keepsCountdown = false): void {
    const { countdown, cd = 0 } = this;
    const goesOn = keepsCountdown && isOutward(this.s) === isOutward(record.s);
    const name = marchNameOf(record.mt, record.i);
    this.copy({ ...record, ...(goesOn && { cd }), ...(name !== undefined && { n: name }) });
    if (goesOn) this.countdown = countdown;

    const { i, u = [], ics, hids = [] } = record;
    const isInvader = record.mt === TaskMovePushMt.nanman;
    if (ics) this.playerIcon = ics.map((head) => (isInvader ? String(head) : AvatarConfig.getIconStr(Number(head))));
    const rowOf = isInvader ? NpcConfig.getMonster : HeroConfig.getInfo;
    const heroes = hids.flatMap((formation) => toPairList(formation));
    this.troopsTypes = [...new Set(heroes.flatMap(({ v }) => rowOf(v)?.kind ?? []))];

    this.startMapPos = getMapPosByStartDotPos(this.sx, this.sy, this.st);
    this.endMapPos = getMapPosByStartDotPos(this.ex, this.ey, this.et);
    const [start, end] = [this.startMapPos, this.endMapPos];
    this.steps = Math.ceil((Math.abs(end.x - start.x) + Math.abs(end.y - start.y)) / step) || 1;
    this.startBlockIndex = WorldConfig.getBlockIndex(this.sx, this.sy);
    this.endBlockIndex = WorldConfig.getBlockIndex(this.ex, this.ey);
    this.isMeSend = !isInvader && isMe(i);
    this.isTeam = u.length > 1;
    this.isMeInTeam = u.some(({ k }) => isMe(k));
    this.uuid = u.find(({ k }) => k === i)?.v;
  }

  /**
   * Where it is now, in steps too small to be seen: most marches need several frames for one, and nothing of them is drawn
   * anew meanwhile. Who asks every frame gives a point to write into.
   */
  getMovePos(point = { x: 0, y: 0 }): Point {
    const { startMapPos: start, endMapPos: end, steps } = this;
    const passed = Math.round(this.getCdPercent() * steps) / steps;
    const share = isOutward(this.s) ? passed : 1 - passed;
    point.x = start.x + (end.x - start.x) * share;
    point.y = start.y + (end.y - start.y) * share;
    return point;
  }

  /** Speed in map units a millisecond. */
  getSpeed(): number {
    return this.tcd ? (this.steps * step) / (1000 * this.tcd) : 0;
  }

  getLineType(): LineType {
    if (this.isMeSend) return LineType.Green;
    if (this.getIsMyLeague()) return LineType.BLUE;
    if (this.getTargetIsMe()) return this.getIsGoodForMe() ? LineType.BLUE : LineType.RED;
    return this.getTargetIsMyLeague() ? LineType.RED : LineType.GRAY;
  }

  getTargetIsMe(): boolean {
    const city = modelOf(ControllerConst.World)?.getMyCityDotPos();
    return city?.x === this.ex && city.y === this.ey;
  }

  /** Whether it is still hidden from the player. */
  getIsSur = (): boolean => !this.isMeSend && isOutOfSight(this.getCd(), this.sur);
  getId = () => this.id;
  getPlayerId = () => this.i;
  getPlayerName = () => this.n;
  getAllianceName = () => this.ln;
  getPlayerLv = () => this.lv;
  getArmyScore = () => this.sc;
  getState = () => this.s;
  getStartX = () => this.sx;
  getStartY = () => this.sy;
  getEndX = () => this.ex;
  getEndY = () => this.ey;
  getStartMapPos = () => this.startMapPos;
  getEndMapPos = () => this.endMapPos;
  getStartBlockIndex = () => this.startBlockIndex;
  getEndBlockIndex = () => this.endBlockIndex;
  getHeroIds = () => this.hids;
  getHeadList = () => this.playerIcon;
  getHeadId = () => this.ic;
  getHeadWid = () => this.wid;
  getIsMe = () => this.isMeSend;
  getIsTeam = () => this.isTeam;
  getIsMeJoin = () => this.isMeInTeam;
  getTaskUuid = () => this.uuid;
  /** The player's army in the march. */
  getMyUuid = () => this.u?.find(({ k }) => isMe(k))?.v;
  getIsMyLeague = () => isMyLeague(this.lid);
  getTargetIsMyLeague = () => isMyLeague(this.tlid);
  getIsLeagueDepotBack = () => this.mt === TaskMovePushMt.ldepot;
  getIsCompenSate = () => this.mt === TaskMovePushMt.compensta;
  getIsRebelStrikes = () => this.mt === TaskMovePushMt.rebel;
  getIsGoodForMe = () => this.getIsLeagueDepotBack() || this.getIsCompenSate();
}
