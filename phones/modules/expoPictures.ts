// Camera and photo library: what they see stands in `device.around`.
import {randomUUID} from 'node:crypto';
import type {Device} from '../types';
import type {Answers} from './answering';
import {whileAway} from './appState';
import type {ExpoClasses} from './expoClasses';
import {cache, writeFile} from './fileStore';
import {whitePixel} from './libraries';
import {permissionOf, requestPermission, type PermissionAnswer} from './permissions';

interface Size {
  width: number;
  height: number;
}

export function pictureModules(device: Device, {SharedRef}: ExpoClasses): Answers {
  const {around} = device;

  const keep = (base64: string, ending: string): string => {
    const uri = `${cache}${randomUUID()}.${ending}`;
    writeFile(device, uri, Buffer.from(base64, 'base64'));
    return uri;
  };

  const pick = async () => {
    await whileAway(device, () => undefined);
    const {photo} = around;
    if (!photo) return {canceled: true, assets: null};
    const {width, height, base64} = photo;
    const asset = {
      uri: keep(base64, 'jpeg'),
      width,
      height,
      type: 'image',
      mimeType: 'image/jpeg',
      base64: null,
    };
    return {canceled: false, assets: [asset]};
  };

  class Image extends SharedRef {
    override nativeRefType = 'image';
    constructor(private readonly size: Size) {
      super();
    }
    get width() {
      return this.size.width;
    }
    get height() {
      return this.size.height;
    }
    async saveAsync({base64: isWanted, format = 'jpeg'}: {base64?: boolean; format?: string} = {}) {
      const base64 = around.photo?.base64 ?? whitePixel;
      return {...this.size, uri: keep(base64, format), ...(isWanted && {base64})};
    }
  }

  class Context extends SharedRef {
    private size: Size = {width: around.photo?.width ?? 100, height: around.photo?.height ?? 100};
    resize({width, height}: Partial<Size>) {
      const scale = width ? width / this.size.width : (height ?? this.size.height) / this.size.height;
      this.size = {
        width: width ?? Math.round(this.size.width * scale),
        height: height ?? Math.round(this.size.height * scale),
      };
      return this;
    }
    async renderAsync() {
      return new Image(this.size);
    }
  }

  const photos = (answer: PermissionAnswer) => ({
    ...answer,
    accessPrivileges: answer.granted ? 'all' : 'none',
  });
  const camera = {
    getCameraPermissionsAsync: async () => permissionOf(device, 'camera'),
    requestCameraPermissionsAsync: () => requestPermission(device, 'camera'),
  };
  return {
    ExpoCamera: {
      ...camera,
      isModernBarcodeScannerAvailable: true,
      isDocumentScannerAvailable: true,
      toggleRecordingAsyncAvailable: true,
      /** Reads what the last photo shows. */
      scanFromURLAsync: async () => {
        const data = around.photo?.code;
        return data === undefined ? [] : [{type: 'qr', data, raw: data, cornerPoints: [], bounds: {}}];
      },
    },
    ExponentImagePicker: {
      ...camera,
      getMediaLibraryPermissionsAsync: async () => photos(permissionOf(device, 'photos')),
      requestMediaLibraryPermissionsAsync: async () => photos(await requestPermission(device, 'photos')),
      launchImageLibraryAsync: pick,
      launchCameraAsync: pick,
    },
    ExpoImageManipulator: {Context, Image, manipulate: () => new Context()},
  };
}
