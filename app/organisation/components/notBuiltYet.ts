import { showAlert } from '../../platform/layers/alert';

/** Says openly, under the name of a control, that what it leads to is still to come. */
export const notBuiltYet = (title: string) => showAlert(title, 'Chức năng đang phát triển!!!');
