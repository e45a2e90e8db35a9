/*
 * Builds the link to an institution's page; any type but insurer leads to the broker page.
 */
import type { Href } from 'expo-router';
import type { InstitutionRecord } from '@/core/api/institutions';

export const institutionRoute = ({ id, type }: InstitutionRecord): Href => ({
  pathname: type === 'insurer' ? '/institutions/insurer/[id]' : '/institutions/broker/[id]',
  params: { id },
});
