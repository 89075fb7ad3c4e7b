import {
  createNavigatorFactory,
  TabRouter,
  useNavigationBuilder,
  type DefaultNavigatorOptions,
  type NavigationProp,
  type ParamListBase,
  type TabNavigationState,
  type TypedNavigator,
} from '@react-navigation/native';

type State = TabNavigationState<ParamListBase>;
type Props = DefaultNavigatorOptions<ParamListBase, string | undefined, State, object, Record<never, never>, unknown>;

/** Shows one branch at a time; no way leads back to the one before. */
function SwitchNavigator(props: Props) {
  const { state, descriptors, NavigationContent } = useNavigationBuilder(TabRouter, { ...props, backBehavior: 'none' });
  const shown = state.routes[state.index]!;
  return <NavigationContent>{descriptors[shown.key]!.render()}</NavigationContent>;
}

interface SwitchTypes<Routes extends ParamListBase> {
  ParamList: Routes;
  NavigatorID: string | undefined;
  State: State;
  ScreenOptions: object;
  EventMap: Record<never, never>;
  NavigationList: { [Name in keyof Routes]: NavigationProp<Routes, Name> };
  Navigator: typeof SwitchNavigator;
}

export const createSwitchNavigator = <Routes extends ParamListBase>(): TypedNavigator<SwitchTypes<Routes>> =>
  createNavigatorFactory(SwitchNavigator)();
