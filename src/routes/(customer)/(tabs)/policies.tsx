import { NotBuilt } from '@/runtime/NotBuilt';

export default function Policies() {
  return <NotBuilt />;
}
