import { defineConfig } from 'vitest/config';
import { testClient } from './tools/build/testClient.ts';

/** Tests that start clients or servers. Some play through hours of the game's time. */
const whole = ['tests/**/*.test.ts', 'src/{modules,common}/**/*.test.ts', 'server/{core,modules}/**/*.test.ts'];
/** One mocks a module, which works nowhere else; one counts all that is loaded. */
const alone = ['src/framework/sound/sound.test.ts', 'src/engine/resource/Memory.test.ts'];

/**
 * Loading what is tested takes longer than most tests. So the files of one worker share it: what a test lends to a shared
 * object it must take back.
 */
export default defineConfig({
  test: {
    restoreMocks: true,
    isolate: false,
    projects: [
      {
        extends: true,
        plugins: [testClient()],
        test: {
          name: 'whole client',
          include: whole,
          exclude: ['tests/browser/**'],
          testTimeout: 60_000,
          hookTimeout: 60_000,
          setupFiles: ['tests/support/eachFile.ts'],
          server: { deps: { external: [/build\/cache\/tests\//] } },
        },
      },
      {
        extends: true,
        test: {
          name: 'units',
          include: ['{src,server,tools}/**/*.test.ts', 'resource/*/src/**/*.test.ts'],
          exclude: [...whole, ...alone],
          // Beside seven others that are busy, one may wait for long.
          testTimeout: 60_000,
        },
      },
      { extends: true, test: { name: 'alone', include: alone, isolate: true } },
      {
        extends: true,
        test: { name: 'browser', include: ['tests/browser/**/*.test.ts'], testTimeout: 180_000, hookTimeout: 180_000 },
      },
    ],
  },
});
