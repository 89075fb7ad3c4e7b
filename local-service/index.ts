import type { AddressInfo } from 'node:net';
import type { FastifyInstance } from 'fastify';
import { createApi, type ReceivedRequest } from './api';
import { openBroker, type Broker } from './broker';
import { Conversations } from './conversations';
import { Delivery } from './delivery';
import { Files } from './files';
import { Interference, type Answer, type Match } from './interference';
import { Notices } from './notices';
import { RealTime } from './realTime';
import { Reports } from './reports';
import { chatbotRoutes } from './routes/chatbot';
import { clientPages } from './routes/client';
import { cloudRoutes } from './routes/cloud';
import { dashboardRoutes } from './routes/dashboards';
import { documentRoutes } from './routes/documents';
import { feedRoutes } from './routes/feed';
import { fileRoutes } from './routes/files';
import { linkRoutes } from './routes/links';
import { listRoutes } from './routes/lists';
import { mapRoutes } from './routes/map';
import { messengerRoutes } from './routes/messenger';
import { objectRoutes } from './routes/objects';
import { organisationRoutes } from './routes/organisation';
import { pageRoutes } from './routes/pages';
import { peopleRoutes } from './routes/people';
import { pictureRoutes } from './routes/pictures';
import { signInRoutes } from './routes/signIn';
import { singleSignOnRoutes } from './routes/singleSignOn';
import { articleSpeechRoutes, speechServerRoutes } from './routes/speech';
import { townPageRoutes } from './routes/townPages';
import { weatherRoutes } from './routes/weather';
import { webAppRoutes } from './routes/webApps';
import { fillTown } from './sample';
import { Sessions } from './sessions';
import { Store } from './store';
import { wakeTownsfolk } from './townsfolk';

export interface LocalService {
  /** The organisation's own services and, as a web socket on the same port, the real-time channel. */
  url: string;
  main: string;
  /** Services of others. */
  outside: string;
  /** What came in, oldest first. */
  requests: ReceivedRequest[];
  /** Gives matching requests another answer until it is undone. */
  interfere(match: Match, answer: Answer): () => void;
  broker: Omit<Broker, 'close'>;
  /** A valid token without a password. */
  signIn(personId: string): { token: string; meId: string };
  /** Officials see to all reports that came in since. They only do so by themselves in a lively town. */
  settleReports(): void;
  stop(): Promise<void>;
}

export interface LocalServiceOptions {
  /** 0 takes a free one. */
  port?: number;
  outsidePort?: number;
  /** The browser client, as its bundler leaves it. */
  clientDir?: string;
  /** Number of conversations. */
  threads?: number;
  /** Length of the longest one. */
  messages?: number;
  /** Number of reports; those beyond the usual are all about traffic, so that one tab gets as long. */
  entries?: number;
  /** Number of notifications of those who have some. */
  notifications?: number;
  /** Number of health services on the map. */
  facilities?: number;
  /** Sample people whom nobody plays read their messages and answer, and see to reports. */
  lively?: boolean;
  log?: (line: string) => void;
}

export async function startLocalService({
  port = 4000,
  clientDir,
  outsidePort = port === 0 ? 0 : port + 1,
  threads = 40,
  messages = 5000,
  entries = 72,
  notifications = 16,
  facilities = 110,
  lively = false,
  log = () => {},
}: LocalServiceOptions = {}): Promise<LocalService> {
  const store = new Store();
  const conversations = new Conversations();
  const files = new Files(store);
  const realTime = new RealTime(store);
  const notices = new Notices(store, realTime);
  const delivery = new Delivery(store, realTime);
  const reports = new Reports(store, notices, realTime);
  if (lively) {
    wakeTownsfolk(delivery, realTime);
    reports.pace = 6000;
  }
  fillTown({ store, conversations, files, notices }, { threads, messages, entries, notifications });

  const sessions = new Sessions();
  const interference = new Interference();
  const requests: ReceivedRequest[] = [];
  const shared = { sessions, interference, requests, log };

  const signIn = (personId: string) => ({ token: sessions.open(personId).token, meId: personId });
  const pages = clientPages({ clientDir, outsidePort: () => outside.split(':')[1] ?? '', signIn });
  const own = await createApi({ ...shared, otherwise: (request, reply) => pages.serve(request, reply) });
  pages.addRoutes(own.app);
  pictureRoutes(own.app);
  fileRoutes(own.app, own.route, files);
  singleSignOnRoutes(own.app, store, sessions);
  signInRoutes(own.route, store, sessions);
  peopleRoutes(own.route, store, realTime, notices);
  messengerRoutes(own.route, store, conversations, delivery);
  listRoutes(own.route, store, notices);
  objectRoutes(own.route, store, notices);
  organisationRoutes(own.route, store, notices);
  pageRoutes(own.route, store, notices);
  linkRoutes(own.route, store);
  documentRoutes(own.route, store);
  feedRoutes(own.route, store, notices, conversations, delivery);
  chatbotRoutes(own.route);
  townPageRoutes(own.app);
  articleSpeechRoutes(own.app, store);
  webAppRoutes(own.app);

  const others = await createApi(shared);
  weatherRoutes(others.route);
  mapRoutes(others.app, others.route, store, facilities);
  cloudRoutes(others.route);
  speechServerRoutes(others.app, others.route, store);
  dashboardRoutes(others.app);

  const broker = await openBroker(own.app.server, {
    admits: (personId, token) => sessions.personOf(token) === personId,
    changed: (clientId, connected) => realTime.connectionChanged(clientId, connected),
  });
  realTime.broker = broker;

  const main = await listen(own.app, port);
  const outside = await listen(others.app, outsidePort);
  return {
    url: `http://${main}`,
    main,
    outside,
    requests,
    interfere: (match, answer) => interference.add(match, answer),
    broker,
    signIn,
    settleReports: () => reports.settle(),
    async stop() {
      await broker.close();
      await Promise.all([own.app.close(), others.app.close()]);
    },
  };
}

async function listen(app: FastifyInstance, port: number): Promise<string> {
  await app.listen({ port, host: '0.0.0.0' });
  return `localhost:${(app.server.address() as AddressInfo).port}`;
}
