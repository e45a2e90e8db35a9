import { NotBuilt } from '@/runtime/NotBuilt';

export default function Policy() {
  return <NotBuilt />;
}
