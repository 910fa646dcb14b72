/*
 * Shows a webcam's stream in a video element, from which photos, clips and scanned codes are
 * taken. One effect opens the stream and releases it, and another scans while there is a callback.
 * The methods of the ref look at the element at the time of the call, so they reject until the
 * stream has arrived.
 */
import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';

import { drawToCanvas, frameSizeOf, keepCanvas } from '@/platform/browser/mediaElements';
import { recordStream, releaseStream } from '@/platform/browser/recordStream';
import { scanFrames } from '@/platform/browser/scanFrames';
import type { CameraViewProps } from '@/platform/camera/CameraViewProps';

/** A webcam has no flash, torch or zoom. */
export function CameraView({
  ref,
  style,
  facing = 'back',
  mode = 'photo',
  muted = false,
  onScan,
  onReady,
  onError,
}: CameraViewProps) {
  const videoRef = useRef<HTMLVideoElement>(null);
  const recorderRef = useRef<MediaRecorder>(null);
  // The effect below depends on this: going from a photo to a video with sound opens a new stream
  // with the microphone, while going to a muted video keeps the stream.
  const withSound = mode === 'video' && !muted;
  const reportError = useEffectEvent((error: unknown) => onError?.(new Error(String(error))));

  useEffect(() => {
    const video = videoRef.current;
    // A refusal is reported and leaves this promise without a stream, hence the checks for one
    // further down.
    const opening = navigator.mediaDevices
      .getUserMedia({ video: { facingMode: facing === 'front' ? 'user' : 'environment' }, audio: withSound })
      .catch((error: unknown) => reportError(error));
    void opening.then((stream) => {
      if (stream && video) video.srcObject = stream;
    });
    // Waits for the same promise, so a stream granted only after unmounting is released too, and
    // the webcam does not stay on.
    return () => void opening.then((stream) => stream && releaseStream(stream));
  }, [facing, withSound]);

  // Only whether there is a callback counts. A new function on each render does not restart the
  // scanning, and `reportScan` still calls the latest.
  const isScanning = Boolean(onScan);
  const reportScan = useEffectEvent((text: string) => onScan?.(text));
  useEffect(() => {
    const video = videoRef.current;
    return isScanning && video ? scanFrames(video, reportScan) : undefined;
  }, [isScanning]);

  useImperativeHandle(ref, () => ({
    async takePhoto(quality) {
      const video = videoRef.current;
      // The width is 0 until the video knows its first frame's size, and a canvas of that size
      // would hold no picture.
      if (!video?.videoWidth) throw new Error('The camera is not ready');
      return keepCanvas(drawToCanvas(video, frameSizeOf(video)), 'jpg', quality);
    },
    async record(maxSeconds) {
      const stream = videoRef.current?.srcObject;
      if (!(stream instanceof MediaStream)) throw new Error('The camera is not ready');
      const { recorder, file } = recordStream(stream, 'video');
      recorderRef.current = recorder;
      // A `maxSeconds` of 15 stops it after 15000 ms; 0 or none sets no limit. The timer is
      // cleared once the file settles, so it cannot stop the recorder later.
      const limit = maxSeconds ? setTimeout(() => recorder.stop(), maxSeconds * 1000) : undefined;
      return file.finally(() => clearTimeout(limit));
    },
    stopRecording: () => recorderRef.current?.stop(),
  }));

  // The element is muted so that nobody hears their own microphone, which leaves the stream's
  // sound alone. The front camera is mirrored by style only, not in its frames.
  return (
    <View style={style}>
      <video
        ref={videoRef}
        autoPlay
        muted
        playsInline
        style={{
          position: 'absolute',
          width: '100%',
          height: '100%',
          objectFit: 'cover',
          scale: facing === 'front' ? '-1 1' : undefined,
        }}
        onLoadedData={() => onReady?.()}
      />
    </View>
  );
}
