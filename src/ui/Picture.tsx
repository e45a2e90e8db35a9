import { Image, type ImageProps } from 'expo-image';

interface Props extends Pick<ImageProps, 'source' | 'style' | 'onError' | 'onLoad'> {
  fit?: 'contain' | 'cover';
  /** What the picture shows. Without it the picture only decorates. */
  label?: string;
}

/** Every picture of the app; those from the network are kept on the phone. */
export function Picture({ fit = 'contain', label, ...props }: Props) {
  return <Image contentFit={fit} accessible={Boolean(label)} accessibilityLabel={label ?? ''} {...props} />;
}
