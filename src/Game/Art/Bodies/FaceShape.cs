namespace Zorvanta.Game.Art.Bodies;

/// <summary>What makes a face somebody's: each slider runs from −1 to 1, and 0 is the average.</summary>
public sealed record FaceShape
{
    public float Jaw { get; init; }
    public float Chin { get; init; }
    public float Cheeks { get; init; }
    public float NoseWidth { get; init; }
    public float NoseLength { get; init; }
    public float NoseBridge { get; init; }
    public float Brow { get; init; }
    public float EyeSize { get; init; }
    public float EyeSpacing { get; init; }
    public float EyeTilt { get; init; }
    public float MouthWidth { get; init; }

    /// <summary>From a grim mouth to a friendly one.</summary>
    public float Smile { get; init; }

    public float Lips { get; init; }
    public float Ears { get; init; }
    public float Length { get; init; }
}
