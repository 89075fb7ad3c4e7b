import deployment from 'deployment';
import { missingSettings } from './missingSettings';
import type { Deployment } from './types';

const missing = missingSettings(deployment);
if (missing.length > 0) throw new Error(`Settings missing: ${missing.join(', ')}`);

/** The settings of the deployment that this bundle was built for. */
export const settings: Deployment = deployment;
export type * from './types';
