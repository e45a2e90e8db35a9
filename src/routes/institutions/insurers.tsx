import { NotBuilt } from '@/runtime/NotBuilt';

export default function Insurers() {
  return <NotBuilt />;
}
