import { NotBuilt } from '@/runtime/NotBuilt';

export default function InsurerDetail() {
  return <NotBuilt />;
}
