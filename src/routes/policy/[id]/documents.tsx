import { NotBuilt } from '@/runtime/NotBuilt';

export default function PolicyDocuments() {
  return <NotBuilt />;
}
