import { useEffect, useEffectEvent } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import { claimCoordinates, formatCoords } from './coordinates';
import type { LocationFix } from './deviceLocation';
import { LocationHint } from './LocationHint';
import { matchPlace, placeSummary } from './matchPlace';
import { useAutoLocation } from './useAutoLocation';

interface Position {
  readonly latitude: number | null;
  readonly longitude: number | null;
}

interface Props extends Position {
  onChange: (position: Position) => void;
}

/** Where an incident happened. The phone may be elsewhere by now: its position counts only when the user says so. */
export function IncidentCoordinates({ latitude, longitude, onChange }: Props) {
  const { t, language } = useTranslation();
  const loc = useAutoLocation('claim_incident', true);
  const { fix } = loc;
  const known = latitude !== null && longitude !== null ? { latitude, longitude } : null;

  const take = useEffectEvent((found: LocationFix | null) => {
    const { latitude: north, longitude: east } = claimCoordinates(found);
    if (north !== undefined && east !== undefined) onChange({ latitude: north, longitude: east });
  });
  useEffect(() => take(fix), [fix]);

  const place = placeSummary(matchPlace(fix?.place, { regions: [] }), language);
  const summary = known && [place, t('locGps', { coords: formatCoords(known) })].filter(Boolean).join(' · ');
  const status = known && loc.status !== 'loading' ? 'ready' : loc.status;
  return (
    <LocationHint
      loc={{ ...loc, status, optedOut: false, setOptedOut: undefined }}
      summary={summary ?? ''}
      onClear={() => onChange({ latitude: null, longitude: null })}
    />
  );
}
