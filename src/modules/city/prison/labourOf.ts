import { product, sum } from '#common/text/decimals.ts';
import { BuildConfig } from '#modules/build/build/BuildConfig.ts';
import type { CaptureVo } from './messages.ts';

/** What the work of captives adds to the output, in per cent. */
export const labourOf = (...captives: readonly CaptureVo[]): number =>
  product(product(sum(...captives.map(({ sr }) => sr)), BuildConfig.getLabourYield()), 100);
