import { NotBuilt } from '@/runtime/NotBuilt';

export default function Devices() {
  return <NotBuilt />;
}
