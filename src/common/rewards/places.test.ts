import { expect, test } from 'vitest';
import { boardOf, boardWidth, heroCard, thingCard } from './places.ts';

test.each(['t', 'h', 'htth', 'tttttt', 'hhhhhthhhh', 'thtttttttt', 'hhhhhhhhhh', 'tttttttttt'])(
  'no cards of "%s" overlap or leave the board, and heroes stand above things',
  (cards) => {
    const areHeroes = [...cards].map((card) => card === 'h');
    const { places, height } = boardOf(areHeroes);
    const boxes = places.map(([left, top], at) => {
      const size = areHeroes[at] ? heroCard : thingCard;
      return { left, top, right: left + size.width, bottom: top + size.height, isHero: areHeroes[at] };
    });
    for (const [at, a] of boxes.entries()) {
      expect(Math.min(a.left, a.top, boardWidth - a.right, height - a.bottom)).toBeGreaterThanOrEqual(0);
      for (const b of boxes.slice(at + 1)) {
        const isApart = a.right <= b.left || b.right <= a.left || a.bottom <= b.top || b.bottom <= a.top;
        expect(isApart).toBe(true);
        if (a.isHero !== b.isHero) expect(a.isHero ? a.bottom <= b.top : b.bottom <= a.top).toBe(true);
      }
    }
  },
);
