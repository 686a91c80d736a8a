import { sortedBy } from '#common/records/sortedBy.ts';
import { Countdown } from '#common/time/Countdown.ts';
import type { BaseController } from '#framework/BaseController.ts';
import { BaseModel } from '#framework/BaseModel.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { Boat, Rests } from './Boat.ts';
import { DragonBoatConfig } from './DragonBoatConfig.ts';
import type { BoatRecord, BoatUpdate, CrewRecord, PlaceOfLord, PlaceOfServer, RowerRecord, Spot } from './messages.ts';

/** All that the client knows of the race: the lobby, the boats, the river and the places. */
export class DragonBoatModel extends BaseModel {
  /** -1: there is no race. */
  st = -1;
  tl: readonly CrewRecord[] = [];
  /** The lord's own crew, its captain first. */
  mt: readonly RowerRecord[] = [];
  brl: readonly Spot[] = [];
  rl: readonly Spot[] = [];
  mn: readonly number[] = [0, 0, 0];
  /** Boats by the ids of their captains. */
  readonly bls = new Map<number, Boat>();
  prs: readonly PlaceOfLord[] = [];
  srs: readonly PlaceOfServer[] = [];
  pr = 0;
  sr = 0;
  /** The captain who has invited the lord. */
  capId: number | undefined;
  /** What was sent against whom last. */
  skillInfo: { readonly tid: number; readonly sk: number } | undefined;
  /** Countdowns until the race opens, until it ends, and until the lord may come back. */
  opening = new Countdown(0);
  ending = new Countdown(0);
  private back = new Countdown(0);
  private readonly rests = new Map<number, Rests>();

  constructor(controller?: BaseController) {
    super(controller);
    this.addListenerView(ViewConst.BoatraceView, ViewConst.BoatraceRewardView);
  }

  get rcd(): number {
    return this.opening.left;
  }
  get cd(): number {
    return this.ending.left;
  }
  get ncd(): number {
    return this.back.left;
  }

  /** Whether the lord's crew is on the river. */
  get running(): boolean {
    return this.getMyBoat() !== undefined;
  }

  updateData(body: BoatUpdate): void {
    this.st = body.st ?? this.st;
    if (body.rcd !== undefined) this.opening = new Countdown(body.rcd);
    if (body.cd !== undefined) this.ending = new Countdown(body.cd);
    if (body.ncd !== undefined) this.back = new Countdown(body.ncd);
    if (body.bl) {
      this.bls.clear();
      for (const boat of body.bl) this.put(boat);
    }
    const { brl = this.brl, rl = this.rl, mt = this.mt, tl = this.tl, mn = this.mn } = body;
    const { pr = this.pr, sr = this.sr, prs = this.prs, srs = this.srs } = body;
    this.brl = brl;
    this.rl = rl;
    this.mt = mt;
    this.tl = tl;
    this.mn = mn;
    this.prs = prs;
    this.srs = srs;
    // Below 0 there is no place either.
    this.pr = Math.max(0, pr);
    this.sr = Math.max(0, sr);
    if (body.cb) this.put(body.cb);
    if (body.rb !== undefined) this.bls.delete(body.rb);
    const { rm } = body;
    if (rm) this.rl = this.rl.filter(({ x, y }) => x !== rm.x || y !== rm.y);
  }

  private put(record: BoatRecord): void {
    const known = this.bls.get(record.tid);
    if (known) known.update(record);
    else this.bls.set(record.tid, new Boat(record, this.restsOf(record.tid)));
  }

  private restsOf(crew: number): Rests {
    const rests = this.rests.get(crew) ?? new Rests();
    this.rests.set(crew, rests);
    return rests;
  }

  /** The server has taken the rudder's turn, or the skill: both rest now. */
  rest(what: 'turn' | 'skill'): void {
    const [captain] = this.mt;
    const seconds = what === 'turn' ? DragonBoatConfig.directionCD : DragonBoatConfig.skillCD;
    if (captain) this.restsOf(captain.aid).begin(what, seconds);
  }

  getBoatByTid = (crew: number): Boat | undefined => this.bls.get(crew);
  getMyBoat = (): Boat | undefined => this.mt[0] && this.bls.get(this.mt[0].aid);

  getPreData = (player: number): PlaceOfLord | undefined => this.prs.find(({ i }) => i === player);
  getSerData = (place: number): PlaceOfServer | undefined => this.srs.find(({ r }) => r === place);

  /** The lords of each crew together, the best crew first. */
  initPreData(): PlaceOfLord[][] {
    const crews = new Map<number, PlaceOfLord[]>();
    for (const entry of sortedBy(this.prs, ({ r }) => r)) crews.set(entry.r, [...(crews.get(entry.r) ?? []), entry]);
    return [...crews.values()];
  }
}
