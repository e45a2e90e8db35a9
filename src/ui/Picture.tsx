import { Image, type ImageProps } from 'expo-image';

interface Props extends Pick<ImageProps, 'source' | 'style' | 'onError' | 'onLoad'> {
  fit?: 'contain' | 'cover';
  /** What the picture shows. Without it the picture only decorates. */
  label?: string;
  /** A person's own: nothing of it stays on the phone, and a new picture at the same place shows at once. */
  personal?: boolean;
}

/** Every picture of the app; those from the network are kept on the phone. */
export function Picture({ fit = 'contain', label, personal = false, ...props }: Props) {
  return (
    <Image
      contentFit={fit}
      cachePolicy={personal ? 'none' : 'disk'}
      accessible={Boolean(label)}
      accessibilityLabel={label ?? ''}
      {...props}
    />
  );
}
