import classes from './styles/icon.module.css';

export const Icon = ({ path }: { path: string }) => (
  <svg viewBox="0 0 24 24" aria-hidden className={classes.icon}>
    <path d={path} />
  </svg>
);
