// Things of every day: gifts, letters, bags, carts.
import { at, dot, earth, gold, jade, lacquer, line, night, path, silk, turned } from '../core.ts';
import { devices } from './devices.ts';
import { boards, cartWheel, flame, gem, gilt, golden, lit, pale, rod, tassel, thin, twin } from './parts.ts';

/** A box of red lacquer, tied with a golden cord. */
const gift = () =>
  path('M22 88H178V180Q100 196 22 180Z', lit(lacquer, 0.72)) +
  path('M12 60H188V96Q100 108 12 96Z', lit(lacquer, 0.72)) +
  path('M84 62H116V188H84Z', gilt) +
  line('M24 84H76M124 84H176', gold[3], 5) +
  twin(
    path('M98 58Q84 10 46 14Q24 24 42 46Q60 62 98 58Z', gilt) +
      path('M84 48Q70 30 54 32Q52 46 84 48Z', lacquer[1], thin) +
      path('M96 60L62 92L82 92L98 70Z', gilt),
  ) +
  gem(100, 56, 12, jade) +
  twin(path('M40 122Q52 110 64 122Q52 156 40 122Z', gold[3], thin));

/** Folded silk paper, closed with the sender’s seal. */
const mail = () =>
  turned(
    -6,
    100,
    100,
    path('M12 40H188V166H12Z', pale(silk, 0.8)) +
      path('M12 166L82 98H118L188 166Z', silk[2]) +
      path('M12 40H188L100 122Z', pale(silk, 0.5)) +
      line('M24 53L100 122L176 53', lacquer[2], 7) +
      path('M72 84H128V140H72Z', lit(lacquer)) +
      line('M86 98H114V126H86ZM100 98V126', gold[3], 6),
  );

/** A pouch of brocade. */
const bag = () =>
  path('M64 66Q4 112 22 164Q34 192 100 192Q166 192 178 164Q196 112 136 66Z', lit(earth, 0.7)) +
  path('M22 150Q100 176 178 150L176 168Q160 192 100 192Q40 192 24 168Z', lit(lacquer)) +
  path('M64 66Q44 30 58 16Q72 30 84 16Q92 28 100 14Q108 28 116 16Q128 30 142 16Q156 30 136 66Z', lit(earth)) +
  rod('M60 66Q100 80 140 66', 10, lacquer) +
  tassel(132, 74, lacquer, 44) +
  dot(92, 122, 26, gilt) +
  path('M83 113h18v18h-18Z', earth[0]);

/** Two wheels under a roof of mats. */
const caravan = () =>
  rod('M140 140L196 122', 8) +
  path('M26 112Q24 24 92 22Q158 24 156 112Z', lit([earth[0], silk[0], silk[1], silk[2]], 0.72)) +
  line('M50 110Q48 38 74 26M92 24V110M134 110Q136 38 110 26', earth[1], 6) +
  path('M60 112V86Q90 60 122 86V112Z', night[0]) +
  boards(14, 108, 154, 36, lacquer) +
  line('M16 110H166', gold[3], 6) +
  cartWheel(92, 148, 42);

const flag = () =>
  path('M48 18L186 62L48 112Z', lit(lacquer, 0.6)) +
  line('M56 34L160 64L56 98', gold[3], 6) +
  rod('M44 14V194', 11) +
  dot(44, 12, 12, gilt) +
  tassel(44, 112, golden, 20);

/** Red paper with a coin printed on it. */
const redEnvelope = () =>
  path('M34 14H166V190H34Z', lit(lacquer, 0.75)) +
  path('M34 14H166V52Q100 104 34 52Z', lacquer[1]) +
  line('M36 54Q100 106 164 54M50 174H150', gold[3], 6) +
  dot(100, 92, 32, gilt) +
  path('M88 80H112V104H88Z', lacquer[1]);

/** Two from a string, and the first has caught fire. */
const firecracker = () => {
  const tube = path('M78 60H122V178H78Z', lit(lacquer)) + path('M74 56H126V76H74ZM74 162H126V182H74Z', gilt);
  return (
    turned(24, 100, 120, at(26, -6, tube)) +
    turned(-16, 100, 120, at(-26, 0, tube)) +
    rod('M64 56Q70 28 100 24Q124 22 136 44', 6, earth) +
    flame(62, 52, 1.5)
  );
};

export const belongings = {
  gift,
  firecracker,
  redEnvelope,
  mail,
  bag,
  kite: devices.scoutingKite.moving,
  caravan,
  flag,
};
