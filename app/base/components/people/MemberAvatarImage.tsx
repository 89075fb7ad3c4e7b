import { Image } from 'expo-image';
import { useState } from 'react';
import { StyleSheet, type StyleProp, type ImageStyle } from 'react-native';
import { useSelector } from 'react-redux';
import type { Id } from '../../types';
import { useBackOnline } from '../useBackOnline';
import { avatarAddress, getDefaultAvatar } from './avatarAddress';
import { useSubscribeOnline } from './decorateSubscribeOnline';
import { useUser } from './useUser';

/** A user's picture alone, filling its place. */
export function MemberAvatarImage({ userId, styleImage }: { userId: Id; styleImage?: StyleProp<ImageStyle> }) {
  const user = useUser(userId);
  const avatarDefault = useSelector(getDefaultAvatar);
  useSubscribeOnline({ userId });
  const [failed, setFailed] = useState<string>();
  useBackOnline(() => setFailed(undefined));
  const address = user && avatarAddress(user, avatarDefault);
  if (address && address === failed) return null;
  return <Image source={address} accessibilityLabel="" style={[StyleSheet.absoluteFill, styleImage]} onError={() => setFailed(address)} />;
}
