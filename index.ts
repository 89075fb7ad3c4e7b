import { startRoots } from './app/platform/host/host';
// Before any root: whichever the host shows first finds the store at work.
import './app/store/store';
import { hostedRoots } from './app/shell/components/hostedRoots';
import { TolmMobileApp } from './app/shell/components/TolmMobileApp';

startRoots({ TolmMobileApp, ...hostedRoots });
