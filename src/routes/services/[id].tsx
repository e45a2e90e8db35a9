import { NotBuilt } from '@/runtime/NotBuilt';

export default function ServiceDetail() {
  return <NotBuilt />;
}
