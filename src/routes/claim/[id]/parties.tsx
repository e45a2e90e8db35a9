import { NotBuilt } from '@/runtime/NotBuilt';

export default function Parties() {
  return <NotBuilt />;
}
