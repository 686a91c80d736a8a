// The thirteen devices, seen from the side. Each has one part that moves in its animation.
import {
  at,
  dot,
  earth,
  gold,
  ink,
  jade,
  lacquer,
  lake,
  line,
  night,
  oval,
  type Point,
  path,
  type Shades,
  silk,
  stone,
  times,
  turned,
  violet,
} from '../core.ts';
import {
  around,
  bell,
  boards,
  cartWheel,
  cog,
  flame,
  fret,
  gem,
  gilt,
  golden,
  iron,
  lit,
  pale,
  plain,
  rod,
  sackOf,
  studs,
  tassel,
  thin,
  twin,
  verdigris,
} from './parts.ts';

export interface Device {
  body: () => string;
  /** Lies before the body. */
  moving: () => string;
  pivot: Point;
  /** Degrees to either side; without them the part goes round. */
  swing?: number;
}

const eaves = (y: number, half: number, tiles: Shades) =>
  path(
    `M${100 - half * 0.6} ${y - 26}H${100 + half * 0.6}Q${100 + half * 0.7} ${y - 8} ${100 + half} ${y - 10}L${96 + half} ${y}H${104 - half}L${100 - half} ${y - 10}Q${100 - half * 0.7} ${y - 8} ${100 - half * 0.6} ${y - 26}Z`,
    lit(tiles),
  ) +
  line(
    times(9, (i) => `M${100 + (i - 4) * half * 0.13} ${y - 24}L${100 + (i - 4) * half * 0.18} ${y - 2}`).join(''),
    tiles[0],
    1.6,
  ) +
  rod(`M${100 - half * 0.62} ${y - 27}H${100 + half * 0.62}`, 4, golden);
const ladder = (length: number) =>
  times(length / 15, (i) => rod(`M${8 + i * 15} -10V10`, 3)).join('') + rod(`M0 -11H${length}M0 11H${length}`, 5);
const pennant = (x: number, y: number, colours: Shades = lacquer) =>
  rod(`M${x} ${y}v-52`, 2.4) + path(`M${x + 2} ${y - 52}l30 10l-30 12Z`, colours[2], 'stroke-width="2"');

export const devices = {
  signalBell: {
    body: () =>
      twin(rod('M48 184V48', 10) + rod('M26 186L48 150M24 188H74', 7)) +
      rod('M36 56H164', 9) +
      eaves(46, 84, night) +
      rod('M128 186L170 132', 4) +
      oval(172, 128, 11, 9, lacquer[2]),
    moving: () =>
      line('M100 140V170', lacquer[1], 3) + tassel(100, 160, lacquer, 20) + at(100, 58, bell(verdigris), 0.9),
    pivot: [100, 58],
    swing: 10,
  },
  mendingCart: {
    body: () =>
      rod('M130 140L192 122', 6) +
      rod('M150 138V184', 6) +
      times(3, (i) =>
        turned(-24 + i * 9, 50, 120, boards(34 + i * 9, 28 + i * 10, 14, 100, i % 2 ? silk : earth)),
      ).join('') +
      turned(8, 84, 110, path(`M74 110V46H94${'l5 4l-5 4'.repeat(8)}Z`, pale(iron)) + rod('M74 42H94', 9, lacquer)) +
      path('M104 108V96H98V84H156Q152 96 138 96V108Z', lit(iron)) +
      boards(18, 106, 136, 46) +
      rod('M16 106H156', 5, lake) +
      studs(100, 130, 4, 14) +
      cartWheel(62, 156, 33),
    moving: () => rod('M176 84L128 52', 6) + turned(32, 126, 52, path('M114 32H138V72H114Z', pale(iron))),
    pivot: [176, 84],
    swing: 14,
  },
  timberCrane: {
    body: () =>
      rod('M26 182L62 60L98 182M38 140H86', 8) +
      line('M20 80L52 150M62 14L20 80M62 14L150 30', silk[2], 2.4) +
      rod('M62 70V14', 6) +
      rod('M16 82L156 28', 9) +
      boards(8, 84, 26, 26, stone) +
      boards(12, 176, 104, 14) +
      cog(62, 64, 13) +
      cartWheel(56, 152, 19) +
      dot(150, 32, 9, gilt),
    moving: () =>
      line('M150 34V84L126 116M150 84L174 116', ink, 5) +
      line('M150 34V84L126 116M150 84L174 116', silk[2], 2) +
      rod('M116 124H184', 22) +
      oval(114, 124, 9, 12, earth[3]) +
      oval(114, 124, 3.6, 5, 'none', `stroke="${earth[1]}"`) +
      line('M130 112V136M172 112V136', silk[3], 3),
    pivot: [150, 32],
    swing: 7,
  },
  woodenOx: {
    body: () =>
      rod('M64 130L52 158L60 184M140 130L152 158L146 184', 11, [earth[0], earth[0], earth[1], earth[2]]) +
      rod('M168 92Q190 96 186 132', 4) +
      sackOf(96, 84) +
      sackOf(136, 84, 0.9) +
      boards(56, 78, 114, 64) +
      rod('M56 80H170M56 140H170', 4, iron) +
      rod('M80 136L84 160L74 186M158 136L168 160L166 186', 11) +
      dot(84, 160, 5, gilt, thin) +
      dot(168, 160, 5, gilt, thin) +
      path('M30 66Q4 58 10 30Q18 50 38 52ZM54 54Q74 50 74 26Q90 56 62 68Z', pale(silk)) +
      path('M24 58H64L68 92L52 128H18L14 96Z', lit(earth)) +
      path('M16 106H60L52 128H18Z', earth[3]) +
      dot(28, 84, 4, ink) +
      dot(52, 84, 4, ink) +
      rod('M27 120a8 9 0 1 0 16 0', 2.4, golden) +
      cog(146, 104, 13, iron),
    moving: () => cog(112, 110, 23),
    pivot: [112, 110],
  },
  scoutingKite: {
    body: () =>
      line('M104 84Q90 150 44 160', silk[3], 2) +
      rod('M20 190L42 158L64 190M14 190H70', 6) +
      cartWheel(42, 158, 20, lacquer),
    moving: () =>
      at(
        8,
        0,
        turned(
          12,
          100,
          70,
          twin(
            path('M100 90L72 166L96 138L100 110Z', night[2]) +
              path('M100 44Q56 20 16 36Q18 76 50 84Q76 84 100 96Z', silk[3]) +
              path('M100 44Q56 20 16 36Q16 46 20 54Q60 42 100 62Z', night[2]) +
              dot(52, 66, 10, lacquer[2], thin) +
              dot(52, 66, 4, gold[3], plain) +
              line('M70 66l18 8M68 74l18 8', lake[2], 3),
          ) +
            oval(100, 72, 15, 42, lit(lacquer)) +
            dot(100, 30, 15, night[2]) +
            twin(dot(93, 28, 4, silk[3], thin)) +
            path('M95 18L100 6L105 18Z', gold[2], thin) +
            line('M90 70l10 7l10 -7M90 84l10 7l10 -7', gold[3], 2.6),
        ),
        0.96,
      ),
    pivot: [104, 84],
    swing: 7,
  },
  greatBellows: {
    body: () =>
      flame(164, 72, 1.9) +
      path('M142 68H186L196 188H132Z', lit(stone)) +
      line('M140 96H188M138 124H190M162 70V96M152 98V124M176 98V124', stone[0], 1.5) +
      path('M148 186V160Q164 138 180 160V186Z', lacquer[0]) +
      flame(164, 184, 0.9) +
      rod('M124 138H140', 8, golden) +
      path('M84 104L128 130V146L84 168L90 152L82 144L90 136L82 126L90 118Z', lit(lacquer)) +
      line('M90 118L126 134M90 136H126M90 152L126 142', lacquer[0], 1.6) +
      rod('M82 102L128 129M82 170L128 147', 5) +
      rod('M50 118L84 100', 5, iron) +
      path('M4 168q12 -10 24 0t24 0t24 0t24 0V190H4Z', lit(lake)) +
      line('M14 181q8 -6 16 0t16 0t16 0t16 0', lake[3], 2) +
      rod('M32 186L50 118L68 186', 6),
    moving: () =>
      around(10, 50, 118, () => path('M43 70H57V86H43Z', earth[3], 'stroke-width="2"')) + cartWheel(50, 118, 38),
    pivot: [50, 118],
  },
  southPointer: {
    body: () =>
      rod('M140 142L194 150', 6, lacquer) +
      rod('M92 110V76', 7, golden) +
      cog(70, 106, 17) +
      cog(118, 104, 20, iron) +
      boards(30, 110, 124, 40, lacquer) +
      rod('M28 110H156', 5, golden) +
      fret(36, 122, 8, gold[3], 12) +
      path('M80 36H104L114 80H70Z', lit(jade)) +
      path('M96 36L142 36L140 48Q118 66 98 56Z', lit(jade, 0.9)) +
      rod('M144 41H158', 4, silk) +
      line('M78 58H106', gold[3], 4) +
      dot(92, 24, 12, silk[2]) +
      path('M80 20Q82 8 90 10L88 2H98L97 11Q104 14 104 20Z', night[1], thin) +
      dot(97, 25, 1.4, ink, plain),
    moving: () => cartWheel(92, 156, 36, golden),
    pivot: [92, 156],
  },
  cloudLadder: {
    body: () =>
      rod('M124 130L104 76M142 130L104 76', 6) +
      pennant(22, 126) +
      at(38, 140, turned(-46, 0, 0, ladder(98))) +
      boards(14, 126, 142, 42) +
      path('M66 126H124V168H66Z', lit(lacquer)) +
      gem(95, 144, 6, jade) +
      [36, 86, 136].map((x) => cartWheel(x, 172, 18)).join(''),
    moving: () =>
      at(106, 70, turned(-34, 0, 0, ladder(84) + rod('M84 -11q12 0 10 12M84 11q12 0 10 12', 3, iron))) +
      cog(106, 70, 12),
    pivot: [106, 70],
    swing: 7,
  },
  bronzeBell: {
    body: () =>
      twin(
        rod('M28 176V36', 12, lacquer) +
          path('M8 192L14 170H42L48 192Z', gilt) +
          line('M22 70H34M22 140H34', gold[3], 5) +
          tassel(12, 44, jade, 34),
      ) +
      rod('M14 36H186', 13, lacquer) +
      fret(46, 32, 11, gold[3], 8.4) +
      twin(
        path('M96 26Q80 6 62 20Q46 30 36 16L26 8L22 18L8 16L14 30Q44 32 62 28Z', gilt) + dot(24, 22, 1.8, ink, plain),
      ) +
      gem(100, 18, 8, jade),
    moving: () => at(100, 42, bell(golden), 1.32),
    pivot: [100, 42],
    swing: 5,
  },
  stoneThrower: {
    body: () =>
      rod('M60 164L106 72L150 164M78 128H132M106 76V164', 9) +
      boards(28, 156, 150, 16, lacquer) +
      studs(76, 164, 5, 14) +
      cartWheel(52, 172, 19) +
      cartWheel(154, 172, 19) +
      dot(14, 182, 9, lit(stone)) +
      dot(104, 184, 8, lit(stone)),
    moving: () =>
      line('M152 98V138M160 100L170 136M144 94L138 126', silk[2], 2.4) +
      rod('M30 30L162 102', 9) +
      line('M66 42l-6 12M80 50l-6 12', iron[3], 4) +
      boards(148, 102, 34, 28, night) +
      flame(28, 30, 0.9) +
      dot(28, 34, 14, lit(stone)) +
      rod('M12 38Q26 60 46 40', 4, lacquer) +
      cog(106, 72, 13),
    pivot: [106, 72],
    swing: 9,
  },
  flowingHorse: {
    body: () =>
      path('M164 88Q198 76 192 140Q180 110 164 108Z', lit(golden)) +
      rod('M70 126L40 140L46 164M144 128L134 158L146 184', 9, night) +
      sackOf(122, 84, 0.95) +
      path('M50 14L86 40L96 86L74 80Z', lit(golden)) +
      path(
        'M44 22L48 6L58 22Q76 44 88 80H158Q172 84 170 110Q168 136 150 138H76Q56 130 52 70L26 82L10 68Z',
        lit(lacquer, 0.75),
      ) +
      line('M52 70L62 44M58 100H168M92 82V136', lacquer[0], 1.6) +
      line('M22 56L34 76M30 60L56 48', gold[3], 3) +
      dot(40, 42, 4, gold[4], thin) +
      rod('M80 130L82 160L72 186M158 128L172 156L170 186', 9, lacquer) +
      dot(82, 160, 5, gilt, thin) +
      dot(172, 156, 5, gilt, thin) +
      path('M100 78H146V92H100Z', jade[1]) +
      cog(76, 112, 12, iron) +
      cog(154, 112, 11, iron),
    moving: () => cog(118, 114, 22),
    pivot: [118, 114],
  },
  starCompass: {
    body: () =>
      twin(rod('M64 178Q30 168 52 146Q66 132 46 122', 9, verdigris)) +
      rod('M100 178V148', 10, verdigris) +
      path('M40 192L48 174H152L160 192Z', lit(night)) +
      fret(58, 179, 8, gold[3], 9) +
      dot(100, 80, 66, lit(violet, 0.7)) +
      line('M62 62l14 -16l20 -8M120 122l18 -10l6 -22', violet[3], 1.4) +
      [
        [62, 62],
        [76, 46],
        [96, 38],
        [120, 122],
        [138, 112],
        [144, 90],
        [60, 104],
      ]
        .map(([x, y]) => dot(x, y, 3, gold[4], plain))
        .join('') +
      rod('M32 80a68 68 0 1 0 136 0a68 68 0 1 0 -136 0', 8, golden) +
      around(24, 100, 80, () => line('M100 9v5', gold[0], 1.4)),
    moving: () =>
      [-30, 40]
        .map((turn) => turned(turn, 100, 80, rod('M40 80a60 22 0 1 0 120 0a60 22 0 1 0 -120 0', 4.4, golden)))
        .join('') +
      rod('M66 122L134 38', 4, iron) +
      gem(100, 80, 13, lake),
    pivot: [100, 80],
  },
  thunderCart: {
    body: () =>
      rod('M50 148L8 132M30 142V186', 6) +
      boards(42, 128, 112, 24, night) +
      turned(
        -24,
        100,
        96,
        times(
          4,
          (i) => rod(`M130 ${70 + i * 16}H172`, 3) + path(`M150 ${65 + i * 16}h22l14 5l-14 5h-22Z`, lacquer[2], thin),
        ).join('') +
          flame(24, 92, 0.8) +
          rod('M44 104Q26 110 24 94', 2, silk) +
          boards(42, 58, 102, 72, lacquer) +
          rod('M44 58V130M142 58V130', 6, golden) +
          dot(93, 92, 26, night[1]) +
          path('M98 70L78 96H91L86 114L108 86H95Z', gold[3], thin),
      ),
    moving: () => cartWheel(104, 160, 31, golden),
    pivot: [104, 160],
  },
} satisfies Record<string, Device>;
