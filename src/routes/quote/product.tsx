import { NotBuilt } from '@/runtime/NotBuilt';

export default function Product() {
  return <NotBuilt />;
}
