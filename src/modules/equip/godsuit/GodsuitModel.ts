import { toPair, toPairList } from '#common/cells/pairs.ts';
import { getItemCount } from '#common/items/held.ts';
import type { BaseController } from '#framework/BaseController.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { GodsuitConfig } from './GodsuitConfig.ts';
import { GodsuitUpType, godsuitPositions } from './GodsuitConst.ts';
import { GodsuitSets } from './GodsuitSets.ts';
import { GodsuitVo } from './GodsuitVo.ts';
import { ingredientsFor } from './godsuitRules.ts';
import type { GodsuitRow } from './rows.ts';

const canPay = (price: string | undefined): boolean => toPairList(price).every(({ k, v }) => getItemCount(k) >= v);

function firstDot<Thing>(things: readonly Thing[], dotOf: (thing: Thing) => number): number {
  for (const thing of things) {
    const dot = dotOf(thing);
    if (dot > 0) return dot;
  }
  return 0;
}

/** Everything about the lord's regalia: which can be composed, whether they fit into their bag, and what waits to be done. */
export class GodsuitModel extends GodsuitSets {
  constructor(controller?: BaseController) {
    super(controller);
    const { GodsuitView, AvatarMain, GodsuitMakeView, GodsuitPackView, GodsuitDetailView } = ViewConst;
    const { GodsuitMyView, GodsuitUpgradeView, GodsuitWashView, GodsuitMainView, HomeHead } = ViewConst;
    this.addListenerView(GodsuitView, AvatarMain, GodsuitMakeView, GodsuitPackView, GodsuitDetailView);
    this.addListenerView(GodsuitMyView, GodsuitUpgradeView, GodsuitWashView, GodsuitMainView, HomeHead);
  }

  // ---- room and refining ----

  isPackFull = (): boolean => (GodsuitConfig.getLimitVolume(this.num ?? 0) ?? 0) <= this.getPackList().length;

  getWashLockNum = (): number => Object.values(this.indexObj).filter(Boolean).length;

  // ---- composing ----

  /** The pieces that go into a compose, by slots; those in `chosen` stay. */
  ingredientsOf({ compose1 = '', compose2 = 0 }: GodsuitRow, chosen?: readonly (GodsuitVo | undefined)[]) {
    const main = GodsuitConfig.getConfVo(toPair(compose1).k);
    const ofGrade = Object.values(this.gsVoObj).filter(({ conf }) => conf.grade === main?.grade);
    return main ? ingredientsFor(ofGrade, main.id, compose2, chosen) : [];
  }

  /** The piece that would be raised: the worn one, if it is of that kind. */
  getMainVolume(id: number, skipsPlaced = true): GodsuitVo | null {
    const row = GodsuitConfig.getConfVo(id);
    if (!row) return null;
    const worn = this.wornAt(row.position);
    return worn?.id === id ? worn : (this.getGradeList(row.grade, id, skipsPlaced)[0] ?? null);
  }

  /** What could go in beside it: other kinds first, and of its own kind the weakest. */
  getAuxiliaryVolume(grade: number, id: number): GodsuitVo[] {
    const pieces = this.getGradeList(grade);
    return [...pieces.filter((piece) => piece.id !== id), ...pieces.filter((piece) => piece.id === id).reverse()];
  }

  getRedDotGradeList = (grade: number, id: number, skipsPlaced = true, except = ''): GodsuitVo[] =>
    this.getGradeList(grade, id, skipsPlaced).filter(({ uid }) => uid !== except);

  // ---- red dots: numbers, and above 0 there is one ----

  isGodsuitAllRedDot = (): number => (this.ws ? this.isGodsuitRedDot() + this.getMakeRedDot() : 0);

  isGodsuitRedDot = (): number =>
    firstDot(godsuitPositions, (position) => this.isIconRedDot(this.wornAt(position) ?? position));

  /** Whether a worn piece, or an empty position, has a red dot. */
  isIconRedDot(shown: GodsuitVo | number): number {
    if (!(shown instanceof GodsuitVo)) return Number(this.getPackList().some(({ conf }) => conf.position === shown));
    const { Strength, Star } = GodsuitUpType;
    return (
      this.getReplaceRedDot(shown) +
      this.getStrengthRedDot(shown, Strength) +
      this.getStrengthRedDot(shown, Star) +
      this.getWashRedDot(shown)
    );
  }

  /** Whether the bag has something for an empty position, or better than what is worn. */
  get canEquipBetter(): boolean {
    return this.getPackList().some((piece) => !this.wornAt(piece.conf.position) || this.isGain(piece));
  }

  /** A piece with more power is no gain if it breaks a suit. */
  getReplaceRedDot = ({ conf, score }: GodsuitVo): number =>
    Number(this.getGodsuitListByPos(conf.position).some((piece) => piece.score > score && this.isGain(piece)));

  getStrengthRedDot({ conf, strLv, starLv }: GodsuitVo, type: GodsuitUpType): number {
    const level = type === GodsuitUpType.Strength ? strLv : starLv;
    const next = GodsuitConfig.getUpgradeConf(conf.grade, level + 1, type);
    return Number(next !== null && canPay(next.item));
  }

  /** An open slot is still empty. */
  getWashRedDot({ conf: { position } }: GodsuitVo): number {
    const open = this.nm?.[position] ?? 0;
    const price = GodsuitConfig.getWashMaterial(open);
    if (!price || getItemCount(price.id) < price.c) return 0;
    return Number((this.sts?.[position]?.polishs.length ?? 0) < open);
  }

  getMakeRedDot = (): number =>
    firstDot(GodsuitConfig.getLabels(), ({ grade }) => this.getBigBtnRedDot(GodsuitConfig.getGradeList(grade)));

  getBigBtnRedDot = (rows: readonly GodsuitRow[]): number => firstDot(rows, (row) => this.getSmallBtnReddot(row));

  /** The piece can be composed now. */
  getSmallBtnReddot({ compose1, compose2 = 0, consume }: GodsuitRow): number {
    if (!compose1) return 0;
    const main = this.getMainVolume(toPair(compose1).k, false);
    if (!main) return 0;
    const others = this.getRedDotGradeList(main.conf.grade, 0, false, main.uid).length;
    return Number(others >= compose2 && canPay(consume));
  }
}
