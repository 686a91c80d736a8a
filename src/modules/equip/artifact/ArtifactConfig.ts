import { type NameColour, nameColour } from '#common/items/icons/nameColour.ts';
import type { Label } from '#engine/display/Label.ts';
import { groundOf } from '../widgets/groundOf.ts';
import { ArtifactTables } from './ArtifactTables.ts';
import { ArtifactVo } from './ArtifactVo.ts';

/** By quality, from 1: the square frame, the wide one. */
const frames = [
  ['v1_img_sqdikuang2_png', 'v1_img_sqdikuang9_png'],
  ['v1_img_sqdikuang3_png', 'v1_img_sqdikuang10_png'],
  ['v1_img_sqdikuang4_png', 'v1_img_sqdikuang11_png'],
  ['v1_img_sqdikuang5_png', 'v1_img_sqdikuang12_png'],
  ['v1_img_sqdikuang6_png', 'v1_img_sqdikuang13_png'],
  ['v1_img_sqdikuang8_png', 'v1_img_sqdikuang14_png'],
  ['v1_img_sqdikuang7_png', 'v1_img_sqdikuang15_png'],
] as const;
const troops = [
  'v1_img_bingying_bubing_png',
  'v1_img_bingying_qibing_png',
  'v1_img_bingying_gongbing_png',
  'v1_img_bingying_ceshi_png',
];
const stars = ['v1_img_star_middle_png', 'v1_img_star_middle2_png', 'v1_img_star_middle3_png'];

/** The tables of artifacts, with their pictures and names. */
export class ArtifactConfig extends ArtifactTables {
  /** An artifact that nobody owns, as it comes. */
  static createArtifactVo = (id: number): ArtifactVo => new ArtifactVo({ exp: 0, i: id, lock: 0, qua: 1, sl: 0, w: 0 });

  static getDiamondBg = (quality: number): string => frames[quality - 1]?.[0] ?? '';
  static getRectangleBg = (quality: number): string => frames[quality - 1]?.[1] ?? '';
  static getBigRectangleBg = groundOf;
  static getKindImg = (kind: number): string => troops[kind - 1] ?? 'v1_img_bingying_wy_png';
  static getStarImg = (star: number): string => stars[star - 1] ?? '';

  /** With its grade behind it: "Camp Bell +2". */
  static getArtifactName = (name: string, grade: number): string =>
    name + (ArtifactConfig.getBtData(grade)?.name ?? '');

  /** For labels on dark ground and over pictures. */
  static setArtifactName(label: Label, name: string, grade: number, quality: number, colour?: NameColour): void {
    label.textFlow = [{ text: ArtifactConfig.getArtifactName(name, grade), colour: nameColour(colour, quality) }];
  }
}
