import { ColorMatrixFilter, type Filter } from '../pixi.ts';

let grey: ColorMatrixFilter | undefined;

/** One filter serves every grey part. Without a browser it can't be made, and nothing is drawn either. */
export function greyFilters(): Filter[] {
  if (typeof document === 'undefined') return [];
  if (!grey) {
    grey = new ColorMatrixFilter();
    grey.greyscale(0.42, false);
  }
  return [grey];
}
