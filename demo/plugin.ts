import type { AddressInfo } from 'node:net';
import type { Plugin } from 'vite';
import type { DemoCompany } from './company';

/** Lets the development server answer as the demo company does. */
export function demoCompanyPlugin(): Plugin {
  let origin = '';
  let company: DemoCompany | undefined;
  return {
    name: 'demo-company',
    apply: 'serve',
    async configureServer(devServer) {
      const { httpServer } = devServer;
      if (!httpServer) return;
      // Loaded through the server, so that the settings of the build need none of it.
      const load = <Module>(path: string) => devServer.ssrLoadModule(path) as Promise<Module>;
      const { createDemoCompany } = await load<typeof import('./company')>('/demo/company.ts');
      const { openForVisitors } = await load<typeof import('./openForVisitors')>(
        '/demo/openForVisitors.ts',
      );
      const opened = createDemoCompany();
      company = opened;
      devServer.middlewares.use((request, response, next) => {
        origin = `http://${request.headers.host}`;
        if (request.url?.startsWith('/api/')) opened.handle(request, response);
        else next();
      });
      httpServer.on('upgrade', (request, stream, head: Buffer) => {
        // The other socket on this server is Vite's own.
        if (request.url === '/ws') opened.handleUpgrade(request, stream, head);
      });
      httpServer.once('listening', () => {
        const { port } = httpServer.address() as AddressInfo;
        if (process.env.DEMO_VISITORS) openForVisitors(opened, `http://127.0.0.1:${port}`);
      });
    },
    transformIndexHtml: (html) => company?.fillPage(html, origin) ?? html,
  };
}
