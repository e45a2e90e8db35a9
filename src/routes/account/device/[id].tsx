import { NotBuilt } from '@/runtime/NotBuilt';

export default function DeviceDetail() {
  return <NotBuilt />;
}
