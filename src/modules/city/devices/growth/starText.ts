import { formatPercent } from '#common/text/numbers.ts';
import { DevicesConfig } from '../DevicesConfig.ts';

/** What a device's stars add to its attributes: "20%". */
export const starText = (device: number, star: number): string =>
  formatPercent(DevicesConfig.getStarRatio(device, star));
