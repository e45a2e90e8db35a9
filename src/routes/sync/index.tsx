import { NotBuilt } from '@/runtime/NotBuilt';

export default function SyncCentre() {
  return <NotBuilt />;
}
