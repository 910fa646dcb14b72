/*
 * Puts the phone's camera behind the same props and handle as the browser's webcam. While mounted
 * it counts itself in `openCameras`, and the methods of its ref go on to the native view. Without
 * that view, a photo or clip is refused with an error, and stopping does nothing.
 */
import { CameraView as NativeCamera } from 'expo-camera';
import { useEffect, useImperativeHandle, useRef } from 'react';

import type { CameraViewProps } from '@/platform/camera/CameraViewProps';
import { openCameras } from '@/platform/camera/openCameras';
import { stayAwake } from '@/platform/stayAwake';

export function CameraView({
  ref,
  style,
  facing = 'back',
  mode = 'photo',
  flash = 'off',
  torch = false,
  zoom = 0,
  muted = false,
  onScan,
  onReady,
  onError,
}: CameraViewProps) {
  const cameraRef = useRef<NativeCamera>(null);

  // Counts by one up and one down instead of setting a flag, so when two cameras overlap, the
  // first to unmount leaves the count at 1.
  useEffect(() => {
    openCameras.update((count) => count + 1);
    return () => openCameras.update((count) => count - 1);
  }, []);

  useImperativeHandle(ref, () => ({
    async takePhoto(quality = 0.9) {
      const photo = await cameraRef.current?.takePictureAsync({ quality });
      if (!photo) throw new Error('The camera is not ready');
      return { uri: photo.uri, width: photo.width, height: photo.height };
    },
    async record(maxSeconds) {
      // The phone ends it with the display, which nobody touches meanwhile.
      const letSleep = stayAwake('filming');
      // Stays pending while the camera films, until `stopRecording` is called or `maxSeconds` have
      // passed.
      const clip = await cameraRef.current?.recordAsync({ maxDuration: maxSeconds }).finally(letSleep);
      if (!clip) throw new Error('Nothing was recorded');
      return { uri: clip.uri, mimeType: 'video/mp4' };
    },
    stopRecording: () => cameraRef.current?.stopRecording(),
  }));

  // Without `onScan` both scanner props are undefined, so no codes are reported.
  return (
    <NativeCamera
      ref={cameraRef}
      style={style}
      facing={facing}
      mode={mode === 'photo' ? 'picture' : 'video'}
      flash={flash}
      enableTorch={torch}
      zoom={zoom}
      mute={muted}
      videoQuality="1080p"
      barcodeScannerSettings={onScan && { barcodeTypes: ['qr'] }}
      onBarcodeScanned={onScan && (({ data }) => onScan(data))}
      onCameraReady={onReady}
      onMountError={({ message }) => onError?.(new Error(message))}
    />
  );
}
