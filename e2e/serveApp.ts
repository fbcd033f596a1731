import type { TestProject } from 'vitest/node';
import { serveWebApp } from '../scripts/server.ts';
import { buildWebApp } from '../scripts/webApp.ts';

declare module 'vitest' {
  interface ProvidedContext {
    appUrl: string;
  }
}

export default async function serveApp(project: TestProject): Promise<() => void> {
  const server = await serveWebApp(buildWebApp(), 0);
  project.provide('appUrl', server.url);
  return server.close;
}
