/*
 * Builds the application, then serves the result with the demo company and opens it for visitors.
 */
import { installMissing } from './install.mjs';

installMissing();
/**
 * Imported only now, because a static import would be resolved before the installation above had
 * run.
 */
const { build, createServer } = await import('vite');
await build({ logLevel: 'warn' });

// Node runs no TypeScript by itself: Vite loads the demo company.
const loader = await createServer({
  server: { middlewareMode: true, ws: false },
  appType: 'custom',
  logLevel: 'warn',
});
const { serveBuilt } = await loader.ssrLoadModule('/demo/serve.ts');
const { openForVisitors } = await loader.ssrLoadModule('/demo/openForVisitors.ts');
const { company, url } = await serveBuilt('dist', Number(process.env.PORT ?? 0));
openForVisitors(company, url);
