import type { Ref } from 'react';
import {
  Image,
  Pressable,
  StyleSheet,
  View,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { AppText } from '../texts/AppText';

interface TabState {
  index: number;
  routes: readonly { key: string; name: string }[];
}

interface TopTabBarProps {
  navigation: { navigate: (name: string) => void; getState?: () => TabState };
  navigationState?: TabState;
  style?: StyleProp<ViewStyle>;
  setRef?: Ref<View>;
  onViewLoaded?: ViewProps['onLayout'];
  showIcon?: boolean;
  showLabel?: boolean;
  /** These and the next are by route name. */
  icon?: Record<string, ImageSourcePropType>;
  iconActive?: Record<string, ImageSourcePropType>;
  label?: Record<string, string>;
  indicator?: boolean;
  colorFocus?: Record<string, string>;
  tabStyle?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<ImageStyle>;
  labelStyle?: StyleProp<TextStyle>;
  /** Laid over the label of the current tab. */
  labelFocusStyle?: StyleProp<TextStyle>;
  indicatorStyle?: StyleProp<ViewStyle>;
}

const NO_TABS: TabState = { index: 0, routes: [] };

/** The strip of tabs above a top tab navigator. */
export function TopTabBar(props: TopTabBarProps) {
  const { navigation, navigationState, style, setRef, onViewLoaded, icon, iconActive, label } = props;
  const { index: focused, routes } = navigationState ?? navigation.getState?.() ?? NO_TABS;
  return (
    <View ref={setRef} accessibilityRole="tablist" onLayout={onViewLoaded} style={[styles.row, style]}>
      {routes.map(({ key, name }, index) => {
        const isFocused = index === focused;
        const image = (isFocused && iconActive ? iconActive : icon)?.[name];
        return (
          <Pressable
            key={key}
            accessibilityRole="tab"
            accessibilityState={{ selected: isFocused }}
            aria-selected={isFocused}
            onPress={() => navigation.navigate(name)}
            style={({ pressed }) => [styles.touch, pressed && styles.pressed]}
          >
            <View style={[styles.tab, props.tabStyle]}>
              {props.showIcon && image && <Image source={image} style={[styles.icon, props.iconStyle]} />}
              {props.showLabel && (
                <AppText numberOfLines={2} style={[styles.label, props.labelStyle, isFocused && props.labelFocusStyle]}>
                  {label ? label[name] : name}
                </AppText>
              )}
            </View>
            {isFocused && props.indicator && (
              <View style={[styles.indicator, props.indicatorStyle, props.colorFocus && { backgroundColor: props.colorFocus[name] }]} />
            )}
          </Pressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  touch: { minWidth: 44, minHeight: 44 },
  tab: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  icon: { width: 24, height: 24 },
  label: { textAlign: 'center' },
  pressed: { opacity: 0.6 },
  indicator: { position: 'absolute', bottom: 0, width: '100%', height: 2 },
});
