/*
 * Extends the Playwright configuration with a trace mode and extra browser arguments taken from
 * the environment.
 */
import base from './playwright.config';
export default {
  ...base,
  use: {
    ...base.use,
    trace: process.env.TRACE ?? base.use?.trace,
    launchOptions: {
      ...base.use?.launchOptions,
      args: [
        ...(base.use?.launchOptions?.args ?? []),
        ...(process.env.ARGS ?? '').split(' ').filter(Boolean),
      ],
    },
  },
} as typeof base;
