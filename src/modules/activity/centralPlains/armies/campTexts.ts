import { App } from '#framework/App.ts';
import { CentralPlainsCamp, CentralPlainsPointState } from '../CentralPlainsConst.ts';
import type { CentralPlainsPointVo } from '../messages.ts';

const { match, fight, capture } = CentralPlainsPointState;

/** Text id of the base; those of the points follow it. */
const base = 20816;
export const pointName = (point: number): string => App.tr(base + point);

export const campName = (camp: number): string => App.tr(camp === CentralPlainsCamp.red ? 20788 : 20789);

/** The line about a point's state and the time that it still lasts; nothing while all is quiet there. */
export const stateTexts: Partial<Record<CentralPlainsPointState, number>> = {
  [match]: 20810,
  [fight]: 20812,
  [capture]: 20811,
};

/** The flag of whoever holds a point. */
export function flagOf({ s, c }: CentralPlainsPointVo): string {
  if (s !== capture) return '';
  return c === CentralPlainsCamp.red ? 'v1_img_hongqizi_png' : c === CentralPlainsCamp.blue ? 'v1_img_lanqizi_png' : '';
}
