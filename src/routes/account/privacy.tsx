import { NotBuilt } from '@/runtime/NotBuilt';

export default function Privacy() {
  return <NotBuilt />;
}
