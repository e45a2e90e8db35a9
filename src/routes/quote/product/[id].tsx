import { NotBuilt } from '@/runtime/NotBuilt';

export default function ProductDetail() {
  return <NotBuilt />;
}
