import type { FastifyInstance } from 'fastify';
import { drawDashboard } from '../dashboards';

/** Pages that the statistics service publishes. */
export function dashboardRoutes(app: FastifyInstance): void {
  app.get<{ Params: { page: string } }>('/dashboard/publish/:page', ({ params }, reply) => {
    const page = drawDashboard(params.page);
    return page ? reply.type('text/html; charset=utf-8').send(page) : reply.code(404).send();
  });
}
