import { serveWebApp } from './server.ts';
import { buildWebApp } from './webApp.ts';

/** `npm start`: the web app, ready for daily use. */

// Always the same port: the browser keeps a vault per address, so on another port the app would look empty.
const port = Number(process.env.PORT ?? 8460);

try {
  const { url } = await serveWebApp(buildWebApp(), port);
  console.log(`Quonda is ready: ${url}\nStop it with Ctrl+C.`);
} catch (error) {
  if ((error as NodeJS.ErrnoException).code !== 'EADDRINUSE') throw error;
  console.error(
    `Port ${port} is taken. Open http://localhost:${port} only if you have started Quonda there yourself. To use ` +
      'another port, set PORT; each port has a vault of its own.',
  );
  process.exitCode = 1;
}
