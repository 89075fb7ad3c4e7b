import type { NavigationProp } from '@react-navigation/native';
import { useEffect } from 'react';
import { StatusBar, View } from 'react-native';
import { storage } from '../../../base/storage';
import type { ShareBranches } from '../../navigation/types';

/** Nothing can be sent before somebody has signed in. */
export function ShareCheckAuth({ navigation }: { navigation: NavigationProp<ShareBranches> }) {
  useEffect(() => {
    void storage.get('token').then((token) => navigation.navigate(token ? 'App' : 'Auth'));
  }, [navigation]);
  return (
    <View>
      <StatusBar barStyle="default" />
    </View>
  );
}
