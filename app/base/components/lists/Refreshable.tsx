import { cloneElement, type ReactElement } from 'react';
import type { ScrollViewProps } from 'react-native';
import { tolm_blue } from '../../../contants/styles';
import { RefreshControl } from './RefreshControl';

export interface RefreshableProps {
  refreshing: boolean;
  onRefresh: () => void;
  /** A list or another scroll view. */
  children: ReactElement;
}

/** Asks for news when its list is pulled down. */
export const Refreshable = ({ children, ...pull }: RefreshableProps) =>
  cloneElement(children as ReactElement<ScrollViewProps>, {
    refreshControl: <RefreshControl {...pull} progressViewOffset={60} colors={[tolm_blue]} tintColor={tolm_blue} />,
  });
