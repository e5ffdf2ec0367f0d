import { installMissing } from './install.mjs';

installMissing();
// The company that the development server runs greets its visitors only here, not in tests.
process.env.DEMO_VISITORS = 'yes';
const { createServer } = await import('vite');
const server = await createServer({ server: { port: Number(process.env.PORT ?? 5173) } });
await server.listen();
