import { tolm_blue } from '../../../contants/styles';
import type { RefreshableProps } from './Refreshable';
import { RefreshControl } from './RefreshControl.web';

/** Not every list lays its control around itself, as it has to lie in a browser. */
export const Refreshable = (props: RefreshableProps) => <RefreshControl {...props} tintColor={tolm_blue} />;
