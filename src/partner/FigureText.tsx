import { Text } from '@/ui/Text';

/** A figure in a tile; with a small currency an amount has room on one line. */
export function FigureText({ value }: { value: string | number }) {
  const [number, unit] = String(value).split(/(?=\sFCFA$)/);
  return (
    <Text type="cardTitle">
      {number}
      {unit && <Text type="caption">{unit.replace(' ', '\u00a0')}</Text>}
    </Text>
  );
}
