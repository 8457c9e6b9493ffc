using System.Numerics;

namespace Zorvanta.Game.Art.Bodies;

/// <summary>What a person looks like, apart from the clothes that he shares with his team.</summary>
public sealed record Person
{
    /// <summary>As a share of the average of 1.82 m.</summary>
    public float Height { get; init; } = 1;

    /// <summary>From −1 for lean to 1 for heavy.</summary>
    public float Build { get; init; }

    public FaceShape Face { get; init; } = new();

    /// <summary>The light that the skin reflects, from 0 to 1 for red, green and blue.</summary>
    public Vector3 Skin { get; init; } = new(0.62f, 0.38f, 0.25f);

    public Vector3 Hair { get; init; } = new(0.030f, 0.022f, 0.018f);

    public Vector3 Eyes { get; init; } = new(0.16f, 0.085f, 0.04f);

    public HairStyle HairStyle { get; init; } = HairStyle.Crop;

    public BeardStyle Beard { get; init; } = BeardStyle.Stubble;

    /// <summary>Lines, grey hair and heavier features, from 0 to 1.</summary>
    public float Age { get; init; } = 0.2f;

    /// <summary>How much of the child is left in the face, from 0 to 1.</summary>
    public float Youth { get; init; }

    public bool IsWoman { get; init; }

    public UnderSleeves Sleeves { get; init; }

    /// <summary>How far the bones are from a grown man's. Children and women have smaller jaws, noses and shoulders.</summary>
    internal float Softness => 0.8f * Youth + (IsWoman ? 1 - 0.5f * Youth : 0);
}
