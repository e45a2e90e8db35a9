/*
 * Loads a PDF and a picture and hands each result to its viewer. The loading state is spread into
 * a panel, whose child function receives the loaded base64 text, so the viewers are built from
 * data that has arrived.
 */
import { View } from 'react-native';
import { StatePanel } from '@/ui/data/StatePanel';
import { useLoad } from '@/ui/data/useLoad';
import { DocumentActions } from '@/ui/documents/DocumentActions';
import { loadDocument } from '@/ui/documents/loadDocument';
import { PdfView } from '@/ui/documents/PdfView';
import { ZoomableImage } from '@/ui/documents/ZoomableImage';
import { Sample, Samples } from '../Samples';

const FILES = 'https://api.velmora.test/files';
/**
 * Both viewers get the same fixed height, since the page around them gives them none.
 */
const frame = { height: 320 };
const noop = () => {};

/**
 * Returns a function instead of starting the request: useLoad takes a loader without arguments,
 * and the file name is kept in the closure.
 */
const load = (name: string) => () => loadDocument({ kind: 'url', url: `${FILES}/${name}` });

/** What the document viewer is made of. */
export function Documents() {
  const policy = useLoad(load('Policy.pdf'));
  const photo = useLoad(load('Photo.png'));
  // PdfView takes the base64 text directly with a null uri, while ZoomableImage takes only a uri
  // here, so the picture is wrapped in a data URI.
  return (
    <Samples title="Documents">
      <Sample name="a PDF">
        <StatePanel {...policy}>
          {({ base64 }) => (
            <>
              <View style={frame}>
                <PdfView base64={base64} uri={null} title="Policy" onPages={noop} onFailure={noop} />
              </View>
              <DocumentActions base64={base64} name="Policy.pdf" mimeType="application/pdf" title="Policy" />
            </>
          )}
        </StatePanel>
      </Sample>
      <Sample name="a picture">
        <StatePanel {...photo}>
          {({ base64 }) => (
            <View style={frame}>
              <ZoomableImage uri={`data:image/png;base64,${base64}`} accessibilityLabel="Photo" />
            </View>
          )}
        </StatePanel>
      </Sample>
    </Samples>
  );
}
