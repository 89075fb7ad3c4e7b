export { PlaceSaga } from './places';
