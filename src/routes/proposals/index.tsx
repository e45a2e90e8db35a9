import { NotBuilt } from '@/runtime/NotBuilt';

export default function Applications() {
  return <NotBuilt />;
}
