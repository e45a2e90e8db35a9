import { NotBuilt } from '@/runtime/NotBuilt';

export default function NewAsset() {
  return <NotBuilt />;
}
