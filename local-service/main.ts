import { startLocalService } from './index';

const port = Number(process.env.PORT ?? 4000);

startLocalService({ port, clientDir: process.env.CLIENT_DIR, lively: true, log: console.log }).then(
  ({ url }) => console.log(`\nBình An: ${url}\nVào bằng tên người khác: ${url}/people\n`),
  (error: NodeJS.ErrnoException) => {
    const taken = error.code === 'EADDRINUSE';
    console.error(taken ? `Port ${port} or ${port + 1} is taken. Stop what runs there, or set PORT.` : error);
    process.exit(1);
  },
);
