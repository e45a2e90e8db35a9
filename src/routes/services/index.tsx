import { NotBuilt } from '@/runtime/NotBuilt';

export default function Services() {
  return <NotBuilt />;
}
