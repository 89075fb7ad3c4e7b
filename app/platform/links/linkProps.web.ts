import type { TextProps } from 'react-native';

/** A real link, which people can also copy, or open where they want. */
export function linkProps(address: string): TextProps {
  const isPage = /^(https?|ftp):/i.test(address);
  // Without a press of its own, what the link stands in would be pressed with it.
  return { onPress: () => undefined, href: address, hrefAttrs: { rel: 'noopener noreferrer', ...(isPage && { target: '_blank' }) } } as TextProps;
}
