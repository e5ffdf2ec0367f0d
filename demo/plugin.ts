import type { AddressInfo } from 'node:net';
import type { Plugin, ViteDevServer } from 'vite';

/** Lets the development server answer as the demo company does. */
export function demoCompanyPlugin(): Plugin {
  let origin = '';
  let server: ViteDevServer | undefined;
  // Loaded through the server, so that the settings of the build need none of it.
  const load = <Module>(path: string) => server?.ssrLoadModule(path) as Promise<Module>;
  return {
    name: 'demo-company',
    apply: 'serve',
    async configureServer(devServer) {
      const { httpServer } = devServer;
      if (!httpServer) return;
      server = devServer;
      const { createDemoCompany } = await load<typeof import('./company')>('/demo/company.ts');
      const { openForVisitors } = await load<typeof import('./openForVisitors')>(
        '/demo/openForVisitors.ts',
      );
      const company = createDemoCompany();
      devServer.middlewares.use((request, response, next) => {
        origin = `http://${request.headers.host}`;
        if (request.url?.startsWith('/api/')) company.handle(request, response);
        else next();
      });
      httpServer.on('upgrade', (request, stream, head: Buffer) => {
        // The other socket on this server is Vite's own.
        if (request.url === '/ws') company.handleUpgrade(request, stream, head);
      });
      httpServer.once('listening', () => {
        const { port } = httpServer.address() as AddressInfo;
        if (process.env.DEMO_VISITORS) openForVisitors(company, `http://127.0.0.1:${port}`);
      });
    },
    async transformIndexHtml(html) {
      const { fillPage } = await load<typeof import('./page')>('/demo/page.ts');
      return fillPage(html, origin);
    },
  };
}
