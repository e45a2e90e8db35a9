import { NotBuilt } from '@/runtime/NotBuilt';

export default function DeviceStatus() {
  return <NotBuilt />;
}
