import { splitMuilt, toNumbers } from '#common/cells/pairs.ts';
import type { HeroKind } from '#framework/ids/HeroKind.ts';
import type { HeroNature } from '#framework/ids/HeroNature.ts';
import { HeroConfig } from '../HeroConfig.ts';
import { type BaseFigures, baseFigures, type HeroInfoRow, type LifeRow } from '../rows.ts';

/** A chapter of a hero's biography. */
export interface LifeChapter {
  /** The stars that open it. */
  readonly star: number;
  readonly life: LifeRow | undefined;
  readonly dropId: number;
}

/** What the tables say about a hero and nothing ever changes. */
export class TableHero {
  readonly id: number;
  readonly name: string;
  readonly kind: HeroKind;
  readonly nature: HeroNature;
  readonly country: number;
  readonly gender: number;
  readonly type: number;
  readonly breakNum: number;
  readonly desc: string;
  readonly icon: string;
  readonly img: string;
  readonly imgcard: string;
  readonly anchorX: number;
  readonly anchorY: number;
  readonly openeff: string;
  readonly pieceid: number;
  readonly piece: number;
  readonly show: number;

  /** `lead`, `riselead`, `basetrp` ...; all 0 for a hero whom `hero_base` lacks. */
  readonly figures: BaseFigures;
  readonly interior: string;
  readonly interiorNote: string;
  readonly ranskill: string;
  readonly fetterid: string;
  readonly baseskill: readonly number[];
  readonly meridians: readonly number[];
  readonly lifeDic: readonly LifeChapter[];

  constructor(readonly model: HeroInfoRow) {
    ({ id: this.id, name: this.name, kind: this.kind, nature: this.nature, country: this.country } = model);
    ({ sex: this.gender, type: this.type, breakNum: this.breakNum, desc: this.desc } = model);
    ({ icon: this.icon, img: this.img, imgcard: this.imgcard, anchorX: this.anchorX, anchorY: this.anchorY } = model);
    ({ openeff: this.openeff, pieceid: this.pieceid, piece: this.piece, show: this.show } = model);

    const base = HeroConfig.getBase(model.id);
    this.figures = Object.fromEntries(baseFigures.map((name) => [name, Number(base?.[name] ?? 0)])) as BaseFigures;
    this.interior = base?.interior ?? '';
    this.interiorNote = base?.interiorNote ?? '';
    this.ranskill = base?.ranskill ?? '';
    this.fetterid = base?.fetterid ?? '';
    this.baseskill = toNumbers(base?.baseskill, ';');
    this.meridians = toNumbers(base?.meridians, ';');
    const chapters = base?.lifeunlock ? splitMuilt(base.lifeunlock, ';', ',') : [];
    this.lifeDic = chapters.map(([star, life, drop]) => ({
      star: Number(star),
      life: HeroConfig.getHeroLife(Number(life)),
      dropId: Number(drop),
    }));
  }

  /** 1 to 3: picks frames, badges and the colour of his name. */
  get rarity(): number {
    return Number(this.model.star);
  }
}
