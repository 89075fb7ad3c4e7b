/** Shows a picture and keeps it on the phone for the next time. */
export { Image as CachedImage, type ImageProps as CachedImageProps } from 'expo-image';
