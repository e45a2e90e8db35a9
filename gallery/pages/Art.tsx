/*
 * Shows a fixed table of brand pictures, each in a card of its own and labelled with its name.
 */
import { BrandArt } from '@/ui/art/BrandArt';
import { Card } from '@/ui/kit/Card';
import { Sample, Samples } from '../Samples';

/** Each picture at the width and opacity it has in the app. */
const shown: [Parameters<typeof BrandArt>[0]['name'], number, number][] = [
  ['map_gold_network', 150, 0.55],
  ['border_band', 240, 0.6],
  ['corner_ornament', 36, 0.6],
  ['tribal_divider', 240, 0.5],
  ['africa_dots_gold', 88, 0.8],
  ['africa_dots_blue', 88, 0.8],
  ['wave_ribbon_blue', 320, 0.7],
  ['tribal_border_gold', 240, 0.6],
  ['mist_wave', 320, 0.45],
  ['wave_lines_icy', 320, 0.6],
  ['network_arcs', 200, 0.5],
  ['wave_ribbons_lux', 320, 0.9],
  ['gold_swoosh', 150, 1],
  ['map_neon', 88, 0.85],
  ['logo_africa_lockup', 200, 1],
  ['logo_protection_together', 200, 1],
  ['tribal_wallpaper', 320, 0.35],
  ['logo_wide', 160, 1],
  ['logo_wide_alt', 180, 1],
];

/**
 * Entries are read by position as name, width and opacity; the last two are both numbers, so
 * swapping them would still pass the type check. The name is also the React key and must occur
 * once in the table.
 */
export function Art() {
  return (
    <Samples title="Pictures">
      {shown.map(([name, width, opacity]) => (
        <Sample key={name} name={name}>
          <Card>
            <BrandArt name={name} width={width} opacity={opacity} />
          </Card>
        </Sample>
      ))}
    </Samples>
  );
}
