/*
 * Holds the sliders of one face and blends them with what is usual for its head. OnItsHead picks a
 * set of offsets by Head, Plus adds them feature by feature, and Sum bends each total so that it
 * stays within ±1.4. The record itself is not changed: the blend is a copy, while an oval head
 * gives back the same face. The copy keeps its Head, so blending it again would add the offsets
 * twice.
 */
namespace Zorvanta.Game.Art.Bodies;

/// <summary>The features of a face. Each slider runs from −1 to 1, and 0 is the average.</summary>
public sealed record FaceShape
{
    /// <summary>
    /// Left unset, this is Oval, the head without offsets.
    /// </summary>
    public HeadForm Head { get; init; }
    public float Jaw { get; init; }
    public float Chin { get; init; }

    /// <summary>
    /// Below 0 it is pointed, above 0 broad: a lean head adds −0.6, a square one 0.6.
    /// </summary>
    public float ChinWidth { get; init; }

    /// <summary>
    /// Below 0 they are hollow, above 0 full: a lean head adds −0.9, a round one 0.35.
    /// </summary>
    public float Cheeks { get; init; }
    public float NoseWidth { get; init; }
    public float NoseLength { get; init; }
    public float NoseBridge { get; init; }

    /// <summary>From a nose that turns up to one that hangs.</summary>
    public float NoseTip { get; init; }
    /// <summary>
    /// Higher values go with a lower brow: a square head adds 0.8.
    /// </summary>
    public float Brow { get; init; }
    public float EyeSize { get; init; }
    public float EyeSpacing { get; init; }
    public float EyeTilt { get; init; }
    public float MouthWidth { get; init; }

    /// <summary>
    /// Belongs to the person alone. Plus carries it over unchanged, as it does EyeTilt, Slant and
    /// Ears.
    /// </summary>
    public float Smile { get; init; }

    /// <summary>No face is even: one end of mouth and brows is a little higher, from the left to the right.</summary>
    public float Slant { get; init; }

    public float Lips { get; init; }
    public float Ears { get; init; }
    public float Length { get; init; }

    public float Forehead { get; init; }

    /// <summary>This face together with the usual features of its head.</summary>
    internal FaceShape OnItsHead() =>
        Head switch
        {
            HeadForm.Lean => Plus(
                new()
                {
                    Jaw = -0.6f,
                    Chin = 0.5f,
                    ChinWidth = -0.6f,
                    Cheeks = -0.9f,
                    NoseLength = 0.4f,
                    NoseBridge = 0.7f,
                    NoseWidth = -0.3f,
                    Length = 0.9f,
                    EyeSpacing = -0.3f,
                    Lips = -0.2f,
                    Forehead = 0.4f,
                }
            ),
            HeadForm.Square => Plus(
                new()
                {
                    Jaw = 0.5f,
                    Chin = 0.5f,
                    ChinWidth = 0.6f,
                    Cheeks = -0.3f,
                    Brow = 0.8f,
                    NoseWidth = 0.3f,
                    NoseBridge = 0.3f,
                    EyeSize = -0.4f,
                    MouthWidth = 0.5f,
                    Length = 0.1f,
                    Forehead = -0.5f,
                }
            ),
            HeadForm.Round => Plus(
                new()
                {
                    Jaw = 0.1f,
                    Chin = -0.2f,
                    ChinWidth = 0.1f,
                    Cheeks = 0.35f,
                    Brow = -0.5f,
                    NoseLength = -0.5f,
                    NoseBridge = -0.5f,
                    NoseTip = -0.6f,
                    EyeSize = 0.4f,
                    EyeSpacing = 0.4f,
                    MouthWidth = 0.4f,
                    Lips = 0.3f,
                    Length = -0.45f,
                    Forehead = 0.2f,
                }
            ),
            _ => this,
        };

    /// <summary>
    /// An offset for a feature that is not listed here would have no effect. A listed feature goes
    /// through Sum even if the head adds 0 to it, so on any head but the oval a slider at 1 comes
    /// out as about 0.86. With a lean head's 0.5 on top, a Chin of 1 becomes about 1.11 and not
    /// 1.5.
    /// </summary>
    FaceShape Plus(FaceShape other) =>
        this with
        {
            Jaw = Sum(Jaw, other.Jaw),
            Chin = Sum(Chin, other.Chin),
            ChinWidth = Sum(ChinWidth, other.ChinWidth),
            Cheeks = Sum(Cheeks, other.Cheeks),
            NoseWidth = Sum(NoseWidth, other.NoseWidth),
            NoseLength = Sum(NoseLength, other.NoseLength),
            NoseBridge = Sum(NoseBridge, other.NoseBridge),
            NoseTip = Sum(NoseTip, other.NoseTip),
            Brow = Sum(Brow, other.Brow),
            EyeSize = Sum(EyeSize, other.EyeSize),
            EyeSpacing = Sum(EyeSpacing, other.EyeSpacing),
            MouthWidth = Sum(MouthWidth, other.MouthWidth),
            Lips = Sum(Lips, other.Lips),
            Length = Sum(Length, other.Length),
            Forehead = Sum(Forehead, other.Forehead),
        };

    /// <summary>Keeps the sum within limits when a feature and the head pull the same way.</summary>
    static float Sum(float own, float usual) => 1.4f * MathF.Tanh((own + usual) / 1.4f);
}
