import { defineConfig } from 'vitest/config';

/**
 * Tests that start whole clients. Some play through hours of the game's time. Loading the client takes longer than most
 * of them, so the files of one worker share it: `vi.mock` does not work there, and what a test lends it must take back.
 */
const whole = ['tests/**/*.test.ts', 'src/modules/**/*.test.ts', 'src/common/**/*.test.ts'];

export default defineConfig({
  test: {
    experimental: { fsModuleCache: true },
    restoreMocks: true,
    projects: [
      {
        extends: true,
        test: {
          name: 'whole client',
          include: whole,
          exclude: ['tests/browser/**'],
          isolate: false,
          testTimeout: 30_000,
          hookTimeout: 30_000,
          setupFiles: ['tests/support/eachFile.ts'],
        },
      },
      { extends: true, test: { name: 'units', include: ['{src,server,tools}/**/*.test.ts'], exclude: whole } },
      {
        extends: true,
        test: { name: 'browser', include: ['tests/browser/**/*.test.ts'], testTimeout: 60_000, hookTimeout: 60_000 },
      },
    ],
  },
});
