import { useLocalSearchParams } from 'expo-router';
import { DocumentViewer } from '@/ui/documents/DocumentViewer';
import { parseViewerSource } from '@/ui/documents/documentSource';

export default function DocumentView() {
  const { source, title, fileName } = useLocalSearchParams<{
    source?: string;
    title?: string;
    fileName?: string;
  }>();
  // Another document is another visit: nothing of the last one may stay on screen.
  return <DocumentViewer key={source} source={parseViewerSource(source)} title={title} fileName={fileName} />;
}
