// Runs after each installation, once the patches are applied.
import { notePatches } from './steps.mjs';

notePatches();
