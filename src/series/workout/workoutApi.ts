import {itemsWith, needRecord} from '../../api/answers';
import {client} from '../../api/httpClient';

export interface SafetyDisclaimer {
  title: string;
  description?: string;
  imageUrl?: string;
  /** Unique within the workout. */
  sequence: number;
}

export interface WorkoutGeneralInfo {
  name: string;
  bannerImageUrl?: string;
  /** Minutes. */
  estimatedTime?: number;
}

export interface Exercise {
  sequenceNumber: number;
  name: string;
  thumbnailImageUrl?: string;
  instructionsVideoUrl?: string;
  /** Seconds to rest after it. */
  restDuration?: number;
  restIntervalHint?: string;
}

export interface WorkoutStep extends Exercise {
  videoUrl: string;
}

/** A workout as the back end sends it. */
export interface IntensityLevelDetails {
  workout?: WorkoutGeneralInfo & {safetyDisclaimers?: SafetyDisclaimer[]};
  exerciseVariations?: {videoUrl: string; exercise: Exercise}[];
  /** Milliseconds that a video may stall before that counts as a failure. */
  videoBufferTimeout?: number;
}

/** A workout as its screens use it. */
export interface WorkoutDetails {
  /** Missing when the back end sent no workout. */
  generalInfo?: WorkoutGeneralInfo;
  safetyDisclaimers: SafetyDisclaimer[];
  steps: WorkoutStep[];
  videoBufferTimeout: number;
}

export const workoutApi = {
  fetchIntensityLevelDetails: (intensityLevelId: string) =>
    client()
      .get<IntensityLevelDetails>(`/workouts/intensity-level/${encodeURIComponent(intensityLevelId)}/live`)
      .then(needRecord()),
};

export function workoutDetailsOf(level: IntensityLevelDetails | undefined): WorkoutDetails {
  const {workout, exerciseVariations, videoBufferTimeout = 0} = level ?? {};
  const {safetyDisclaimers, ...generalInfo} = workout ?? {};
  const steps = itemsWith(exerciseVariations, 'exercise').map(({videoUrl, exercise}) => ({
    videoUrl,
    ...exercise,
  }));
  return {
    generalInfo: workout && (generalInfo as WorkoutGeneralInfo),
    safetyDisclaimers: itemsWith(safetyDisclaimers, 'title'),
    // Nobody could get past one without a video.
    steps: itemsWith(steps, 'videoUrl').map((step, index) => ({
      ...step,
      sequenceNumber: step.sequenceNumber ?? index + 1,
    })),
    videoBufferTimeout,
  };
}
