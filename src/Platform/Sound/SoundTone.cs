namespace Zorvanta.Platform.Sound;

/// <summary>How a sound comes out of the loudspeakers.</summary>
/// <param name="Volume">0 to 1.</param>
/// <param name="Pitch">1 as recorded, 2 an octave up.</param>
/// <param name="Pan">-1 left, 1 right.</param>
public readonly record struct SoundTone(float Volume, float Pitch, float Pan);
